using Engine.Steps;

namespace Engine.App;

/// <summary>
/// A program that makes things ahead works beside a game that needs them, and rests while its pictures of play take long:
/// without a graphics card both want the same processors.
/// </summary>
public static class RightOfWay
{
    const double BusyMilliseconds = 8;
    const double CalmMilliseconds = 6;

    /// <summary>How much the last picture counts in their average.</summary>
    const double LastPicture = .1;

    /// <summary>The process of the game that goes first. The other program sets it before the first use.</summary>
    public static int Game { get; set; } = Environment.ProcessId;

    /// <summary>The game has it while it is busy.</summary>
    static readonly Lazy<Mutex?> way = new(Open);
    static bool isTaken;
    static double averageMilliseconds;
    static int waiting;

    /// <summary>Whether a piece of work waits for the game.</summary>
    public static bool IsAwaited => waiting > 0;

    /// <summary>
    /// For the other program, before each piece of work: returns once the game has time to spare, or has ended, or after so
    /// long. A game that is always busy needs the things all the more.
    /// </summary>
    public static void Await(TimeSpan patience)
    {
        if (!TryTake(TimeSpan.Zero))
        {
            Interlocked.Increment(ref waiting);
            bool isFree = TryTake(patience);
            Interlocked.Decrement(ref waiting);
            if (!isFree)
                return;
        }
        way.Value?.ReleaseMutex();
    }

    /// <summary>For the game, after each picture, always on the same thread.</summary>
    /// <param name="picture">How long it took, or nothing for one that only shows pages.</param>
    internal static void Learn(TimeSpan picture)
    {
        averageMilliseconds += (picture.TotalMilliseconds - averageMilliseconds) * LastPicture;
        bool isBusy = averageMilliseconds > (isTaken ? CalmMilliseconds : BusyMilliseconds);
        if (isBusy == isTaken)
            return;
        if (isTaken)
            way.Value?.ReleaseMutex();
        isTaken = isBusy && TryTake(TimeSpan.Zero);
    }

    static Mutex? Open()
    {
        try
        {
            return new(false, $"The game goes first {Game}", new NamedWaitHandleOptions { CurrentSessionOnly = false });
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Clay and pictures that are made beside the game may slow it. {e.Message}");
            return null;
        }
    }

    internal static bool TryTake(TimeSpan patience)
    {
        try
        {
            return way.Value?.WaitOne(patience) ?? true;
        }
        catch (AbandonedMutexException)
        {
            return true; // whoever had it has ended
        }
    }
}
