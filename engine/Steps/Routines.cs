using Engine.Objects;

namespace Engine.Steps;

/// <summary>Routines and delayed calls of components: component.Run(Blink()), component.After(2, Close).</summary>
public static class Routines
{
    /// <summary>Frames never add up to a wait exactly; a tenth of a millisecond early is on time.</summary>
    internal const float Rounding = 1e-4f;

    static readonly List<Routine> routines = [];
    static readonly List<Routine> atEnd = [];
    static readonly List<Routine> ending = [];
    static readonly List<DelayedCall> calls = [];

    /// <summary>Runs to the first wait at once. A node that is inactive runs nothing.</summary>
    public static Routine Run(this Component owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner.Gone || !owner.Node.ActiveInTree)
        {
            Log.Once($"{owner} is inactive and can't run {steps.GetType().Name}.");
            routine.Stop();
            return routine;
        }
        routine.Continue();
        Keep(routine);
        return routine;
    }

    public static void StopRoutines(this Component owner)
    {
        Stop(routines, owner);
        Stop(atEnd, owner);
        Stop(ending, owner);
    }

    /// <summary>
    /// Calls after seconds of game time, also while the node is inactive; only its end or Cancel prevents it.
    /// </summary>
    public static DelayedCall After(this Component owner, float seconds, Action call)
    {
        var made = new DelayedCall(owner, seconds, call);
        calls.Add(made);
        return made;
    }

    internal static void Run()
    {
        int end = routines.Count;
        for (int i = 0; i < end; i++)
            routines[i].Tick();
        Sort();
        end = calls.Count;
        for (int i = 0; i < end; i++)
            calls[i].Tick();
        calls.RemoveAll(static call => call.Over);
    }

    internal static void RunEndOfFrame()
    {
        if (atEnd.Count == 0)
            return;
        ending.AddRange(atEnd);
        atEnd.Clear();
        for (int i = 0; i < ending.Count; i++)
        {
            ending[i].Continue();
            Keep(ending[i]);
        }
        ending.Clear();
    }

    /// <summary>Routines end with the node's activity, not with the component's own switch.</summary>
    internal static void StopAll(Component owner)
    {
        if (!owner.Node.ActiveInTree)
            owner.StopRoutines();
    }

    /// <summary>Whoever waited for this routine goes on at once.</summary>
    internal static void Continue(Routine ended)
    {
        for (int i = 0; i < routines.Count; i++)
            if (routines[i].WaitsFor(ended))
                routines[i].Continue();
    }

    static void Keep(Routine routine)
    {
        if (!routine.Ended)
            (routine.AtEndOfFrame ? atEnd : routines).Add(routine);
    }

    static void Sort()
    {
        for (int i = 0; i < routines.Count; i++)
            if (!routines[i].Ended && routines[i].AtEndOfFrame)
                atEnd.Add(routines[i]);
        routines.RemoveAll(static routine => routine.Ended || routine.AtEndOfFrame);
    }

    static void Stop(List<Routine> list, Component owner)
    {
        for (int i = 0; i < list.Count; i++)
            if (list[i].Owner == owner)
                list[i].Stop();
    }
}

/// <summary>A call that is due later.</summary>
public sealed class DelayedCall
{
    float left;
    readonly long since = Clock.Frame;

    internal DelayedCall(Component owner, float seconds, Action call)
    {
        Owner = owner;
        Call = call;
        left = seconds;
    }

    internal Component Owner { get; }
    internal Action Call { get; }

    /// <summary>Made, cancelled, or its component is gone.</summary>
    public bool Over
    {
        get => field || Owner.Gone;
        private set;
    }

    public void Cancel() => Over = true;

    internal void Tick()
    {
        if (Over || since == Clock.Frame || (left -= Clock.Delta) > Routines.Rounding)
            return;
        Over = true;
        try
        {
            Call();
        }
        catch (Exception e)
        {
            Log.Fault(e, Owner);
        }
    }
}
