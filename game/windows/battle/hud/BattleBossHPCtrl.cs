using Engine.Animation;
using Engine.Interface;

namespace Kilnheart;

/// <summary>One bar for all bosses of the room. A pale layer lingers where HP was lost, and then catches up.</summary>
public sealed class BattleBossHPCtrl : Component
{
    const float LingerSeconds = .2f;
    const float CatchUpUnitsPerSecond = 70;

    public ClipPlayer Ani_Boss = null!;
    public Progress BossHP_FG = null!;
    public Progress BossHP_FGReduce = null!;
    public Label Text_Boss = null!;

    float lingeredSeconds;

    public bool IsShow() => Ani_Boss.Node.Active;

    /// <summary>A share of 0 hides the bar.</summary>
    public void UpdateBossHP(float share)
    {
        bool appears = share > 0 && !IsShow();
        Ani_Boss.Node.Active = share > 0;
        BossHP_FG.Share = share;
        if (!appears)
            return;
        BossHP_FGReduce.Share = share;
        Text_Boss.Text = "";
        Ani_Boss.PlayAnew("BossHPShow");
    }

    protected override void Frame()
    {
        if (!IsShow())
            return;
        if (Text_Boss.Text == "")
            NameBoss();
        if (BossHP_FGReduce.Share == BossHP_FG.Share)
        {
            lingeredSeconds = 0;
            return;
        }
        lingeredSeconds += Clock.Delta;
        if (lingeredSeconds < LingerSeconds)
            return;
        float step = CatchUpUnitsPerSecond * Clock.Delta / BossHP_FG.Node.MakeRect().Width;
        BossHP_FGReduce.Share = Math.Max(BossHP_FG.Share, BossHP_FGReduce.Share - step);
    }

    // A boss reports its HP before it joins the room's list.
    void NameBoss()
    {
        if (GameLogic.Entities.GetEntities().Find(static one => one.Type == EntityType.Boss) is { } boss)
            Text_Boss.Text = Say("monstername" + boss.ClassID);
    }
}
