namespace Kilnheart;

/// <summary>How long a run through a chapter has taken, in real time. While the program is closed it stands.</summary>
public static class RunClock
{
    public static int Seconds => (int)(Clock.RealSeconds - GameLogic.Hold.startTime);

    public static void Start() => GameLogic.Hold.startTime = Clock.RealSeconds;

    /// <summary>Writes it into the run's record, from which a run that is taken up again goes on counting.</summary>
    public static void Keep() => LocalSave.Instance.BattleIn_UpdateUseTime(Seconds);

    public static void Resume() => GameLogic.Hold.startTime = Clock.RealSeconds - LocalSave.Instance.BattleIn_UseTime();
}
