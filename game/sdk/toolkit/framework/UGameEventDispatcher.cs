/*
 * Calls the handlers of a tag one after another, in the order they joined, on the thread that
 * dispatches. The lock is held for the whole dispatch, so other threads wait to join, leave or
 * dispatch until it ends. While depth is above 0, joining and leaving are queued in cacheadd and
 * cacheRemove, and the outermost dispatch applies them.
 */
namespace Kilnheart;

public class UGameEvent(string tag)
{
    public string TAG => tag;
}

public delegate void OnEvent(object? sender, UGameEvent evt);

/// <summary>The toolkit's events, by their tags. Who joins or leaves during a dispatch does so when it is over.</summary>
public static class UGameEventDispatcher
{
    /// <summary>
    /// The thread that holds this lock may enter it again, which lets a handler call back into the
    /// dispatcher.
    /// </summary>
    static readonly Lock lockObj = new();
    static readonly Dictionary<string, List<OnEvent>> events = [];
    static readonly List<(string Tag, OnEvent Handler)> cacheadd = [];
    static readonly List<(string Tag, OnEvent Handler)> cacheRemove = [];

    /// <summary>A handler may dispatch again.</summary>
    static int depth;

    static UGameEventDispatcher() =>
        Game.Resetting += static () =>
        {
            events.Clear();
            cacheadd.Clear();
            cacheRemove.Clear();
            depth = 0;
        };

    public static bool isDispatching => depth > 0;

    public static void addListener(string tag, OnEvent handler)
    {
        lock (lockObj)
        {
            // Changing a handler list while dispatcherEvent walks it would make the foreach throw.
            if (isDispatching)
                cacheadd.Add((tag, handler));
            else if (!events.TryGetValue(tag, out var handlers))
                events[tag] = [handler];
            else if (!handlers.Contains(handler))
                handlers.Add(handler);
        }
    }

    public static void removeListener(string tag, OnEvent handler)
    {
        lock (lockObj)
        {
            if (isDispatching)
                cacheRemove.Add((tag, handler));
            else
                events.GetValueOrDefault(tag)?.Remove(handler);
        }
    }

    public static void dispatcherEvent(object? sender, UGameEvent? evt)
    {
        if (evt == null)
            return;
        lock (lockObj)
        {
            depth++;
            try
            {
                foreach (var handler in events.GetValueOrDefault(evt.TAG) ?? [])
                    handler?.Invoke(sender, evt);
            }
            finally
            {
                // Runs even if a handler throws; the exception then reaches the caller and the
                // remaining handlers are skipped. A nested dispatch takes depth from 2 to 1 and
                // leaves the queues to the outer one.
                if (--depth == 0)
                    ApplyDeferred();
            }
        }
    }

    static void ApplyDeferred()
    {
        // Depth is 0 by now, so these calls change the lists directly instead of growing the queue
        // being walked. A handler that joined and then left during one dispatch ends up out.
        foreach (var (tag, handler) in cacheadd)
            addListener(tag, handler);
        foreach (var (tag, handler) in cacheRemove)
            removeListener(tag, handler);
        cacheadd.Clear();
        cacheRemove.Clear();
    }
}
