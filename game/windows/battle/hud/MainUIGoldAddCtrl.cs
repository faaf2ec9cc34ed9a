using Engine.Interface;

namespace Kilnheart;

/// <summary>A gain of gold that rises and fades.</summary>
public sealed class MainUIGoldAddCtrl : Component
{
    const float RiseHeight = 100;
    const float RiseSeconds = 1;
    const float FadeSeconds = .5f;

    public Node child = null!;
    public Label Text_Gain = null!;

    /// <summary>Takes the label back when it has faded. Without it the label destroys itself.</summary>
    public Action<MainUIGoldAddCtrl>? OnFinish;

    public void SetGold(long gold)
    {
        KillSequence();
        Text_Gain.Text = $"+{Digits.Grouped(gold)}";
        Text_Gain.Rect.Width = Text_Gain.PreferredWidth;
        child.MakeRect().Place = Vector2.Zero;
        child.Get<Group>()!.Opacity = 1;
        Tweens
            .Sequence(this)
            .At(0, child.PlaceYTo(RiseHeight, RiseSeconds))
            .At(RiseSeconds - FadeSeconds, child.FadeTo(0, FadeSeconds))
            .Call(Finish);
    }

    public void KillSequence() => Tweens.Kill(this);

    void Finish()
    {
        if (OnFinish != null)
            OnFinish(this);
        else
            Node.Destroy();
    }
}
