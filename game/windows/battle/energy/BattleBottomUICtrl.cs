using Engine.Interface;

namespace Kilnheart;

/// <summary>The energy bar and the buttons of the two treasures. The first full bar stops play and points at the first button.</summary>
public sealed class BattleBottomUICtrl : Component
{
    const float PaleOpacity = .4f;

    public Progress slider = null!;
    public Label txt_num = null!;

    /// <summary>The whole bar. It is pale while no treasure could use the energy.</summary>
    public Group Bar = null!;

    /// <summary>The left treasure first.</summary>
    public BattelSkillUIItem[] items = null!;

    long shownEnergy = -1;
    long shownMost;
    bool isTeaching;

    static GuideManager Guide => GameLogic.Hold.Guide;

    public void Init()
    {
        var save = LocalSave.Instance;
        save.ChangeTreasureSkill(save.CurRole);
        var treasures = save.GetTreasureInfo().GetGameTreasureData();
        foreach (var (index, item) in items.Index())
            item.Init(treasures.ElementAtOrDefault(index), OnTreasureUsed);
        Bar.Opacity = treasures.Any(static treasure => treasure is { id: not 0 }) ? 1 : PaleOpacity;
        Refresh();
    }

    public void DeInit() => EndLesson();

    public void Refresh()
    {
        if (GameLogic.Self is not { } owner)
            return;
        var hero = owner.m_EntityData;
        bool isFull = hero.MaxMp > 0 && hero.CurrentMp == hero.MaxMp;
        bool canUseTreasure = items[0].IsReady && !owner.GetIsDead();
        if (isFull && !isTeaching && canUseTreasure && Guide.mGameSkill.GetCanStartGuide())
            BeginLesson();
        if (hero.CurrentMp == shownEnergy && hero.MaxMp == shownMost)
            return;
        shownEnergy = hero.CurrentMp;
        shownMost = hero.MaxMp;
        slider.Share = shownEnergy / (float)Math.Max(1, shownMost);
        txt_num.Text = $"{shownEnergy}/{shownMost}";
    }

    protected override void Frame()
    {
        if (!isTeaching)
            return;
        if (GameLogic.Self?.GetIsDead() == true) // by a blow of the same step; the next full bar teaches
            EndLesson();
        else
            Guide.mGameSkill.GoNext(0, items[0].Node); // the pointer hides when a window opens over it
    }

    void BeginLesson()
    {
        var lesson = Guide.mGameSkill;
        lesson.process = GuideManager.GuideUIBase.NotStarted;
        lesson.StartGuide();
        lesson.GoNext(0, items[0].Node);
        isTeaching = lesson.CheckGuide();
        if (isTeaching)
            GameLogic.SetPause(true);
    }

    void EndLesson()
    {
        if (!isTeaching)
            return;
        isTeaching = false;
        GameLogic.SetPause(false);
        Guide.mGameSkill.CurrentOver(0);
    }

    void OnTreasureUsed()
    {
        Guide.bSkillNeedGuide = false;
        EndLesson();
        Facade.Instance.SendNotification(NotifyConst.BATTLE_UPDATE_BOTTOM);
    }
}
