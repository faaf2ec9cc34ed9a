using System.Globalization;
using System.Numerics;
using Engine.Assets;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Animation;

/// <summary>Makes clips of text; content/clips/README.md describes how they are written.</summary>
static class ClipReader
{
    public static ClipSet Read(List<Entry> entries)
    {
        var set = new ClipSet();
        foreach (var e in entries)
            switch (e.Name)
            {
                case "use":
                    TakeOver(set, e);
                    break;
                case "clip":
                    set.Add(ReadClip(e, set));
                    break;
                case "state":
                    set.States.Add(ReadState(e, set));
                    break;
                default:
                    throw e.Wrong($"\"{e.Name}\" is nothing a clip file knows; it takes: use, clip, state.");
            }
        return set;
    }

    /// <summary>All clips of another file; those that follow here may replace some.</summary>
    static void TakeOver(ClipSet set, Entry e)
    {
        if (e.Words.Count != 2)
            throw e.Wrong("Write use and the path of another clip file.");
        var other = Load<ClipSet>(e, e.Words[1]);
        foreach (var clip in other.Clips)
            set.Add(clip);
        set.States.AddRange(other.States);
        e.Finish(2);
    }

    static Clip ReadClip(Entry e, ClipSet set)
    {
        if (e.Words.Count < 2)
            throw e.Wrong("A clip needs a name.");
        var source = e.Text("use") is { } path ? set[path] ?? Load<Clip>(e, path) : null;
        float length = e.Number("length", source?.Length ?? 0),
            strength = e.Number("strength", 1);
        if (length <= 0)
            throw e.Wrong("A clip needs length=... in seconds.");
        var clip = new Clip
        {
            Name = e.Words[1],
            Length = length,
            Loops = e.Is("loop") || (source?.Loops ?? false) && !e.Is("once"),
        };
        var ease = EaseOf(e, Ease.SineInOut);
        foreach (var child in e.Children)
            if (child.Name == "event")
                clip.Events.Add(ReadEvent(child, clip));
            else
                ReadChild(child, clip, ease);
        e.Finish(2);
        if (source != null)
            TakeOver(clip, source, length / source.Length, strength);
        return clip;
    }

    /// <summary>The tracks of another clip, faster or stronger; those that the clip has itself stand.</summary>
    static void TakeOver(Clip clip, Clip source, float longer, float strength)
    {
        int own = clip.Tracks.Count;
        foreach (var t in source.Tracks)
        {
            if (clip.Tracks.Take(own).Any(o => o.Child == t.Child && o.Property == t.Property && o.Member == t.Member))
                continue;
            bool scaled = t.Property <= Property.Grow;
            clip.Tracks.Add(
                new()
                {
                    Child = t.Child,
                    Property = t.Property,
                    Member = t.Member,
                    Lag = t.Lag * longer,
                    Swing = t.Swing * strength,
                    Swings = t.Swings,
                    Shift = t.Shift,
                    Fades = t.Fades,
                    Frames =
                    [
                        .. t.Frames.Select(f =>
                            f with
                            {
                                Time = f.Time * longer,
                                Value = scaled ? t.Middle + (f.Value - t.Middle) * strength : f.Value,
                            }
                        ),
                    ],
                }
            );
        }
        if (clip.Events.Count == 0)
            clip.Events.AddRange(source.Events.Select(clipEvent => clipEvent with { Time = clipEvent.Time * longer }));
    }

    static ClipEvent ReadEvent(Entry e, Clip clip)
    {
        var clipEvent = new ClipEvent(e.Number("at"), e.Needed("call"), e.Whole("with"));
        if (clipEvent.Time < 0 || clipEvent.Time > clip.Length)
            throw e.Wrong($"at={clipEvent.Time} lies outside the clip's {clip.Length} seconds.");
        e.Finish();
        return clipEvent;
    }

    /// <summary>
    /// "Arm*" stands for ArmR and ArmL: the left one does the same as in a mirror, and later by lag=...
    /// </summary>
    static void ReadChild(Entry e, Clip clip, Ease ease)
    {
        ease = EaseOf(e, ease);
        float lag = e.Number("lag");
        bool pair = e.Name.Contains('*');
        foreach (var line in e.Children)
        {
            clip.Tracks.Add(ReadTrack(line, e.Name.Replace('*', 'R'), clip, ease, pair ? 0 : lag, false));
            if (pair)
                clip.Tracks.Add(ReadTrack(line, e.Name.Replace('*', 'L'), clip, ease, lag, true));
            line.Finish();
        }
        e.Finish();
    }

    static Track ReadTrack(Entry e, string child, Clip clip, Ease ease, float lag, bool mirrored)
    {
        var (property, member) = PropertyOf(e);
        ease = EaseOf(e, ease);
        if (e.Has("swing"))
        {
            var rest = new Track
            {
                Child = child,
                Property = property,
                Frames = [],
            }.Middle;
            return new()
            {
                Child = child,
                Property = property,
                Member = member,
                Frames = [],
                Lag = lag,
                Swing = Shape(e, e.Name, mirrored, e.Needed("swing")) - rest,
                Swings = e.Number("times", 1),
                Shift = e.Number("shift"),
                Fades = e.Is("fades"),
            };
        }
        return new()
        {
            Child = child,
            Property = property,
            Member = member,
            Frames = ReadFrames(e, property, clip, ease, mirrored),
            Lag = lag,
        };
    }

