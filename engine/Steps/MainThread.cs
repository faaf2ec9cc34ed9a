using System.Collections.Concurrent;

namespace Engine.Steps;

/// <summary>Calls from other threads, run on the main thread at the start of the next frame.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> calls = new();

    public static void Post(Action call) => calls.Enqueue(call);

    internal static void Clear() => calls.Clear();

    internal static void Run()
    {
        for (int left = calls.Count; left > 0 && calls.TryDequeue(out var call); left--)
            try
            {
                call();
            }
            catch (Exception e)
            {
                Log.Fault(e, "a posted call");
            }
    }
}
