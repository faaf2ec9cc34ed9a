/*
 * Steps through an iterator, one wait at a time. Continue runs it to its next wait and notes the
 * frame; Tick, called from Routines.Run, asks Over whether that wait has passed and then calls
 * Continue again. Waits for the end of the frame are continued by Routines.RunEndOfFrame instead.
 */
using Engine.Objects;

namespace Engine.Steps;

/// <summary>
/// Work that goes on over several frames. Ends by itself, when stopped, and when its component's node turns inactive or
/// is destroyed.
/// </summary>
public sealed class Routine
{
    readonly IEnumerator<Wait> steps;
    readonly Component owner;
    Wait wait;
    float left;
    long since;
    /// <summary>
    /// True during MoveNext. A Stop from inside then only sets ended, and Continue disposes the
    /// iterator afterwards.
    /// </summary>
    bool running;
    bool ended;

    internal Routine(Component owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
    }

    internal Component Owner => owner;
    internal bool AtEndOfFrame => wait.Kind == Wait.Kinds.EndOfFrame;

    internal bool WaitsFor(Routine other) => !ended && !running && wait.Kind == Wait.Kinds.Routine && wait.On == other;

    public bool Ended => ended || owner.Gone;

    public void Stop()
    {
        if (ended)
            return;
        ended = true;
        if (!running)
            Close();
    }

    /// <summary>Goes on if its wait is over. Does nothing in the frame in which the wait began.</summary>
    internal void Tick()
    {
        if (!ended && !running && since != Clock.Frame && Over())
            Continue();
    }

    /// <summary>
    /// Not a mere test: it takes the frame's length off left, so it may run only once a frame.
    /// </summary>
    bool Over()
    {
        switch (wait.Kind)
        {
            case Wait.Kinds.Seconds:
                return (left -= Clock.Delta) <= Routines.Rounding;
            case Wait.Kinds.RealSeconds:
                return (left -= Clock.UnscaledDelta) <= Routines.Rounding;
            case Wait.Kinds.Routine:
                // Finds routines that were stopped or lost their component; those that finish wake
                // their waiters at once.
                return ((Routine)wait.On!).Ended;
            case Wait.Kinds.EndOfFrame:
                return false;
            case Wait.Kinds.Condition:
                try
                {
                    return ((Func<bool>)wait.On!)();
                }
                catch (Exception e)
                {
                    Log.Fault(e, owner);
                    Stop();
                    return false;
                }
            default:
                return true;
        }
    }

    /// <summary>Runs to the next wait.</summary>
    internal void Continue()
    {
        if (owner.Gone || !owner.Node.ActiveInTree)
            Stop();
        if (ended)
            return;
        running = true;
        bool more = false;
        try
        {
            // A wait for a routine that has already ended costs no frame.
            do more = steps.MoveNext();
            while (more && !ended && steps.Current is { Kind: Wait.Kinds.Routine, On: Routine { Ended: true } });
        }
        catch (Exception e)
        {
            Log.Fault(e, owner);
            more = false;
        }
        running = false;
        if (more && !ended)
        {
            wait = steps.Current;
            left = wait.Length;
            since = Clock.Frame;
            return;
        }
        // Kept before ended is set: a fault or a normal end wakes the waiters now, a stop leaves
        // them to their next Tick.
        bool stopped = ended;
        ended = true;
        Close();
        if (!stopped)
            Routines.Continue(this);
    }

    void Close()
    {
        // Disposing runs the iterator's pending finally blocks, which may throw.
        try
        {
            steps.Dispose();
        }
        catch (Exception e)
        {
            Log.Fault(e, owner);
        }
    }
}
