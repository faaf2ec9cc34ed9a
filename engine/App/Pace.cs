using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine.App;

/// <summary>
/// Sixty frames a second in real time, each of them seen equally long. A monitor has a time of its own: the driver is asked
/// to hold pictures back until its refreshes, and they are made in time for those. Where that would be no better than a free
/// clock, because pictures take too long or the driver does something else, a clock goes on alone.
/// Whoever is late gets several frames for the next picture, but never more than four: the rest is dropped, and play slows.
/// </summary>
sealed partial class Pace
{
    const int MostFrames = 4;
    const double FrameSeconds = 1 / 60.0;
    const double NapSeconds = .002;

    /// <summary>A monitor whose time differs by no more than this share sets the time of the game.</summary>
    const double MostDifference = .002;

    /// <summary>A share of the time that a frame has: whoever needs less can follow a monitor.</summary>
    const double ShortPicture = .7;

    /// <summary>
    /// So many pictures may be seen later than they should; those of one moment, in which a window opens, count once. Others make
    /// up for them: fifty for one, but five hundred on monitors on which a free clock is nearly even, since their refreshes
    /// never drift through the frames, such as 75 and 144 Hz.
    /// </summary>
    const double MostLongPictures = 5;
    const double MomentSeconds = .25;
    const double ForgivenPerPicture = .02;
    const double ForgivenWhereClockIsEven = .002;

    /// <summary>A picture that is seen even later belongs to a window that opened, or that was covered.</summary>
    const int MostRefreshesLate = 12;

    /// <summary>For how long the monitor isn't asked again, after so many times in vain.</summary>
    static readonly double[] restSeconds = [1, 3, 60, 300];

    /// <summary>A monitor that was followed for so long was not followed in vain.</summary>
    const double SteadySeconds = 30;

    /// <summary>The system tells a monitor's rate in whole numbers, which may be rounded either way.</summary>
    const double MostDifferenceOfRate = .03;
    const double SecondsBetweenRates = 4;

    /// <summary>In seconds: a driver that takes less may only have been interrupted.</summary>
    const double LeastWait = .0015;

    readonly Func<double> now;
    readonly Action<double> sleep;
    readonly Action<bool> holdPicturesBack;
    readonly Func<int> monitorRate;
    readonly Func<bool> isDrawn;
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
    int timesInVain;
    int shortPictures; // on the clock
    double longPictures; // on the monitor
    double lastLong;
    bool wasDrawnInTime = true;
    double followsSince;
    int rate; // of the monitor, as the system tells it
    double nextRate;

    /// <param name="holdPicturesBack">Asks the driver to do so, or to show pictures at once.</param>
    /// <param name="monitorRate">How many refreshes a second the system tells of the monitor; 0 if it doesn't know.</param>
    /// <param name="isDrawn">Whether the graphics card has finished the last picture that was handed over.</param>
    /// <param name="lead">
    /// How long before its refresh a picture is handed over at the earliest, in refreshes: long enough that no hiccup of the
    /// system makes it late.
    /// </param>
    public Pace(Action<bool> holdPicturesBack, Func<int> monitorRate, Func<bool> isDrawn, double lead)
        : this(
            () => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency,
            seconds => Thread.Sleep((int)(seconds * 1000)),
            holdPicturesBack,
            monitorRate,
            isDrawn,
            lead
        )
    {
        if (OperatingSystem.IsWindows())
            TimeBeginPeriod(1);
    }

    internal Pace(
        Func<double> now,
        Action<double> sleep,
        Action<bool> holdPicturesBack,
        Func<int> monitorRate,
        Func<bool> isDrawn,
        double lead = .7
    )
    {
        this.now = now;
        this.sleep = sleep;
        this.holdPicturesBack = holdPicturesBack;
        this.monitorRate = monitorRate;
        this.isDrawn = isDrawn;
        this.lead = lead;
        due = now();
    }

    /// <summary>How long the last picture only waited for its refresh.</summary>
    public TimeSpan Waited { get; private set; }

    /// <summary>
    /// For a window that nobody plays in. Frames go on by a clock that may be a little late, since waiting exactly costs a good
    /// part of a processor. The monitor is left alone, and followed again as before when this ends.
    /// </summary>
    public bool IsRelaxed
    {
        get;
        set
        {
            if (value == field)
                return;
            field = value;
            if (asksMonitor)
                holdPicturesBack(!value);
            Restart();
        }
    }

    /// <summary>Drops the time that has gone by.</summary>
    public void Restart()
    {
        due += Math.Max(0, Math.Floor((now() - due) / FrameSeconds)) * FrameSeconds;
        dueRefresh = refreshes.AreKnown ? Math.Max(refreshes.Shown + 1, refreshes.NextAfter(now())) : 0;
    }

    /// <summary>
    /// Waits until the next picture is due; says how many frames it goes on by. None: the last one is to be shown again.
    /// meanwhile: called every few milliseconds until then.
    /// </summary>
    public int Next(Action? meanwhile = null)
    {
        if (!IsRelaxed)
            LookAtMonitor();
        int frames =
            IsRelaxed ? TakeFrames(ref due, WaitFor(due, meanwhile), FrameSeconds)
            : !asksMonitor ? TakeFrames(ref due, WaitForPicture(due, meanwhile), FrameSeconds)
            : refreshes.AreKnown ? NextOnMonitor(meanwhile)
            : NextOfSearch();
        isRepeat = frames == 0;
        began = now();
        return Math.Min(frames, MostFrames);
    }

