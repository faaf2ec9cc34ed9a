/*
 * Gives each clock a number and an own callback in Updater's scaled list, which adds the frame's
 * delta to the clock's time. The dictionary serves only to find a clock for stopping; the firing
 * itself comes from Updater.
 */
using Kilnheart;

namespace Qel.Util;

/// <summary>Repeating clocks of a run. At most one firing a frame; what is left of the time counts on.</summary>
public static class TimeClock
{
    static readonly Dictionary<long, TimeClockOne> mList = [];
    static long mClockIndex;

    static TimeClock() =>
        Game.Resetting += static () =>
        {
            mList.Clear();
            mClockIndex = 0;
        };

    public static long Register(string name, float delta, Action action)
    {
        // Incremented first, so numbers begin at 1 and 0 names no clock.
        mList.Add(++mClockIndex, new(name, delta, action));
        return mClockIndex;
    }

    public static void Unregister(long index)
    {
        if (mList.Remove(index, out var clock))
            clock.Stop();
    }

    public static void Clear()
    {
        foreach (var clock in mList.Values)
            clock.Stop();
        mList.Clear();
        // Numbering starts over, so a number kept from before the call can later name another
        // clock.
        mClockIndex = 0;
    }

    sealed class TimeClockOne
    {
        readonly string name;
        readonly float delaytime;
        readonly Action action;
        float time;

        public TimeClockOne(string name, float delaytime, Action action)
        {
            this.name = name;
            this.delaytime = delaytime;
            this.action = action;
            Updater.AddUpdate(name, OnUpdate);
        }

        public void Stop() => Updater.RemoveUpdate(name, OnUpdate);

        void OnUpdate(float delta)
        {
            time += delta;
            if (!Clock.HasPassed(delaytime, start: 0, now: time))
                return;
            // Subtracted rather than zeroed: with a delaytime of 0.5 and frames of 0.2, it fires
            // at 0.6 and carries 0.1 on. Done before action, so a throwing action does not fire
            // again on the next frame for the same interval.
            time -= delaytime;
            action();
        }
    }
}
