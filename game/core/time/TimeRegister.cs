/*
 * Keeps TimeRepeat objects under numbers counted from 1. Each enters itself in Updater when
 * constructed, so Register only has to store it, and UnRegister must both forget it and take its
 * callback out of Updater. Unknown numbers are ignored.
 */
using Kilnheart;

namespace Qel.Util;

/// <summary>Repeating timers by number. A backlog is worked off one firing a frame.</summary>
public static class TimeRegister
{
    static readonly Dictionary<int, TimeRepeat> mList = [];
    static int mIndex;

    static TimeRegister() =>
        Game.Resetting += static () =>
        {
            mList.Clear();
            mIndex = 0;
        };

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
