using System.Collections.Concurrent;

namespace Kilnheart;

/// <summary>Actions from any thread. The main thread runs one of them in each frame.</summary>
public sealed class MsgQueue
{
    readonly ConcurrentQueue<Action> _executionQueue = new();

    public void Run(Action action) => _executionQueue.Enqueue(action);

    public void RunOne()
    {
        if (_executionQueue.TryDequeue(out var action))
            action();
    }
}
