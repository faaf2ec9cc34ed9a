namespace Kilnheart;

public static class GHandler
{
    /// <summary>Calls on the main thread after real time, whatever the game's clock does.</summary>
    public static OneShotTimer WaitForMillSeconds(long timeDelay, Action? callback)
    {
        var timer = new OneShotTimer(Clock.RealSeconds + timeDelay / 1000.0, callback);
        Handler.Instance.Watch(timer);
        return timer;
    }
}

public sealed class OneShotTimer(double dueSeconds, Action? callback)
{
    public bool IsDue => Clock.RealSeconds >= dueSeconds;

    public void Stop() => callback = null;

    internal void Fire() => callback?.Invoke();
}
