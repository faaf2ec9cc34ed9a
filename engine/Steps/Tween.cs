using Engine.Objects;

namespace Engine.Steps;

/// <summary>
/// Steps in time: values on their way, waits and calls, one after the other or at once. It starts by itself in the next
/// tween phase: node.MoveTo(there, .3f).Then(node.FadeTo(0, .2f)).Call(Done). A tween that is handed to Then, And or At
/// becomes part of the one that takes it, and is no longer a tween of its own.
/// </summary>
public sealed class Tween
{
    /// <summary>Frames never add up to a length exactly.</summary>
    const double Rounding = 1e-5;

    struct Step
    {
        public float Start;
        public float Length;
        public TweenedValue? Change;
        public bool Backward;
        public Action? Call;
        public bool Done;
    }

    readonly List<Step> steps = new(1);
    TweenedValue? latest;
    float latestStart;
    double time;
    int times = 1;
    bool thereAndBack;
    bool unscaled;
    bool begun;
    bool dead;
    bool listed;
    bool taken;
    bool interrupted;
    object? target;
    Action? moved;
    Action? ended;

    internal Tween() => List();

    internal Tween(TweenedValue change, float seconds)
        : this()
    {
        target = change.Target;
        Add(0, Math.Max(0, seconds), change, false, null);
        latest = change;
    }

    /// <summary>Seconds of one pass.</summary>
    public float Length { get; private set; }
    public int PassesDone { get; private set; }
    public bool Paused { get; private set; }
    public bool Ended { get; private set; }
    public bool Playing => !Paused && !Ended;

    // ---- what it does; steps may also come while it plays, and after its end

    /// <summary>After everything so far.</summary>
    public Tween Then(Tween next) => At(Length, next);

    /// <summary>Together with what came last.</summary>
    public Tween And(Tween other)
    {
        float start = latestStart;
        At(start, other);
        return this;
    }

    public Tween Wait(float seconds)
    {
        latestStart = Length;
        Length += seconds;
        Revive();
        return this;
    }

    public Tween Call(Action call) => At(Length, call);

    public Tween At(float start, Action call)
    {
        latestStart = start;
        Add(start, 0, null, false, call);
        Revive();
        return this;
    }

    /// <summary>Takes over all its passes; endless ones count as one.</summary>
    public Tween At(float start, Tween other)
    {
        if (other.taken || other == this)
            throw new InvalidOperationException("This tween is already part of another one.");
        other.taken = true;
        latestStart = start;
        for (int pass = 0; pass < Math.Max(1, other.times); pass++)
        {
            bool mirrored = other.thereAndBack && (pass & 1) == 1;
            float from = start + pass * other.Length;
            for (int i = 0; i < other.steps.Count; i++)
            {
                var step = other.steps[mirrored ? other.steps.Count - 1 - i : i];
                Add(
                    from + (mirrored ? other.Length - step.Start - step.Length : step.Start),
                    step.Length,
                    step.Change,
                    step.Backward != mirrored,
                    step.Call
                );
            }
        }
        float end = start + Math.Max(1, other.times) * other.Length;
        Length = Math.Max(Length, end);
        if (other.ended != null)
            Add(end, 0, null, false, other.ended);
        if (other.moved != null)
            foreach (var change in other.steps.Select(step => step.Change).OfType<TweenedValue>().Distinct())
                change.Moved += other.moved;
        latest = other.latest;
        Revive();
        return this;
    }

    // ---- how it does it

    /// <summary>Of the value named last; without it, Out.</summary>
    public Tween Ease(Ease ease)
    {
        if (latest != null)
            latest.Ease = ease;
        return this;
    }

    /// <summary>The value named last is put here at once, and starts from here.</summary>
    public Tween From<T>(T start)
        where T : struct
    {
        latest?.From(start);
        return this;
    }

    /// <summary>So many passes in all, or endless ones; there and back plays every second one backward.</summary>
    public Tween Repeat(int times = -1, bool thereAndBack = false)
    {
        this.times = times;
        this.thereAndBack = thereAndBack;
        return this;
    }

    public Tween ThereAndBack(int times = -1) => Repeat(times, true);

    /// <summary>Runs on through a pause.</summary>
    public Tween Unscaled(bool on = true)
    {
        unscaled = on;
        return this;
    }

    /// <summary>Belongs to a node or component, ends with it, and can be killed by it.</summary>
    public Tween For(object owner)
    {
        target = owner;
        return this;
    }

    /// <summary>After every step of the values.</summary>
    public Tween OnMoved(Action call)
    {
        moved += call;
        return this;
    }

    /// <summary>After the last pass; not when killed.</summary>
    public Tween OnEnded(Action call)
    {
        ended += call;
        return this;
    }

    // ---- control

    /// <summary>Nothing more runs, and values stay as they are.</summary>
    public void Kill()
    {
        dead = Ended = interrupted = true;
    }

    public void Pause()
    {
        Paused = interrupted = true;
    }

