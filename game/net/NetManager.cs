namespace Kilnheart;

public static partial class NetManager
{
    static long localTime;
    static double setAt;

    /// The local second of the sign-in; 0 before.
    public static long NetTime { get; private set; }
    /// The local second in which somebody first asked.
    public static long LocalTime => localTime == 0 ? localTime = Utils.GetLocalTime(true) : localTime;
    /// Whole seconds that have passed since NetTime was set.
    public static int SecondsSinceNetTime => (int)(Clock.RealSeconds - setAt);

    public static void SetNetTime(long time)
    {
        NetTime = time;
        setAt = Clock.RealSeconds;
    }
}