    static (Property Property, string Member) PropertyOf(Entry e) =>
        e.Name switch
        {
            "move" or "lift" => (Property.Move, ""),
            "turn" => (Property.Turn, ""),
            "size" => (Property.Size, ""),
            "stretch" => (Property.Stretch, ""),
            "grow" => (Property.Grow, ""),
            "alpha" => (Property.Alpha, ""),
            "colour" => (Property.Colour, ""),
            "active" => (Property.Active, ""),
            var name when name.Contains('.') => (
                e.Values.Where(v => IsTime(v.Key)).All(v => TryValue(v.Value.Split(':')[0], out _))
                    ? Property.Number
                    : Property.Stepped,
                name
            ),
            var name => throw e.Wrong(
                $"\"{name}\" is nothing that moves; write move, lift, turn, size, stretch, grow, alpha, colour, active or Component.Member."
            ),
        };

    static Keyframe[] ReadFrames(Entry e, Property property, Clip clip, Ease ease, bool mirrored)
    {
        var frames = new List<Keyframe>();
        foreach (var key in e.Values.Keys.Where(IsTime).ToList())
        {
            float time = float.Parse(key, CultureInfo.InvariantCulture);
            if (time > clip.Length + 1e-4f)
                throw e.Wrong($"{key}= lies after the clip's end at {clip.Length}.");
            var parts = e.Text(key)!.Split(':');
            var own = ease;
            if (parts.Length > 1 && !Ease.TryParse(parts[^1], out own))
                throw e.Wrong($"There is no ease \"{parts[^1]}\".");
            frames.Add(
                property is Property.Active or Property.Stepped
                    ? new(time, default, own, e.Text(key)!)
                    : new(time, Shape(e, e.Name, mirrored, parts[0]), own)
            );
        }
        if (frames.Count == 0)
            throw e.Wrong($"\"{e.Name}\" needs values, such as 0=1 0.2=1.5, or swing=...");
        frames.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        // a loop finds its way back to its first key
        if (clip.Loops && frames[^1].Time < clip.Length - 1e-4f)
            frames.Add(frames[0] with { Time = clip.Length, Ease = ease });
        return [.. frames];
    }

    static Vector4 Shape(Entry e, string name, bool mirrored, string text)
    {
        if (name == "colour")
            return Colour.TryParse(text, out var c)
                ? new(c.R, c.G, c.B, c.A)
                : throw e.Wrong($"{text} is no colour; write #rrggbb or #rrggbbaa.");
        if (!TryValue(text, out var v))
            throw e.Wrong($"\"{text}\" is no value for {name}: write one number, or up to four with commas.");
        bool one = !text.Contains(',');
        return name switch
        {
            "lift" => new(0, v.X, 0, 0),
            "size" => one ? new(v.X) : v,
            "turn" when one => new(0, 0, mirrored ? -v.X : v.X, 0), // about the line of sight
            "turn" when mirrored => new(v.X, -v.Y, -v.Z, 0),
            "move" when mirrored => new(-v.X, v.Y, v.Z, 0),
            _ => v,
        };
    }

    static bool TryValue(string text, out Vector4 value)
    {
        value = default;
        var parts = text.Split(',');
        if (parts.Length > 4)
            return false;
        for (int i = 0; i < parts.Length; i++)
        {
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out float n))
                return false;
            value[i] = n;
        }
        return true;
    }

    static bool IsTime(string key) =>
        float.TryParse(key, NumberStyles.Float, CultureInfo.InvariantCulture, out float t) && t >= 0;

    static Ease EaseOf(Entry e, Ease otherwise) =>
        e.Text("ease") is not { } name ? otherwise
        : Ease.TryParse(name, out var ease) ? ease
        : throw e.Wrong($"There is no ease \"{name}\".");

    static State ReadState(Entry e, ClipSet set)
    {
        if (e.Words.Count < 2)
            throw e.Wrong("A state needs a name.");
        var state = new State(
            e.Words[1],
            e.Text("clip", e.Words[1]),
            e.Number("speed", 1),
            e.Number("fade"),
            e.Text("then", ""),
            e.Text("when", ""),
            e.Number("above", float.MinValue),
            e.Number("below", float.MaxValue)
        );
        if (set[state.Clip] == null)
            throw e.Wrong($"There is no clip \"{state.Clip}\" above this state.");
        e.Finish(2);
        return state;
    }

    static T Load<T>(Entry e, string path)
        where T : class
    {
        try
        {
            return (T)Resources.Need(typeof(T), path);
        }
        catch (FileNotFoundException)
        {
            throw e.Wrong($"There is no clip file or clip \"{path}\".");
        }
    }
}
