/*
 * Holds one-shot callbacks with a start time and a delay, and others that run on every update.
 * Nothing happens until the owner calls UpdateTimeClass, whose AliveTime must come from the same
 * clock as the times given to StartCallBack. Due one-shots run first, then the per-frame
 * callbacks.
 */
namespace Qel.Util;

/// <summary>Delayed and per-frame callbacks on a clock that the caller brings along.</summary>
public sealed class TimeClass
{
    readonly List<Entry> m_TimeList = [];
    readonly List<Action> m_TimePerFrameList = [];

    public int TimeCount => m_TimeList.Count;
    public int TimePerFrameCount => m_TimePerFrameList.Count;

    public void StartCallBack(double AliveTime, float DelayTime, Action callback) =>
        m_TimeList.Add(new(AliveTime, DelayTime, callback));

    public void StartCallBack(double AliveTime, Action callback) => StartCallBack(AliveTime, 0, callback);

    /// <summary>Each is held once.</summary>
    public void StartPerFrame(Action callback)
    {
        // Taking out an equal callback first keeps it single and moves it to the end of the order.
        StopPerFrame(callback);
        m_TimePerFrameList.Add(callback);
    }

    public void StopPerFrame(Action callback) => m_TimePerFrameList.Remove(callback);

    public void RemoveCallBack(Action callback)
    {
        // Only the earliest registered match goes; the same callback started twice needs two
        // calls.
        int at = m_TimeList.FindIndex(e => e.callback == callback);
        if (at >= 0)
            m_TimeList.RemoveAt(at);
    }

    public bool IsCallBackOver(Action callback) => !m_TimeList.Exists(e => e.callback == callback);

    public void UpdateTimeClass(double AliveTime)
    {
        // Runs from the end, so of several due entries the latest registered fires first.
        for (int i = m_TimeList.Count - 1; i >= 0; i--)
        {
            if (i >= m_TimeList.Count || !m_TimeList[i].IsDelayOver(AliveTime))
                continue; // a callback may have emptied the list
            var due = m_TimeList[i];
            due.callback();
            // Removed by reference, not by index, because the callback may have shifted the list.
            // As this follows the call, IsCallBackOver still answers false inside the callback.
            m_TimeList.Remove(due);
        }
        // Count is read on each turn, so a per-frame callback that a due entry has just added
        // already runs in this update.
        for (int i = 0; i < m_TimePerFrameList.Count; i++)
            m_TimePerFrameList[i]();
    }

    public void Reset()
    {
        m_TimeList.Clear();
        m_TimePerFrameList.Clear();
    }

    sealed class Entry(double StartTime, float DelayTime, Action callback)
    {
        public readonly Action callback = callback;

        public bool IsDelayOver(double CurrentTime) => Clock.HasPassed(DelayTime, StartTime, CurrentTime);
    }
}
