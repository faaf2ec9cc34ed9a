namespace Kilnheart;

/// <summary>A challenge whose clock counts down from its parameter, in seconds.</summary>
public abstract class TimedChallengeMode : ChallengeModeBase
{
    /// <summary>Seconds in all, and seconds left.</summary>
    protected int alltime;
    protected int currenttime;

    /// <summary>Whether the clock runs on while the game is paused.</summary>
    protected virtual bool IgnoresPause => false;

    public override int GetUseTime() => alltime - currenttime;

    public override void SetChallengeCondition(int usetime, int curwave) => currenttime = alltime - usetime;

    protected override void OnInit()
    {
        alltime = Number(mData);
        currenttime = alltime;
    }

    protected override void OnStart()
    {
        timers.Get().Unscaled(IgnoresPause).Wait(1).Call(OnUpdateSecond).Repeat();
        ShowTime();
    }

    protected abstract void ShowTime();

    protected abstract void OnTimeUp();

    /// <summary>Once a second while there is time left.</summary>
    protected virtual void OnUpdate() { }

    void OnUpdateSecond()
    {
        if (--currenttime <= 0)
        {
            timers.Clear();
            OnTimeUp();
            return;
        }
        ShowTime();
        OnUpdate();
    }
}
