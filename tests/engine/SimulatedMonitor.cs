using Engine.App;

namespace Tests;

/// <summary>What a player saw.</summary>
/// <param name="Uneven">Frames that stood longer or shorter than others must, or were left out, a minute.</param>
/// <param name="SecondsUntilSeen">How long a picture waited after it was handed over.</param>
/// <param name="LongestWorkSeconds">Of a picture, as the pace tells it.</param>
public sealed record Sight(
    double Uneven,
    double FramesPerSecond,
    double PicturesPerSecond,
    double SecondsUntilSeen,
    double LongestWorkSeconds
);

/// <summary>
/// A monitor, its driver and a graphics card, made of numbers: time passes only while somebody works, sleeps or waits.
/// </summary>
/// <param name="queue">So many pictures wait before the next one is held back.</param>
/// <param name="limit">The driver takes no more pictures a second, as players can set it. 0: as many as there are.</param>
/// <param name="cardSeconds">For how long the graphics card draws on.</param>
/// <param name="otherHz">The refreshes of another monitor hold pictures back. 0: there is no other.</param>
/// <param name="isVariable">The monitor begins a refresh when there is a picture.</param>
/// <param name="hasCompositor">It lets everybody go on at each refresh, also those whose picture isn't finished.</param>
/// <param name="isDeaf">The driver holds nothing back, though it is asked to.</param>
public sealed class SimulatedMonitor(
    double hz = 60,
    int queue = 0,
    double workSeconds = .005,
    double limit = 0,
    double cardSeconds = 0,
    double otherHz = 0,
    bool isVariable = false,
    bool hasCompositor = false,
    bool isDeaf = false
)
{
    readonly Random random = new(1);
    readonly List<(double At, int Frame)> seen = [];
    Pace? pace;
    double now = 100;
    double due = 100;
    double handedOver;
    double cardIsFree;
    double lastReleased;
    bool isAsked;
    int frame;
    int drawnFrame;

    public double Hz { get; set; } = hz;
    public double WorkSeconds { get; set; } = workSeconds;

    /// <summary>Each picture is held back for a second.</summary>
    public bool IsCovered { get; set; }

    /// <summary>Nobody plays in the window, and fewer pictures are drawn.</summary>
    public bool IsLeft { get; set; }

    double Jitter => random.NextDouble() * .0003;

    Pace MakePace() =>
        new(
            () => now += 1e-4,
            seconds => now += seconds + Jitter,
            wanted => isAsked = wanted,
            () => (int)(Hz + .1),
            () => now >= cardIsFree
        );

    /// <param name="hasFreeClock">Nobody asks the driver: a new frame is made whenever a sixtieth of a second is over.</param>
    public Sight Watch(double seconds, bool hasFreeClock = false)
    {
        pace ??= MakePace();
        pace.IsRelaxed = IsLeft;
        double start = now;
        int firstFrame = frame;
        int pictures = 0;
        double longestWork = 0;
        double untilSeen = 0;
        seen.Clear();
        while (now < start + seconds)
        {
            int frames = hasFreeClock ? WaitForClock() : pace.Next();
            frame += frames;
            if (IsLeft && frame < drawnFrame + 4)
                continue;
            drawnFrame = frame;
            pictures++;
            double began = now;
            if (frames > 0)
                Draw();
            if (hasFreeClock)
                Take();
            else
                pace.Show(Take);
            untilSeen += seen[^1].At - handedOver;
            if (frames > 0)
                longestWork = Math.Max(longestWork, now - began - pace.Waited.TotalSeconds);
        }
        double took = now - start;
        return new(
            CountUneven() * 60 / took,
            (frame - firstFrame) / took,
            pictures / took,
            untilSeen / pictures,
            longestWork
        );
    }

    int WaitForClock()
    {
        now = Math.Max(now, due) + 1e-4;
        int frames = 1 + (int)((now - due) * 60);
        due += frames / 60.0;
        return Math.Min(frames, 4);
    }

    /// <summary>The card begins as soon as it has half of the picture.</summary>
    void Draw()
    {
        double work = WorkSeconds * (.8 + .4 * random.NextDouble());
        cardIsFree = Math.Max(now + work / 2, cardIsFree) + cardSeconds * (.8 + .4 * random.NextDouble());
        now += work;
    }

    void Take()
    {
        if (limit > 0)
            now = Math.Max(now, handedOver + 1 / limit);
        handedOver = now;
        now += .0003 + Jitter;
        cardIsFree = Math.Max(now, cardIsFree);
        bool isHeldBack = isAsked && !isDeaf && !hasCompositor;
        if (!isHeldBack)
        {
            See(cardIsFree);
            if (isAsked && hasCompositor)
                now = NextRefresh(now, Hz) + Jitter;
            return;
        }
        double holdingHz = otherHz > 0 ? otherHz : Hz;
        double earliest = Math.Max(cardIsFree, lastReleased + (isVariable ? 1 / Hz : 1e-5));
        lastReleased = (isVariable ? earliest : NextRefresh(earliest, holdingHz)) + (IsCovered ? 1 : 0);
        See(lastReleased);
        now = Math.Max(now, lastReleased - queue / holdingHz) + Jitter;
    }

    /// <summary>A picture takes the place of one that has not been seen yet, unless that was held back for its own refresh.</summary>
    void See(double from)
    {
        double last = seen.Count > 0 ? seen[^1].At : 0;
        double at = isVariable ? Math.Max(from, last + 1 / Hz) : NextRefresh(from - 1e-6, Hz);
        bool replacesLast = at < last + .5 / Hz || !isAsked && last > now;
        if (replacesLast)
        {
            at = Math.Min(at, last);
            seen.RemoveAt(seen.Count - 1);
        }
        seen.Add((at, frame));
    }

    int CountUneven()
    {
        int uneven = 0;
        var changes = seen.Where((one, i) => i == 0 || one.Frame != seen[i - 1].Frame).ToArray();
        for (int i = 1; i < changes.Length; i++)
        {
            bool stoodWell = IsAbout((changes[i].At - changes[i - 1].At) * Hz, Hz / 60);
            bool wentOnWell = IsAbout(changes[i].Frame - changes[i - 1].Frame, 60 / Hz);
            if (!stoodWell || !wentOnWell)
                uneven++;
        }
        return uneven;
    }

    static bool IsAbout(double count, double wanted)
    {
        wanted = Math.Max(1, wanted);
        return Math.Abs(count - wanted) < (Math.Abs(wanted - Math.Round(wanted)) < .02 ? .5 : 1);
    }

    static double NextRefresh(double time, double hz) => Math.Ceiling(time * hz) / hz;
}
