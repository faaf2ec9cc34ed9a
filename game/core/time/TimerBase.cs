using Kilnheart;
using Qel.Collections;

namespace Qel.Util;

/// <summary>
/// Calls back after a delay, and again every interval, under a key or a number. Due timers fire in the order of their
/// time.
/// </summary>
public abstract class TimerBase<T> : Component
    where T : TimerBase<T>, new()
{
    readonly record struct TimerData(
        float interval,
        Action<float>? onTimer1,
        Action? onTimer2,
        Action? onCanceled,
        int times
    );

    static T? s_instance;
    long mIdGen;
    readonly KeyedPriorityQueue<long, TimerData, double> mQueue = new();

    /// <summary>Raised after every change of the set of timers.</summary>
    public static event Action? onTimerChanged;

    /// <summary>Whether the timers belong to a run and rest outside of one.</summary>
    protected virtual bool InGameUpdate => true;
    protected abstract void OnChanged();
    protected abstract void OnUpdate();

    public static T GetInstance()
    {
        if (s_instance.Exists())
            return s_instance;
        var node = new Node(typeof(T).Name) { Active = false };
        s_instance = new T();
        if (s_instance.InGameUpdate)
            node.Nest(GameNode.m_Battle);
        node.Add(s_instance);
        s_instance.On = false;
        node.Active = true;
        return s_instance;
    }

    // ---- by key: a later timer of the same key takes the place of the earlier one
    public static void Register(
        string key,
        float delay,
        float interval,
        Action callback,
        Action? canceled = null,
        int times = 1
    ) => GetInstance().Add(IdOf(key), true, delay, new(interval, null, callback, canceled, times));

    public static void Register(
        string key,
        float delay,
        float interval,
        Action<float> callback,
        Action? canceled = null,
        int times = 1
    ) => GetInstance().Add(IdOf(key), true, delay, new(interval, callback, null, canceled, times));

    public static void Register(string key, float timeout, Action callback, Action? canceled = null, int times = 1) =>
        Register(key, timeout, timeout, callback, canceled, times);

    public static void Register(
        string key,
        float timeout,
        Action<float> callback,
        Action? canceled = null,
        int times = 1
    ) => Register(key, timeout, timeout, callback, canceled, times);

    // ---- by number: the answer takes the timer away again
    public static ulong Register(
        float delay,
        float interval,
        Action callback,
        Action? canceled = null,
        int times = 1
    ) => GetInstance().Add(0, false, delay, new(interval, null, callback, canceled, times));

    public static ulong Register(
        float delay,
        float interval,
        Action<float> callback,
        Action? canceled = null,
        int times = 1
    ) => GetInstance().Add(0, false, delay, new(interval, callback, null, canceled, times));

    public static ulong Register(float timeout, Action callback, Action? canceled = null, int times = 1) =>
        Register(timeout, timeout, callback, canceled, times);

    public static ulong Register(float timeout, Action<float> callback, Action? canceled = null, int times = 1) =>
        Register(timeout, timeout, callback, canceled, times);

    public static bool Unregister(string key) => GetInstance().Drop(IdOf(key));

    public static bool Unregister(ulong id) => GetInstance().Drop((long)id);

    /// <summary>Ends the service with all its timers; none of them is told.</summary>
    public static void Unregister()
    {
        var service = GetInstance();
        service.mQueue.Clear(); // also for the frame in which it ends
        service.Node.Destroy();
        s_instance = null;
    }

    public static int GetTimers() => GetInstance().mQueue.Count;

    public double GetCurrentTime() => InGameUpdate ? Updater.AliveTime : Clock.Time;

    // Keyed ids are never positive, numbered ones always are.
    static long IdOf(string key) =>
        (long)(key ?? throw new ArgumentNullException(nameof(key))).GetHashCode() - int.MaxValue;

    ulong Add(long id, bool keyed, float delay, TimerData data)
    {
        if (!keyed)
            id = ++mIdGen;
        else if (mQueue.TryGetItem(id, out var old) && mQueue.RemoveFromQueue(id))
            Cancel(old);
        mQueue.Enqueue(id, data, GetCurrentTime() + delay);
        On = true;
        Changed();
        return id > 0 ? (ulong)id : 0;
    }

    bool Drop(long id)
    {
        if (!mQueue.RemoveFromQueue(id))
            return false;
        if (mQueue.Count == 0)
            On = false;
        Changed();
        return true;
    }

    protected override void Frame()
    {
        if (InGameUpdate && !GameLogic.InGame)
            return;
        OnUpdate();
        double now = GetCurrentTime();
        while (mQueue.Count > 0)
        {
            mQueue.Peek(out _, out double due);
            if (now < due)
                break;
            var data = mQueue.Dequeue(out long id, out due);
            // The schedule keeps its own grid. An interval of nothing would fire for ever: such a timer fires once.
            if (data.times != 1 && data.interval > 0)
                mQueue.Enqueue(
                    id,
                    data with
                    {
                        times = data.times > 1 ? data.times - 1 : data.times,
                    },
                    due + data.interval
                );
            Fire(data, (float)(now - due));
            if (mQueue.Count == 0)
                On = false;
            Changed();
        }
    }

    void Changed()
    {
        OnChanged();
        onTimerChanged?.Invoke();
    }

    // A fault in one stops no other.
    void Fire(in TimerData data, float late)
    {
        try
        {
            data.onTimer1?.Invoke(late);
            data.onTimer2?.Invoke();
        }
        catch (Exception e)
        {
            Log.Fault(e, this);
        }
    }

    void Cancel(in TimerData data)
    {
        try
        {
            data.onCanceled?.Invoke();
        }
        catch (Exception e)
        {
            Log.Fault(e, this);
        }
    }
}

/// <summary>Timers of a run.</summary>
public sealed class Timer : TimerBase<Timer>
{
    protected override void OnChanged() { }

    protected override void OnUpdate() { }
}

/// <summary>Timers of the menus.</summary>
public sealed class TimerUI : TimerBase<TimerUI>
{
    protected override bool InGameUpdate => false;

    protected override void OnChanged() { }

    protected override void OnUpdate() { }
}
