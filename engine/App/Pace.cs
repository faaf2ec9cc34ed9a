using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.App;

/// <summary>
/// Sixty frames a second in real time, each of them seen equally long. A monitor has a time of its own: the driver is asked
/// to hold pictures back until its refreshes, and they are made in time for those. Where that can't be, because pictures
/// take too long or the driver doesn't do it, a clock goes on alone.
/// Whoever is late gets several frames for the next picture, but never more than four: the rest is dropped, and play slows.
/// </summary>
sealed partial class Pace
{
    const int MostFrames = 4;
    const double FrameSeconds = 1 / 60.0;
    const double NapSeconds = .002;

    /// <summary>A monitor whose time differs by no more than this share sets the time of the game.</summary>
    const double MostDifference = .002;

    /// <summary>Shares of the time that a picture has: who often needs more than the first would miss every other refresh.</summary>
    const double LongPicture = .85;
    const double ShortPicture = .7;
    const int MostLongPictures = 30;
    const double LongestRestSeconds = 64;

    /// <summary>In seconds: a driver that takes less may only have been interrupted.</summary>
    const double LeastWait = .0015;

    readonly Func<double> now;
    readonly Action<double> sleep;
    readonly Action<bool> holdPicturesBack;
    readonly double lead;
    readonly Refreshes refreshes = new();
    bool asksMonitor;
    double due; // in seconds
    double dueRefresh;
    int target; // the refresh for which the picture is made
    double late = .0005; // how much longer a sleep has lately taken than asked for
    double began;
    bool isRepeat;
    double usualSwap; // how long the driver takes when it doesn't wait
    double restSeconds = 1; // for how long the monitor isn't asked again
    int shortPictures; // on the clock
    int longPictures; // on the monitor

    /// <param name="holdPicturesBack">Asks the driver to do so, or to show pictures at once.</param>
    /// <param name="lead">
    /// How long before its refresh a picture is handed over at the earliest, in refreshes: long enough that no hiccup of the
    /// system makes it late.
    /// </param>
    public Pace(Action<bool> holdPicturesBack, double lead)
        : this(
            () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency,
            seconds => Thread.Sleep((int)(seconds * 1000)),
            holdPicturesBack,
            lead
        )
    {
        if (OperatingSystem.IsWindows())
            TimeBeginPeriod(1);
    }

    internal Pace(Func<double> now, Action<double> sleep, Action<bool> holdPicturesBack, double lead = .7)
    {
        this.now = now;
        this.sleep = sleep;
        this.holdPicturesBack = holdPicturesBack;
        this.lead = lead;
        Restart();
    }

    /// <summary>How long the last picture only waited for its refresh.</summary>
    public TimeSpan Waited { get; private set; }

    public void Restart()
    {
        due = now();
        dueRefresh = refreshes.Shown + 1;
    }

    /// <summary>
    /// Waits until the next picture is due; says how many frames it goes on by. None: the last one is to be shown again.
    /// meanwhile: called every few milliseconds until then.
    /// </summary>
    public int Next(Action? meanwhile = null)
    {
        int frames =
            !asksMonitor ? TakeFrames(ref due, WaitFor(due, meanwhile), FrameSeconds)
            : refreshes.AreKnown ? NextOnMonitor(meanwhile)
            : NextOfSearch();
        isRepeat = frames == 0;
        began = now();
        return Math.Min(frames, MostFrames);
    }

    /// <summary>
    /// New pictures come two frames at a time. In between the last one is shown again, which takes no time, so that a quick
    /// monitor too holds pictures back.
    /// </summary>
    int NextOfSearch()
    {
        double time = now();
        return time < due + FrameSeconds ? 0 : TakeFrames(ref due, time, FrameSeconds);
    }

    int NextOnMonitor(Action? meanwhile)
    {
        target = Math.Max(refreshes.Shown + 1, refreshes.NextAfter(now()));
        if (!refreshes.AreSought)
        {
            target = Math.Max(target, (int)Math.Ceiling(dueRefresh - 1e-6));
            WaitFor(refreshes.TimeOf(target - RefreshesPerPicture), meanwhile);
        }
        return TakeFrames(ref dueRefresh, target, RefreshesPerFrame);
    }

    static int TakeFrames(ref double due, double time, double length)
    {
        if (time < due - 1e-6)
            return 0;
        int frames = 1 + (int)((time - due) / length + 1e-6);
        due += frames * length;
        return frames;
    }

    double RefreshesPerFrame
    {
        get
        {
            double refreshesPerFrame = FrameSeconds / refreshes.Period;
            double whole = Math.Round(refreshesPerFrame);
            return Math.Abs(refreshesPerFrame - whole) <= whole * MostDifference ? whole : refreshesPerFrame;
        }
    }

    /// <summary>The time that each picture has, also where some are seen longer.</summary>
    double RefreshesPerPicture => Math.Max(1, Math.Floor(RefreshesPerFrame));

    /// <summary>Hands over what was drawn. show: returns when the driver takes the next picture.</summary>
    public void Show(Action show, Action? meanwhile = null)
    {
        double drawn = now();
        if (asksMonitor && !refreshes.AreSought)
            WaitFor(refreshes.TimeOf(target - lead) - usualSwap, meanwhile);
        double handedOver = now();
        show();
        double returned = now();

        double swap = returned - handedOver;
        if (!asksMonitor)
            usualSwap += (swap - usualSwap) * .1;
        bool wasHeldBack = asksMonitor && swap > usualSwap * 2 + LeastWait;
        double wait = wasHeldBack ? swap - usualSwap : 0;
        Waited = TimeSpan.FromSeconds(handedOver - drawn + wait);
        double work = drawn - began + swap - wait;
        if (!asksMonitor)
            JudgeClock(work);
        else
            JudgeMonitor(handedOver, returned, wasHeldBack, work);
    }

    /// <summary>After enough short pictures the monitor is asked.</summary>
    void JudgeClock(double work)
    {
        shortPictures = work < FrameSeconds * ShortPicture ? shortPictures + 1 : Math.Max(0, shortPictures - 10);
        if (shortPictures < restSeconds / FrameSeconds)
            return;
        AskMonitor(true);
        refreshes.Seek();
    }

    void JudgeMonitor(double handedOver, double returned, bool wasHeldBack, double work)
    {
        bool wereKnown = refreshes.AreKnown;
        refreshes.Add(handedOver, returned, wasHeldBack);
        if (refreshes.AreKnown != wereKnown)
            Restart();
        if (refreshes.AreKnown && !isRepeat)
        {
            bool isLong = work > RefreshesPerPicture * refreshes.Period * LongPicture;
            longPictures = isLong ? longPictures + 2 : Math.Max(0, longPictures - 1);
        }
        if (!refreshes.AreHidden && longPictures < MostLongPictures)
            return;
        restSeconds = Math.Min(restSeconds * 4, LongestRestSeconds);
        AskMonitor(false);
        if (refreshes.AreKnown)
            Restart();
    }

    void AskMonitor(bool asks)
    {
        asksMonitor = asks;
        shortPictures = 0;
        longPictures = 0;
        holdPicturesBack(asks);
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
