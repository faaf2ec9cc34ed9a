namespace Qel.Util;

/// <summary>Repeating timers by number. A backlog is worked off one firing a frame.</summary>
public static class TimeRegister
{
    static readonly Dictionary<int, TimeRepeat> mList = [];
    static int mIndex;

    public static int Register(
        string name,
        float updatetime,
        Action callback,
        bool firstdo = false,
        float delaytime = 0
    )
    {
        mList.Add(++mIndex, new(name, updatetime, callback, firstdo, delaytime));
        return mIndex;
    }

    public static void UnRegister(int index)
    {
        if (mList.Remove(index, out var one))
            one.UnRegister();
    }
}

public sealed class TimeRepeat
{
    readonly string name;
    float updatetime,
        starttime,
        delaytime;
    bool firstdo;
    Action? mCallback;

    /// <summary>firstdo: the first firing comes right after the delay, not an interval later.</summary>
    public TimeRepeat(string name, float updatetime, Action? callback, bool firstdo = false, float delaytime = 0)
    {
        this.name = name;
        Init(updatetime, callback, firstdo, delaytime);
    }

    public void Init(float updatetime, Action? callback, bool firstdo, float delaytime)
    {
        this.updatetime = updatetime;
        mCallback = callback;
        this.firstdo = firstdo;
        this.delaytime = delaytime;
        starttime = Updater.AliveTime + delaytime - (firstdo ? updatetime : 0);
        Register();
    }

    public void Register() => Updater.AddUpdate(name, OnUpdate);

    public void UnRegister() => Updater.RemoveUpdate(name, OnUpdate);

    void OnUpdate(float delta)
    {
        if (updatetime > Updater.AliveTime - starttime)
            return;
        starttime += updatetime;
        mCallback?.Invoke();
    }
}
