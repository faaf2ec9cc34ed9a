namespace Kilnheart;

/// <summary>What the game knows of the network: whether there is any, and the time of the sign-in.</summary>
public static class NetManager
{
    static long localTime;

    static NetManager() =>
        Game.Resetting += static () =>
        {
            localTime = 0;
            NetTime = 0;
            SecondsAhead = 0;
        };

    /// <summary>The second of the sign-in; 0 before.</summary>
    public static long NetTime { get; private set; }

    /// <summary>The second in which somebody first asked.</summary>
    public static long LocalTime => localTime == 0 ? localTime = Utils.GetLocalTime(false) : localTime;

    /// <summary>How far the clock that told the sign-in's time is ahead of the device's calendar.</summary>
    public static long SecondsAhead { get; private set; }

    /// <summary>
    /// False where the game needs a network and has none. Every check asks this, none asks the device: the toolkit knows
    /// whether there is anything to reach.
    /// </summary>
    public static bool IsNetConnect => AskToolkit();

    internal static Func<bool> AskToolkit { get; set; } = static () => true;

    public static void SetNetTime(long time)
    {
        NetTime = time;
        SecondsAhead = time == 0 ? 0 : time - Utils.GetLocalTime(false);
    }
}
