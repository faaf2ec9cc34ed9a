using System.Numerics;
using Engine.Assets;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>
/// A short motion of a node and its children, written as text under content/clips. Places, turns and sizes are counted
/// from the rest pose, and children that a body lacks are passed over: so one clip serves many bodies.
/// </summary>
public sealed class Clip
{
    static Clip() => Resources.Source<Clip>(Find, Paths);

    internal readonly List<Track> Tracks = [];
    internal readonly List<ClipEvent> Events = [];

    public string Name { get; internal init; } = "";

    /// <summary>In seconds, at speed 1.</summary>
    public float Length { get; internal init; }
    public bool Loops { get; internal init; }

    public override string ToString() => Name;

    // The clip "Run" of the set "bodies/biped" is found as "bodies/biped/Run"; a set's own path finds the clip with its file's name.
    static Clip? Find(string path)
    {
        int cut = path.LastIndexOf('/');
        var name = path[(cut + 1)..];
        if (cut > 0 && Resources.TryLoad<ClipSet>(path[..cut], out var set) && set[name] is { } found)
            return found;
        return Resources.TryLoad<ClipSet>(path, out set) ? set[name] : null;
    }

    static IEnumerable<string> Paths()
    {
        foreach (var path in Resources.Paths<ClipSet>())
        {
            if (!Resources.TryLoad<ClipSet>(path, out var set))
                continue;
            foreach (var clip in set.Clips)
            {
                yield return $"{path}/{clip.Name}";
                if (path.EndsWith("/" + clip.Name, StringComparison.OrdinalIgnoreCase))
                    yield return path;
            }
        }
    }
}

/// <summary>A call of a component's method at a time.</summary>
readonly record struct ClipEvent(float Time, string Method, int Argument);

/// <summary>
/// What a track changes. The first four act on the rest pose, the others set what a child draws or holds.
/// Stretch is a size upward that keeps the volume, as clay does.
/// </summary>
enum Property
{
    Move,
    Turn,
    Size,
    Stretch,
    Grow,
    Alpha,
    Colour,
    Number,
    Active,
    Stepped,
}

/// <summary>
/// ease: how the value is reached from the key before. word: for what has no steps between, such as pictures.
/// </summary>
readonly record struct Keyframe(float Time, Vector4 Value, Ease Ease, string Word = "");

/// <summary>One property of one child over time.</summary>
sealed class Track
{
    public required string Child;
    public required Property Property;

    /// <summary>"Component.Member" for Number and Stepped.</summary>
    public string Member = "";
    public required Keyframe[] Frames;

    /// <summary>Seconds that it comes after the rest of the clip.</summary>
    public float Lag;

    /// <summary>Instead of frames: a swing around the rest value.</summary>
    public Vector4 Swing;
    public float Swings;
    public float Shift;
    public bool Fades;

    public Vector4 At(float time, Clip clip)
    {
        time = Own(time, clip);
        if (Swings != 0)
        {
            float done = time / clip.Length;
            float size = MathF.Sin((done * Swings + Shift) * MathF.Tau);
            return Middle + Swing * (Fades ? size * (1 - done) * (1 - done) : size);
        }
        int i = After(time);
        if (i == 0)
            return Frames[0].Value;
        ref readonly var a = ref Frames[i - 1];
        if (i == Frames.Length)
            return a.Value;
        ref readonly var b = ref Frames[i];
        return a.Value + (b.Value - a.Value) * b.Ease.At((time - a.Time) / (b.Time - a.Time));
    }

    public string WordAt(float time, Clip clip) => Frames[Math.Max(0, After(Own(time, clip)) - 1)].Word;

    /// <summary>What leaves the rest pose as it is.</summary>
    public Vector4 Middle => Property is Property.Size or Property.Stretch or Property.Alpha ? Vector4.One : default;

    float Own(float time, Clip clip)
    {
        if (Lag == 0)
            return time;
        time -= Lag;
        return time >= 0 ? time
            : clip.Loops ? time + clip.Length * MathF.Ceiling(-time / clip.Length)
            : 0;
    }

    int After(float time)
    {
        int i = 0;
        while (i < Frames.Length && Frames[i].Time <= time)
            i++;
        return i;
    }
}
