namespace Engine.App;

/// <summary>
/// When the monitor shows its next pictures. It tells that only by the moments at which a driver that has held a picture
/// back goes on: they lie a whole number of refreshes apart. Refreshes are counted from the first that is known.
/// </summary>
sealed class Refreshes
{
    const int MostPicturesOfCheck = 30;

    /// <summary>Drivers keep up to three pictures waiting before they hold one back.</summary>
    const int LongestQueue = 3;

    /// <summary>How far beside a refresh a picture may come back, as a share of the time between two.</summary>
    const double Tolerance = .2;

    /// <summary>Who comes back later than the last time by more than this share of a refresh was interrupted, and tells nothing.</summary>
    const double MostJitter = .05;

    /// <summary>
    /// Each picture that comes back between two refreshes adds to the doubt whether it is still the same monitor, and one that
    /// comes back in time takes less away: the refreshes of two monitors sometimes coincide.
    /// </summary>
    const int DoubtOfStranger = 3;
    const int MostDoubt = 20;

    const double FewRefreshes = 60;
    const double RefreshesOfSearch = 12;
    const double FirstCheckSeconds = .1;
    const double LongestCheckSeconds = 8;

    /// <summary>It has sent pictures ahead for nothing, which can be seen.</summary>
    const double SecondsAfterFailedCheck = 64;

    readonly RefreshesFinder finder = new();
    double first;
    int lastSample;
    double lastLate;

    /// <summary>The farther apart two samples lie, the better they tell the time between two refreshes.</summary>
    double longestSpan;
    int queue;

    /// <summary>Pictures that were held back although nothing should have waited before them.</summary>
    int heldInARow;
    int doubt;
    int pictures;
    double checkSeconds;
    double nextCheck;

    public bool AreKnown { get; private set; }

    /// <summary>
    /// The next pictures should be handed over at once, until the driver holds one back. Where it has a queue, that is
    /// needed now and then, because the time of a monitor and that of the machine drift past each other.
    /// </summary>
    public bool AreSought { get; private set; }

    /// <summary>The search was in vain.</summary>
    public bool AreHidden => !AreKnown && finder.HasFailed;

    /// <summary>In the search, the last picture should be shown again instead of a new one.</summary>
    public bool WantRepeat => !AreKnown && finder.WantsRepeat;

    /// <summary>Seconds between two refreshes.</summary>
    public double Period { get; private set; }

    /// <summary>The refresh that shows the last picture.</summary>
    public int Shown { get; private set; }

    /// <summary>A picture may come back a little beside a refresh.</summary>
    public static bool AreWhole(double refreshes) => Math.Abs(refreshes - Math.Round(refreshes)) <= Tolerance;

    public double TimeOf(double refresh) => first + refresh * Period;

    public int NextAfter(double time) => (int)Math.Floor((time - first) / Period) + 1;

    public void Seek()
    {
        AreKnown = false;
        AreSought = true;
        finder.Start();
    }

    /// <summary>To be told of each picture: when it was handed over, and when the driver went on.</summary>
    public void Add(double handedOver, double returned, bool wasHeldBack)
    {
        if (!AreKnown)
        {
            finder.Add(returned, wasHeldBack);
            if (finder.Period > 0)
                BeginAt(returned);
            return;
        }
        pictures++;
        int next = NextAfter(handedOver);
        bool wasQueueEmpty = next > Shown;
        Shown = Math.Max(next, Shown + 1);
        if (!wasHeldBack && heldInARow == 1)
            heldInARow = 0;
        if (wasHeldBack)
            Correct(returned, wasQueueEmpty);
        else if (!AreSought && returned > nextCheck)
            StartCheck();
        else if (AreSought && (pictures > MostPicturesOfCheck || Shown > NextAfter(returned) + LongestQueue))
            EndCheck(returned, SecondsAfterFailedCheck);
    }

    void BeginAt(double returned)
    {
        Period = finder.Period;
        first = finder.LastRefresh;
        lastSample = 0;
        lastLate = 0;
        longestSpan = RefreshesOfSearch;
        queue = 0;
        doubt = 0;
        Shown = LongestQueue; // what may still wait is shown first: the next picture finds the queue empty
        AreKnown = true;
        EndCheck(returned, FirstCheckSeconds);
    }

    void Correct(double returned, bool wasQueueEmpty)
    {
        int refresh = (int)Math.Round((returned - first) / Period);
        double late = returned - TimeOf(refresh);
        bool hadRoom = !AreSought && queue > 0; // then the driver was only slow, and tells nothing of the monitor
        if (!AreWhole(late / Period))
        {
            doubt += hadRoom ? 0 : DoubtOfStranger;
            if (doubt > MostDoubt)
                Seek();
            return;
        }
        Shown = refresh + CountWaiting(refresh, wasQueueEmpty);
        if (hadRoom)
            return;
        doubt = Math.Max(0, doubt - 1);
        bool wasInterrupted = late > lastLate + MostJitter * Period;
        lastLate = late;
        if (wasInterrupted)
            return;
        Adjust(late, refresh);
        if (doubt == 0)
            EndCheck(returned, Math.Min(checkSeconds * (AreSought ? 2 : 1), LongestCheckSeconds));
    }

    /// <summary>How many pictures wait behind the one that the refresh shows.</summary>
    int CountWaiting(int refresh, bool wasQueueEmpty)
    {
        bool wasCovered = refresh > Shown + LongestQueue;
        if (wasCovered)
            return queue;
        int waiting = Math.Clamp(Shown - refresh, 0, LongestQueue);
        if (!wasQueueEmpty || waiting >= queue)
        {
            queue = Math.Max(queue, waiting);
            return queue;
        }
        heldInARow++;
        if (heldInARow == 1)
            return waiting;
        if (heldInARow == 2)
            return queue; // pictures that came too late have filled it unseen: now it can empty itself
        queue = waiting; // it has become shorter
        return waiting;
    }

    void Adjust(double late, int refresh)
    {
        int since = Math.Max(1, refresh - lastSample);
        longestSpan = Math.Max(longestSpan, Math.Max(since, Math.Min(refresh, FewRefreshes)));
        double longer = late * since / (longestSpan * longestSpan);
        Period += longer;
        first += late * Math.Clamp(since / FewRefreshes, .2, 1) - longer * refresh;
        lastSample = refresh;
    }

    void StartCheck()
    {
        AreSought = true;
        pictures = 0;
        heldInARow = 0;
        doubt = 2; // until two pictures have come back in time
    }

    void EndCheck(double time, double secondsToNext)
    {
        AreSought = false;
        checkSeconds = secondsToNext;
        nextCheck = time + secondsToNext;
    }
}
