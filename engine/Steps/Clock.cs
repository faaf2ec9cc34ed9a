namespace Engine.Steps;

/// <summary>All clocks. They stand still within a frame; only the next frame moves them.</summary>
public static class Clock
{
    /// <summary>A frame is always this long, however often pictures are drawn.</summary>
    public const float FrameLength = 1 / 60f;

    /// <summary>Game time between two physics steps.</summary>
    public static float PhysicsLength = FrameLength;

    static readonly long started = Environment.TickCount64;
    static double time;
    static double unscaled;
    static float delta;
    static double physicsDue;
    static bool inPhysics;

    /// <summary>Where dates and real seconds come from; tests put their own here.</summary>
    public static Func<DateTimeOffset> Calendar = () => DateTimeOffset.Now;
    public static Func<double> Stopwatch = () => (Environment.TickCount64 - started) / 1000.0;

    /// <summary>
    /// Game time in seconds; follows the scale. Keep such moments as double: after some days a float no longer notices a
    /// frame.
    /// </summary>
    public static double Time => time;

    /// <summary>The frame's scaled length; inside a physics step the step's length.</summary>
    public static float Delta => inPhysics ? PhysicsLength : delta;
    public static double UnscaledTime => unscaled;
    public static float UnscaledDelta { get; private set; }
    public static double RealSeconds => Stopwatch();
    public static long Frame { get; private set; }
    public static DateTime Now => Calendar().DateTime;
    public static DateTime UtcNow => Calendar().UtcDateTime;

    /// <summary>Reads back at once; the deltas follow from the next frame on. 0 is the only pause.</summary>
    public static float Scale
    {
        get;
        set => field = Math.Max(0, value);
    } = 1;

    /// <summary>Seconds of game time since a moment.</summary>
    public static float Since(double moment) => (float)(time - moment);

    /// <summary>
    /// Whether a wait is over. Frames never add up to it exactly: without a tolerance the same wait would take a frame more
    /// or less.
    /// </summary>
    public static bool HasPassed(float seconds, double start, double now) => now - start >= seconds - Routines.Rounding;

    internal static void Advance(float length)
    {
        Frame++;
        UnscaledDelta = length;
        delta = length * Scale;
        unscaled += length;
        time += delta;
        physicsDue += Scale * (double)length / PhysicsLength;
    }

    /// <summary>Steps are counted in shares of a step, so that rounding loses none.</summary>
    internal static bool NextPhysicsStep()
    {
        inPhysics = physicsDue > 1 - 1e-6;
        if (inPhysics)
            physicsDue -= 1;
        return inPhysics;
    }

    internal static void Reset(double uptime = 0)
    {
        time = unscaled = uptime;
        physicsDue = 0;
        Frame = 0;
        Scale = 1;
        delta = UnscaledDelta = 0;
    }
}
