using System.Collections.Concurrent;

namespace Kilnheart;

/// <summary>Runs the ad module's timers, and actions from other threads, on the main thread.</summary>
public sealed class Handler : Component
{
    static Handler? instance;

    readonly ConcurrentQueue<Action> executeOnMainThreadQueue = new();
    readonly List<OneShotTimer> timers = [];

    /// <summary>The module's start makes it, on the main thread.</summary>
    public static Handler Instance =>
        instance.Exists() ? instance : instance = new Node("Handler__ADLIB").Add<Handler>();

    /// <summary>From any thread.</summary>
    public void ExecuteOnMainThread(Action action) => executeOnMainThreadQueue.Enqueue(action);

    internal void Watch(OneShotTimer timer) => timers.Add(timer);

    protected override void Frame()
    {
        while (timers.FindIndex(static timer => timer.IsDue) is >= 0 and var due)
        {
            ExecuteOnMainThread(timers[due].Fire);
            timers.RemoveAt(due);
        }
        while (executeOnMainThreadQueue.TryDequeue(out var action))
            action();
    }
}
