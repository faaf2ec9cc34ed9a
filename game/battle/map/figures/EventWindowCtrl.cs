namespace Kilnheart;

/// <summary>A figure that opens its window once, and then sinks away.</summary>
public class EventWindowCtrl : EventFigure
{
    const float SecondsUntilGone = .7f;

    /// <summary>Its window has not been opened yet.</summary>
    public bool IsWaiting { get; private set; } = true;

    protected override bool AcceptsTouch() => IsWaiting;

    protected sealed override void OnWindowOpened()
    {
        IsWaiting = false;
        eMojiCtrl.Node.Active = false;
        Retire();
    }

    protected virtual void Retire()
    {
        ani.PlayAt(MissAction, anispeed);
        Tweens.Sequence(this).Wait(SecondsUntilGone).Call(Node.Destroy);
    }
}
