using Engine.App;
using Engine.Steps;

namespace Workshop;

/// <summary>
/// Ends a game that plays by itself in a real window, where nobody would close it: at the first fault, or when it takes far
/// too long.
/// </summary>
public sealed class WindowWatchdog : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    readonly Timer deadline;
    bool hasSeenFault;

    /// <param name="seconds">How long the game should play.</param>
    public WindowWatchdog(double seconds = 0)
    {
        Log.Written += Hear;
        deadline = new(GiveUp, null, TimeSpan.FromSeconds(seconds) + patience, Timeout.InfiniteTimeSpan);
    }

    /// <summary>The errors and faults so far.</summary>
    public List<string> Troubles { get; } = [];

    /// <summary>For whoever can't use half a game.</summary>
    public void ThrowAfterFault()
    {
        if (hasSeenFault)
            throw new InvalidOperationException("A fault has ended the game.");
    }

    public void Dispose()
    {
        deadline.Dispose();
        Log.Written -= Hear;
    }

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind is not (LogKind.Error or LogKind.Fault))
            return;
        lock (Troubles)
            Troubles.Add(text);
        if (kind != LogKind.Fault)
            return;
        hasSeenFault = true;
        App.Quit();
    }

    static void GiveUp(object? _)
    {
        Console.Error.WriteLine("The game did not come to its end. It hangs, or its window was hidden all the time.");
        Environment.Exit(1);
    }
}