    public void Resume() => Paused = false;

    /// <summary>
    /// What is left happens now: values reach their ends and calls run in order. Endless ones end with this pass.
    /// </summary>
    public void Finish()
    {
        if (Ended)
            return;
        if (times < 0)
            times = PassesDone + 1;
        Paused = false;
        do
        {
            interrupted = false;
            Advance(Length - time);
        } while (!Ended && !interrupted);
        interrupted = true;
    }

    /// <summary>Values go back to their starts, and all plays anew; also after its end.</summary>
    public void Restart()
    {
        if (dead)
            return;
        NextPass(false);
        time = PassesDone = 0;
        begun = Paused = Ended = false;
        interrupted = true;
        List();
    }

    // ---- playing

    void List()
    {
        if (!listed)
        {
            listed = true;
            Tweens.Playing.Add(this);
        }
    }

    /// <summary>Whether it leaves the list of those that play.</summary>
    internal bool Unlist() => !(listed = !Ended && !taken);

    internal void Tick()
    {
        float delta = unscaled ? Clock.UnscaledDelta : Clock.Delta;
        if (Ended || taken)
            return;
        if (IsGone(target))
        {
            Kill();
            return;
        }
        if (Paused || delta <= 0)
            return;
        interrupted = false;
        Advance(begun ? delta : 0); // the first frame runs what stands at 0
    }

    internal void FinishFor(object wanted)
    {
        if (!Ended && Matches(target, wanted))
            Finish();
    }

    internal void KillFor(object wanted)
    {
        if (Matches(target, wanted))
        {
            Kill();
            return;
        }
        foreach (var step in steps)
            if (step.Change is { } change && Matches(change.Target, wanted))
                change.Dropped = true;
    }

    void Advance(double delta)
    {
        begun = true;
        double to = time + delta;
        while (true)
        {
            bool over = to >= Length - Rounding;
            if (!Play(over ? Length : (float)to) || !Run(moved))
                return;
            time = Math.Min(to, Length);
            if (!over)
                return;
            PassesDone++;
            if (times > 0 && PassesDone >= times)
            {
                Ended = true;
                Run(ended);
                return;
            }
            to = Math.Max(0, to - Length);
            time = 0;
            NextPass(thereAndBack);
            if (Length <= Rounding)
                return; // one pass a frame if it has no length
        }
    }

    /// <summary>False if a call stopped it; time then stands at that call.</summary>
    bool Play(float to)
    {
        bool back = thereAndBack && (PassesDone & 1) == 1;
        for (int n = 0; n < steps.Count; n++)
        {
            int i = back ? steps.Count - 1 - n : n;
            var step = steps[i];
            float start = back ? Length - step.Start - step.Length : step.Start;
            if (step.Done || start > to + Rounding)
                continue;
            bool done = to >= start + step.Length - Rounding;
            if (done)
            {
                step.Done = true;
                steps[i] = step;
            }
            if (step.Call != null)
            {
                time = start;
                if (!Run(step.Call))
                    return false;
            }
            else if (!step.Change!.Dropped && !IsGone(step.Change.Target))
            {
                step.Change.Show(done ? 1 : (to - start) / step.Length, step.Backward != back);
                if (!Run(step.Change.Moved))
                {
                    time = to;
                    return false;
                }
            }
        }
        return true;
    }

    /// <summary>
    /// The steps wait again. Turning round leaves the values where they are; otherwise they go back to their starts,
    /// the last one first.
    /// </summary>
    void NextPass(bool turn)
    {
        for (int i = steps.Count - 1; i >= 0; i--)
        {
            var step = steps[i];
            step.Done = false;
            steps[i] = step;
            if (!turn && step.Change is { Begun: true, Dropped: false } change && !IsGone(change.Target))
                change.Show(0, step.Backward);
        }
    }

    bool Run(Action? call)
    {
        if (call == null)
            return true;
        try
        {
            call();
        }
        catch (Exception e)
        {
            Log.Fault(e, target ?? "a tween");
        }
        return !interrupted;
    }

    void Add(float start, float length, TweenedValue? change, bool backward, Action? call)
    {
        if (!float.IsFinite(start + length))
            Log.Warning($"{Tweens.WarningTag}: a step of {target ?? "a tween"} has no finite length, and never ends.");
        int i = steps.Count;
        while (i > 0 && steps[i - 1].Start > start)
            i--;
        steps.Insert(
            i,
            new()
            {
                Start = start,
                Length = length,
                Change = change,
                Backward = backward,
                Call = call,
            }
        );
        Length = Math.Max(Length, start + length);
    }

    void Revive()
    {
        if (!Ended || dead)
            return;
        Ended = false;
        PassesDone--;
        List();
    }

    static bool IsGone(object? owner) => owner is Node { Gone: true } or Component { Gone: true };

    static bool Matches(object? owner, object wanted) =>
        owner != null && (ReferenceEquals(owner, wanted) || owner is Component component && component.Node == wanted);
}
