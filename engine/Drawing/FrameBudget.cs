using System.Diagnostics;

namespace Engine.Drawing;

/// <summary>
/// The time that one picture may spend on parts of a page that are shown for the first time: reading pictures, painting
/// letters. What does not fit waits for the next picture, from back to front, and fades in: see <see cref="DelayedFadeIn"/>.
/// Only the running game is short of time; tools and tests always get the whole picture.
/// </summary>
static class FrameBudget
{
    /// <summary>Counted from the picture's first frame. The rest of the picture's time belongs to the pixels.</summary>
    const double UsualMilliseconds = 9;

    /// <summary>Of a whole picture. While one page fades in over another, the pixels leave little of it.</summary>
    const double PictureMilliseconds = 22;

    /// <summary>For what has waited already, however slow the machine is.</summary>
    const double LeastMilliseconds = 3;

    /// <summary>A picture that is so late already shows a new scene, and shows it whole.</summary>
    const double NewSceneMilliseconds = 150;

    /// <summary>Where pictures take so long anyway, spreading the work would only leave the page empty for seconds.</summary>
    const double SlowMachineMilliseconds = 50;
    const int SlowMachinePictures = 3;

    static int slowPicturesInRow;
    static double leftMilliseconds = double.PositiveInfinity;
    static double workMilliseconds;
    static (double Last, double Earlier) pixelMilliseconds;
    static bool hasRefused;
    static bool isOwed;

    /// <summary>The game runs in real time, or is about to.</summary>
    public static bool IsInForce { get; set; }

    public static bool IsMachineSlow => slowPicturesInRow >= SlowMachinePictures;

    public static long PictureCount { get; private set; }

    /// <param name="used">What the picture has taken so far.</param>
    public static void Begin(TimeSpan used)
    {
        IsInForce = true;
        isOwed = hasRefused;
        hasRefused = false;
        workMilliseconds = used.TotalMilliseconds;
        if (workMilliseconds >= NewSceneMilliseconds || IsMachineSlow)
            return;

        // Of two pictures, because the first drawing of a body counts the pixels beneath it as its own work.
        double pixels = Math.Max(pixelMilliseconds.Last, pixelMilliseconds.Earlier);
        double allowed = Math.Min(UsualMilliseconds, PictureMilliseconds - pixels);
        leftMilliseconds = Math.Max(allowed - workMilliseconds, isOwed ? LeastMilliseconds : 0);
    }

    /// <summary>After every picture, also one without a budget.</summary>
    public static void End()
    {
        leftMilliseconds = double.PositiveInfinity;
        PictureCount++;
    }

    /// <summary>To be told how long each picture of the running game took in all.</summary>
    public static void Learn(TimeSpan picture)
    {
        slowPicturesInRow = picture.TotalMilliseconds > SlowMachineMilliseconds ? slowPicturesInRow + 1 : 0;
        pixelMilliseconds = (picture.TotalMilliseconds - workMilliseconds, pixelMilliseconds.Last);
    }

    /// <summary>Whether there is time for work of about this length.</summary>
    public static bool Grants(double milliseconds)
    {
        if (double.IsPositiveInfinity(leftMilliseconds))
            return true;
        hasRefused |= milliseconds > leftMilliseconds && !isOwed;
        isOwed = false;
        return !hasRefused;
    }

    /// <summary>The time until the answer is disposed is taken from the budget.</summary>
    public static Spending Spend() => new(Stopwatch.GetTimestamp());

    public readonly ref struct Spending(long start)
    {
        public void Dispose()
        {
            double milliseconds = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            leftMilliseconds -= milliseconds;
            workMilliseconds += milliseconds;
        }
    }
}
