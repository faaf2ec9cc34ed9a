using Engine.Assets;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// Shows states by name, as a clip file lists them: the first one whenever it is switched on, others when told, or by
/// flags and numbers.
/// </summary>
public sealed class StatePlayer : Player
{
    /// <summary>Path of the clip file.</summary>
    public string Set = "";

    /// <summary>Of all states.</summary>
    public float Speed = 1;

    ClipSet? set;
    State? state;
    readonly Dictionary<string, Clip> replaced = [];
    readonly Dictionary<string, float> values = [];

    public string State => state?.Name ?? "";

    /// <summary>How far the state is, 0 to 1.</summary>
    public float Share => Clip == null ? 0 : Time / Clip.Length;
    protected override float ClipSpeed => Speed * (state?.Speed ?? 1);

    public ClipSet Clips
    {
        get => set ??= Resources.Load<ClipSet>(Set) ?? new();
        set => set = value;
    }

    public bool Has(string name) => Clips.StateOf(name) != null;

    /// <summary>From a point between 0 and 1, shown at once. False if there is no such state.</summary>
    public bool Play(string name, float from = 0, float fade = 0)
    {
        if (Clips.StateOf(name) is not { } next)
        {
            Log.Once($"{this} has no state \"{name}\".");
            return false;
        }
        Enter(next, from, fade);
        return true;
    }

    /// <summary>The clip behind a name: the one put in its place, if any.</summary>
    public Clip? ClipOf(string clip) => replaced.GetValueOrDefault(clip) ?? Clips[clip];

    /// <summary>In seconds at speed 1, also before it plays; 0 if there is no such clip.</summary>
    public float LengthOf(string clip) => ClipOf(clip)?.Length ?? 0;

    /// <summary>
    /// Puts another clip in the place of a named one, or the own one back. It shows from the next time its state
    /// begins.
    /// </summary>
    public void Replace(string clip, Clip? by)
    {
        if (by == null)
            replaced.Remove(clip);
        else
            replaced[clip] = by;
    }

    public void SetFlag(string name, bool on) => SetNumber(name, on ? 1 : 0);

    public void SetNumber(string name, float value)
    {
        if (values.TryGetValue(name, out float old) && old == value)
            return;
        values[name] = value;
        if (Running && Wanted(name) is { } next && next != state)
            Enter(next, 0, next.Fade);
    }

    public float Number(string name) => values.GetValueOrDefault(name);

    protected internal override void Enabled()
    {
        base.Enabled();
        if ((Wanted(null) ?? First()) is { } start)
            Enter(start, 0, 0);
    }

    protected internal override void Disabled()
    {
        state = null;
        base.Disabled();
    }

    protected override void RanOut()
    {
        if (state?.Then is { Length: > 0 } next)
            Play(next);
    }

    void Enter(State next, float from, float fade)
    {
        if (!Running || ClipOf(next.Clip) is not { } clip)
            return;
        state = next;
        Show(clip, from * clip.Length, fade);
    }

    State? First() =>
        Clips.States.Count > 0 ? Clips.States[0]
        : Clips.Clips.FirstOrDefault() is { } clip ? Clips.StateOf(clip.Name)
        : null;

    /// <summary>The first state whose condition holds, among those that a value decides.</summary>
    State? Wanted(string? value)
    {
        foreach (var state in Clips.States)
            if (
                state.When != ""
                && (value == null ? values.ContainsKey(state.When.TrimStart('!')) : state.When.TrimStart('!') == value)
                && Holds(state)
            )
                return state;
        return null;
    }

    bool Holds(State state)
    {
        float value = Number(state.When.TrimStart('!'));
        if (state.When[0] == '!')
            return value == 0;
        return state.Above == float.MinValue && state.Below == float.MaxValue
            ? value != 0
            : value > state.Above && value < state.Below;
    }
}