    /// <summary>Another monitor is another try.</summary>
    void LookAtMonitor()
    {
        if (now() < nextRate)
            return;
        nextRate = now() + SecondsBetweenRates;
        int last = rate;
        rate = monitorRate();
        if (rate == last)
            return;
        timesInVain = 0;
        if (asksMonitor)
            refreshes.Seek();
    }

    /// <summary>
    /// New pictures are made when they are due. In between the last one is shown again, which takes no time, so that a quick
    /// monitor too holds pictures back.
    /// </summary>
    int NextOfSearch() => refreshes.WantRepeat ? 0 : TakeFrames(ref due, now(), FrameSeconds);

    int NextOnMonitor(Action? meanwhile)
    {
        target = Math.Max(refreshes.Shown + 1, refreshes.NextAfter(now()));
        if (!refreshes.AreSought)
        {
            target = Math.Max(target, (int)Math.Ceiling(dueRefresh - 1e-6));
            WaitForPicture(refreshes.TimeOf(target - RefreshesPerPicture), meanwhile);
        }
        int frames = TakeFrames(ref dueRefresh, target, RefreshesPerFrame);
        if (frames > MostFrames)
            dueRefresh -= RefreshesPerFrame; // a clock would not have waited until the late picture was seen
        return frames;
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
        if (IsRelaxed)
        {
            show();
            Waited = TimeSpan.Zero;
            return;
        }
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
        if (asksMonitor)
            JudgeMonitor(handedOver, returned, wasHeldBack);
        else
            JudgeClock(drawn - began + swap);
    }

    /// <summary>After enough short pictures the monitor is asked.</summary>
    void JudgeClock(double work)
    {
        bool isShort = wasDrawnInTime && work < FrameSeconds * ShortPicture;
        shortPictures = isShort ? shortPictures + 1 : Math.Max(0, shortPictures - 10);
        if (shortPictures < restSeconds[timesInVain] / FrameSeconds)
            return;
        AskMonitor(true);
        refreshes.Seek();
    }

    void JudgeMonitor(double handedOver, double returned, bool wasHeldBack)
    {
        bool wereKnown = refreshes.AreKnown;
        int lastShown = refreshes.Shown;
        refreshes.Add(handedOver, returned, wasHeldBack);
        bool isInVain = refreshes.AreHidden;
        if (refreshes.AreKnown != wereKnown)
        {
            Restart();
            isInVain = wereKnown ? returned - followsSince < SteadySeconds : !FitsRate();
            followsSince = returned;
        }
        else if (wereKnown && !isRepeat)
        {
            JudgePicture(lastShown);
            isInVain = longPictures > MostLongPictures;
            if (returned - followsSince > SteadySeconds)
                timesInVain = 0;
        }
        if (isInVain)
            ReturnToClock();
    }

    void JudgePicture(int lastShown)
    {
        int refreshesLate = refreshes.Shown - Math.Max(target, lastShown + (int)RefreshesPerPicture);
        bool isLong = refreshesLate is > 0 and < MostRefreshesLate || !wasDrawnInTime;
        bool isClockEven = RefreshesPerFrame != Math.Round(RefreshesPerFrame);
        if (isLong && began > lastLong + MomentSeconds)
        {
            longPictures++;
            lastLong = began;
        }
        else
            longPictures = Math.Max(0, longPictures - (isClockEven ? ForgivenWhereClockIsEven : ForgivenPerPicture));
    }

    /// <summary>
    /// Some drivers follow the first monitor while the window is on the second. That does no harm where one of them is a whole
    /// number of times as quick as the other.
    /// </summary>
    bool FitsRate()
    {
        if (rate == 0)
            return true;
        double times = Math.Max(rate * refreshes.Period, 1 / (rate * refreshes.Period));
        return Math.Abs(times / Math.Round(times) - 1) < MostDifferenceOfRate;
    }

    void ReturnToClock()
    {
        timesInVain = Math.Min(timesInVain + 1, restSeconds.Length - 1);
        AskMonitor(false);
        Restart();
        due += 2 * FrameSeconds; // pictures may still wait in the driver, and all others would be seen later for it
    }

    void AskMonitor(bool asks)
    {
        asksMonitor = asks;
        shortPictures = 0;
        longPictures = 0;
        holdPicturesBack(asks);
    }

    /// <summary>Until the next picture is begun; by then the last one should be seen.</summary>
    double WaitForPicture(double end, Action? meanwhile)
    {
        double refreshSeconds = asksMonitor ? refreshes.Period : FrameSeconds;
        WaitFor(end - Math.Min(.001, .1 * refreshSeconds), meanwhile); // a compositor takes none at the last moment
        wasDrawnInTime = isDrawn();
        return WaitFor(end, meanwhile);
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
            if (IsRelaxed)
                sleep(.001);
            else
                Thread.Yield();
        return time;
    }

    [LibraryImport("winmm.dll", EntryPoint = "timeBeginPeriod")]
    private static partial uint TimeBeginPeriod(uint milliseconds);
}
