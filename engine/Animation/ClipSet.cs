using Engine.Assets;

namespace Engine.Animation;

/// <summary>The clips of one file, and the states in which a state player shows them.</summary>
public sealed class ClipSet
{
    static ClipSet() => Resources.Reader("clips", ".clip", file => ClipReader.Read(Entry.Read(file)));

    readonly Dictionary<string, Clip> clips = [];
    internal readonly List<State> States = [];

    public IReadOnlyCollection<Clip> Clips => clips.Values;
    public Clip? this[string name] => clips.GetValueOrDefault(name);

    public static ClipSet Parse(string text) => ClipReader.Read(Entry.Parse(text));

    internal void Add(Clip clip) => clips[clip.Name] = clip;

    /// <summary>A set without states has one for each clip.</summary>
    internal State? StateOf(string name)
    {
        foreach (var state in States)
            if (state.Name == name)
                return state;
        return States.Count == 0 && clips.ContainsKey(name) ? new(name, name) : null;
    }
}

/// <summary>
/// A clip shown under a name of its own. when: the flag or number that brings the state about by itself, once it is
/// on ("IsOn"), off ("!IsOn"), or within the limits. then: the state that follows when the clip has run out.
/// </summary>
sealed record State(
    string Name,
    string Clip,
    float Speed = 1,
    float Fade = 0,
    string Then = "",
    string When = "",
    float Above = float.MinValue,
    float Below = float.MaxValue
);
