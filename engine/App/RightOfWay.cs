using Engine.Steps;

namespace Engine.App;

/// <summary>
/// A program that makes things ahead works beside the game, and rests while pictures of play take long: without a graphics
/// card both want the same processors.
/// </summary>
public static class RightOfWay
{
    const double BusyMilliseconds = 8;
    const double CalmMilliseconds = 6;

    /// <summary>How much the last picture counts in their average.</summary>
    const double LastPicture = .1;

    /// <summary>Programs with the same name here share one way. Set before the first use.</summary>
    internal static string Name { get; set; } = "The game goes first";

    /// <summary>A busy game has it, and all that make things ahead wait. Several games never wait for each other.</summary>
    static readonly Lazy<Mutex?> way = new(Open);
    static bool isTaken;
    static double averageMilliseconds;

    /// <summary>For the other program, before each piece of work: returns once the game has time to spare, or has ended.</summary>
    public static void Await()
    {
        TryTake(Timeout.InfiniteTimeSpan);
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
            return new(false, Name, new NamedWaitHandleOptions { CurrentSessionOnly = false });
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
