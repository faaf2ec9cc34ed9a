using Engine.Interface;

namespace Kilnheart;

/// <summary>The gold of the run. The coins swell when it grows.</summary>
public sealed class BattleGoldCtrl : Component
{
    const float SwellScale = .25f;
    const float SwellSeconds = .2f;

    public Label Text_Gold = null!;
    public Node Image_Gold = null!;

    long shown;
    float swell;

    public void SetGold(long gold)
    {
        if (gold == shown)
            return;
        shown = gold;
        swell = 1;
        Text_Gold.Text = Digits.Grouped(gold);
    }

    protected override void Frame()
    {
        if (swell <= 0)
            return;
        swell = Math.Max(0, swell - Clock.UnscaledDelta / SwellSeconds);
        Image_Gold.LocalScale = new(1 + swell * SwellScale);
    }
}
