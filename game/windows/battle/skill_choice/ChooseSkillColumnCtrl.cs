using Engine.Interface;

namespace Kilnheart;

/// <summary>One reel of the skill choice. Its three icons run round, and the one that stops in the middle is its offer.</summary>
public sealed class ChooseSkillColumnCtrl : Component
{
    const float SlotHeight = 160;
    const float SecondsPerSlot = .1f;
    const float BounceSlots = .16f;
    const float BounceSeconds = .22f;
    const float ScaleLossPerSlot = .23f;
    const float SwollenName = 1.25f;
    const float NameSeconds = .3f;

    public ButtonCtrl button = null!;
    public Image[] list = null!;
    public Label Text_Name = null!;

    /// <summary>Sparks round the offer, for as long as it is on.</summary>
    public Node Landing = null!;

    /// <summary>What shows only on the selected reel.</summary>
    public Node[] obj_select = null!;
    public Action? OnLanded;

    /// <summary>The slots that this spin runs.</summary>
    int mCount;
    int slotsPassed;
    float seconds;
    int[] skills = [];

    /// <summary>The skill on which the reel stops.</summary>
    public int Offer => SkillInMiddle(mCount);
    public bool IsSpinning => slotsPassed < mCount;

    /// <summary>skills: from top to bottom. The reel stops after so many slots.</summary>
    public void Spin(int[] skills, int slots)
    {
        this.skills = skills;
        foreach (var (image, skill) in list.Zip(skills))
            image.Sprite = SpriteManager.GetSkillIconByID(skill);
        mCount = slots;
        slotsPassed = 0;
        seconds = 0;
        Landing.Active = false;
        PlaceIcons(0);
    }

    /// <summary>Brings the rest of the spin to its end at once.</summary>
    public void Land() => seconds = Math.Max(seconds, mCount * SecondsPerSlot);

    public void ShowSelected(bool selected)
    {
        foreach (var mark in obj_select)
            mark.Active = selected;
    }

    protected override void Frame()
    {
        seconds += Clock.UnscaledDelta;
        if (IsSpinning)
            Run();
        else
            Bounce();
    }

    void Run()
    {
        float slots = Math.Min(seconds / SecondsPerSlot, mCount);
        PlaceIcons(slots);
        Text_Name.Text = Texts.GetSkillName(SkillInMiddle((int)MathF.Round(slots)));
        if ((int)slots == slotsPassed)
            return;
        slotsPassed = (int)slots;
        UISounds.Play(IsSpinning ? SoundUIType.eTick : SoundUIType.eSettle);
        if (IsSpinning)
            return;
        Text_Name.Node.ScaleTo(1, NameSeconds).From(new Vector3(SwollenName)).Ease(Ease.BackOut).Unscaled();
        Landing.Active = true;
        OnLanded?.Invoke();
    }

    int SkillInMiddle(int slotsRun) => skills.Where((_, i) => (slotsRun + i) % list.Length == 1).FirstOrDefault();

    void Bounce()
    {
        float progress = Math.Clamp((seconds - mCount * SecondsPerSlot) / BounceSeconds, 0, 1);
        PlaceIcons(mCount + BounceSlots * MathF.Sin(progress * MathF.PI));
    }

    void PlaceIcons(float slotsRun)
    {
        for (int i = 0; i < list.Length; i++)
        {
            // In slots below the middle: from -1.5, where an icon enters, to 1.5, where it leaves.
            float below = (slotsRun + i + .5f) % list.Length - list.Length / 2f;
            list[i].Rect.Place = new(0, -below * SlotHeight);
            list[i].Node.LocalScale = new(1 - Math.Abs(below) * ScaleLossPerSlot);
        }
    }
}
