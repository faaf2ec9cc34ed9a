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

    /// <summary>Any network at all.</summary>
    public static bool IsNetConnect => Engine.App.Device.Online;

    public static void SetNetTime(long time)
    {
        NetTime = time;
        SecondsAhead = time == 0 ? 0 : time - Utils.GetLocalTime(false);
    }
}
