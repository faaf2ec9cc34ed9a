using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.App;

/// <summary>
/// Sixty frames a second in real time. Whoever is late gets several frames for the next picture, but never more than
/// four: the rest is dropped, and play slows.
/// </summary>
sealed partial class Pace
{
    const int MostFrames = 4;
    const double FrameSeconds = 1 / 60.0;
    const double NapSeconds = .002;
    readonly Func<double> now;
    readonly Action<double> sleep;
    double due;
    double late = .0005; // how much longer a sleep has lately taken than asked for

    public Pace()
        : this(
            () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency,
            seconds => Thread.Sleep((int)(seconds * 1000))
        )
    {
        if (OperatingSystem.IsWindows())
            TimeBeginPeriod(1);
    }

    internal Pace(Func<double> now, Action<double> sleep)
    {
        this.now = now;
        this.sleep = sleep;
        Restart();
    }

    public void Restart() => due = now();

    /// <summary>
    /// Waits until the next frame is due; says how many are. meanwhile: called every few milliseconds until then.
    /// </summary>
    public int Next(Action? meanwhile = null)
    {
        double time = WaitFor(due, meanwhile);
        int frames = 1 + (int)((time - due) / FrameSeconds + 1e-6);
        due += frames * FrameSeconds;
        return Math.Min(frames, MostFrames);
    }

    // Sleeps as long as is safe, then hands the rest of the time to whoever wants it.
    double WaitFor(double end, Action? meanwhile)
    {
        double time = now();
        while (end - time - late > .001)
        {
            double asked = Math.Min(NapSeconds, Math.Floor((end - time - late) * 1000) / 1000);
            sleep(asked);
            double woke = now();
            late = Math.Clamp(Math.Max(woke - time - asked, late * .98), .0002, .004);
            meanwhile?.Invoke();
            time = now();
        }
        for (; time < end; time = now())
            Thread.Yield();
        return time;
    }

    [LibraryImport("winmm.dll", EntryPoint = "timeBeginPeriod")]
    private static partial uint TimeBeginPeriod(uint milliseconds);
}
