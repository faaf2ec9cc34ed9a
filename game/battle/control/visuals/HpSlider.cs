using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>The HP bar that follows an actor. The hero's has marks, a number, and grows with its maximum.</summary>
public sealed class HpSlider : Component
{
    /// <summary>With more HP than leaves the marks a gap, each stands for five times as much.</summary>
    const long HPPerMark = 200;
    const long CoarserBy = 5;
    const float SmallestMarkGap = 5;

    const float HeroWidthAtBaseHP = 120;

    /// <summary>The hero's bar stops growing at so many times the HP that the run began with.</summary>
    const float MostGrowth = 1.75f;

    /// <summary>In each frame the trail closes this share of its gap, and at least the smallest step.</summary>
    const float TrailShare = 1 / 70f;
    const float SmallestTrailStep = .008f;
    const int FlashFrames = 9;
    const float FlashGrowth = .25f;

    public Node HPSlider = null!;
    public Progress HP_FG = null!;
    public Progress HP_FG_Reduce = null!;
    public Progress HP_FG_Blue = null!;
    public Image? Line;
    public Label? Text_HP;
    public Node? LineParent;

    readonly List<Node> marks = [];
    EntityBase? entity;
    float widestAtHP;
    int flashFramesLeft;

    public void Init(EntityBase entity)
    {
        this.entity = entity;
        GameTools.SetParentNormal(Node, GameNode.m_HP);
        if (!entity.IsSelf)
            Node.ToFirst(); // his helpers crowd around the hero, whose own bar has to be read
        widestAtHP = entity.m_EntityData.MaxHP * MostGrowth;
        HP_FG.Share = entity.m_EntityData.GetHPPercent();
        HP_FG_Reduce.Share = HP_FG.Share;
        if (entity.IsSelf)
        {
            entity.OnMaxHpUpdate += OnMaxHPUpdate;
            LayOutHeroBar(entity.m_EntityData);
        }
        UpdateHP();
        LateFrame();
    }

    /// <summary>Lets go of the actor and returns the bar to its pool.</summary>
    public void DeInit()
    {
        entity?.OnMaxHpUpdate -= OnMaxHPUpdate;
        entity = null;
        HPSlider.Active = true;
        Line?.Node.Active = false;
        GameLogic.EffectCache(Node);
    }

    public void UpdateHP()
    {
        if (entity?.m_EntityData is not { } data)
            return;
        float share = data.GetHPPercent();
        if (share < HP_FG.Share)
            MarkLoss(share);
        HP_FG.Share = share;
        HP_FG_Reduce.Share = Math.Max(HP_FG_Reduce.Share, share);
        HP_FG_Blue.Share = data.Shield_CurrentHitValue / (float)Math.Max(1, data.MaxHP);
        Text_HP?.Text = Digits.Grouped(data.CurrentHP);
    }

    public void ShowHP(bool show) => HPSlider.Active = show;

    protected override void Frame()
    {
        float gap = HP_FG_Reduce.Share - HP_FG.Share;
        if (gap > 0)
            HP_FG_Reduce.Share = Math.Max(
                HP_FG.Share,
                HP_FG_Reduce.Share - Math.Max(gap * TrailShare, SmallestTrailStep)
            );
        else if (Line is { Node.Active: true })
            ShowFlash(Line, --flashFramesLeft);
    }

    protected override void LateFrame()
    {
        if (!entity.IsAlive())
            return;
        var place = Utils.World2Screen(entity.position with { Y = entity.BarPosition.Y });
        Node.Position = entity.IsSelf ? Utils.KeepOnScreen(place, HPSlider.MakeRect().Width) : place;
    }

    void MarkLoss(float share)
    {
        if (Line == null)
            return;
        PlaceAt(Line.Node, share);
        flashFramesLeft = FlashFrames;
        ShowFlash(Line, flashFramesLeft);
    }

    static void ShowFlash(Image line, int framesLeft)
    {
        line.Node.Active = framesLeft > 0;
        line.Node.LocalScale = new(1, 1 + (FlashFrames - framesLeft) * FlashGrowth, 1);
        line.Colour = Colour.White with { A = framesLeft / (float)FlashFrames };
    }

    void OnMaxHPUpdate(long before, long after)
    {
        GameLogic.ShowHPMaxChange(after - before);
        LayOutHeroBar(entity!.m_EntityData);
        UpdateHP();
    }

    void LayOutHeroBar(EntityData data)
    {
        float grown = Math.Min(widestAtHP, data.MaxHP) / Math.Max(1, data.attribute.GetHPBase());
        float width = Math.Max(1, HeroWidthAtBaseHP * grown);
        HPSlider.MakeRect().Width = width;

        long perMark = HPPerMark;
        while (data.MaxHP * SmallestMarkGap > width * perMark)
            perMark *= CoarserBy;
        long count = data.MaxHP / perMark;
        while (marks.Count < count)
            marks.Add(Template.Make("Game/UI/HPLine", LineParent)!);
        for (int i = 0; i < marks.Count; i++)
        {
            marks[i].Active = i < count;
            PlaceAt(marks[i], (i + 1f) * perMark / Math.Max(1, data.MaxHP));
        }
    }

    static void PlaceAt(Node mark, float share)
    {
        var rect = mark.MakeRect();
        rect.AnchorMin = rect.AnchorMin with { X = share };
        rect.AnchorMax = rect.AnchorMax with { X = share };
    }
}
