/*
 * Turns the entries of a clip file into a ClipSet, from top to bottom, so that later entries can
 * build on clips that stand above them. Read hands each entry to TakeOver, ReadClip or ReadState.
 * ReadClip goes through its children with ReadChild and ReadTrack, which get their keyframes from
 * ReadFrames and their numbers from Shape. An ease passes down the same path, and the innermost
 * one given wins. Mistakes found in the text are thrown as exceptions made by Entry.Wrong, and
 * Finish is called on an entry once its options have been read.
 */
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
        foreach (var entry in entries)
            switch (entry.Name)
            {
                case "use":
                    TakeOver(set, entry);
                    break;
                case "clip":
                    set.Add(ReadClip(entry, set));
                    break;
                case "state":
                    set.States.Add(ReadState(entry, set));
                    break;
                default:
                    throw entry.Wrong($"\"{entry.Name}\" is nothing a clip file knows; it takes: use, clip, state.");
            }
        return set;
    }

    /// <summary>All clips of another file; those that follow here may replace some.</summary>
    static void TakeOver(ClipSet set, Entry entry)
    {
        if (entry.Words.Count != 2)
            throw entry.Wrong("Write use and the path of another clip file.");
        var other = Load<ClipSet>(entry, entry.Words[1]);
        // The clips go in at the place of the use line, so a state below it can already name them.
        foreach (var clip in other.Clips)
            set.Add(clip);
        set.States.AddRange(other.States);
        entry.Finish(2);
    }

    static Clip ReadClip(Entry entry, ClipSet set)
    {
        if (entry.Words.Count < 2)
            throw entry.Wrong("A clip needs a name.");
        // A name in this set goes before a path among the resources, so a clip can vary one that
        // stands above it in its own file.
        var source = entry.Text("use") is { } path ? set[path] ?? Load<Clip>(entry, path) : null;
        // Without a source the length falls back to 0, which is refused below; so only a clip that
        // uses another may leave it out.
        float length = entry.Number("length", source?.Length ?? 0);
        float strength = entry.Number("strength", 1);
        if (length <= 0)
            throw entry.Wrong("A clip needs length=... in seconds.");
        // "loop" turns looping on whatever the source does, "once" stops a looping source, and
        // with neither the source decides.
        var clip = new Clip
        {
            Name = entry.Words[1],
            Length = length,
            Loops = entry.Is("loop") || (source?.Loops ?? false) && !entry.Is("once"),
        };
        // Holds for the whole clip unless a child, a line or a single key names its own.
        var ease = EaseOf(entry, Ease.SineInOut);
        foreach (var child in entry.Children)
            if (child.Name == "event")
                clip.Events.Add(ReadEvent(child, clip));
            else
                ReadChild(child, clip, ease);
        entry.Finish(2);
        // Must come after the children are read, since the clip's own tracks decide which of the
        // source's are passed over. A length of 2 over a source of 1 second gives a factor of 2,
        // so a key at .3 lands at .6.
        if (source != null)
            TakeOver(clip, source, length / source.Length, strength);
        return clip;
    }

    /// <summary>The tracks of another clip, faster or stronger; those that the clip has itself stand.</summary>
    static void TakeOver(Clip clip, Clip source, float longer, float strength)
    {
        // Counted before the loop adds anything: only the clip's own tracks may displace one of
        // the source, not tracks just copied from it.
        int own = clip.Tracks.Count;
        foreach (var track in source.Tracks)
        {
            if (
                clip
                    .Tracks.Take(own)
                    .Any(other =>
                        other.Child == track.Child && other.Property == track.Property && other.Member == track.Member
                    )
            )
                continue;
            // Relies on the order of Property: Move to Grow are scaled by their distance from the
            // value that changes nothing. At strength 2 a size of 1.5 becomes 1 + .5 * 2 = 2, and
            // a move of .5 becomes 1. Keys for opacity, colours, members and words are copied as
            // they are.
            bool scaled = track.Property <= Property.Grow;
            clip.Tracks.Add(
                new()
                {
                    Child = track.Child,
                    Property = track.Property,
                    Member = track.Member,
                    Lag = track.Lag * longer,
                    Swing = track.Swing * strength,
                    Swings = track.Swings,
                    Shift = track.Shift,
                    Fades = track.Fades,
                    Frames =
                    [
                        .. track.Frames.Select(keyframe =>
                            keyframe with
                            {
                                Time = keyframe.Time * longer,
                                Value = scaled
                                    ? track.Middle + (keyframe.Value - track.Middle) * strength
                                    : keyframe.Value,
                            }
                        ),
                    ],
                }
            );
        }
        // One event of its own is enough for the clip to get none of the source's.
        if (clip.Events.Count == 0)
            clip.Events.AddRange(source.Events.Select(clipEvent => clipEvent with { Time = clipEvent.Time * longer }));
    }

    static ClipEvent ReadEvent(Entry entry, Clip clip)
    {
        var clipEvent = new ClipEvent(entry.Number("at"), entry.Needed("call"), entry.Whole("with"));
        // Both ends are allowed, so a call may come right at the start or with the last moment.
        if (clipEvent.Time < 0 || clipEvent.Time > clip.Length)
            throw entry.Wrong($"at={clipEvent.Time} lies outside the clip's {clip.Length} seconds.");
        entry.Finish();
        return clipEvent;
    }

    /// <summary>
    /// "Arm*" stands for ArmR and ArmL: the left one does the same as in a mirror, and later by lag=...
    /// </summary>
    static void ReadChild(Entry entry, Clip clip, Ease ease)
    {
        ease = EaseOf(entry, ease);
        float lag = entry.Number("lag");
        bool pair = entry.Name.Contains('*');
        foreach (var line in entry.Children)
        {
            // Of a pair, the right one keeps the clip's time and only the left one lags; a child
            // without a star gets the lag itself.
            clip.Tracks.Add(ReadTrack(line, entry.Name.Replace('*', 'R'), clip, ease, pair ? 0 : lag, false));
            if (pair)
                clip.Tracks.Add(ReadTrack(line, entry.Name.Replace('*', 'L'), clip, ease, lag, true));
            // Waits until both sides have read the line, as the left one needs the same options
            // again.
            line.Finish();
        }
        entry.Finish();
    }

    static Track ReadTrack(Entry entry, string child, Clip clip, Ease ease, float lag, bool mirrored)
    {
        var (property, member) = PropertyOf(entry);
        ease = EaseOf(entry, ease);
        if (entry.Has("swing"))
        {
            // A track made only to ask for its Middle, the value that a swing goes around. With
            // size and swing=1.2 the stored swing is .2, so the size goes between .8 and 1.2; for
            // a turn the middle is 0 and the swing stays as written.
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
                Swing = Shape(entry, entry.Name, mirrored, entry.Needed("swing")) - rest,
                Swings = entry.Number("times", 1),
                Shift = entry.Number("shift"),
                Fades = entry.Is("fades"),
            };
        }
        return new()
        {
            Child = child,
            Property = property,
            Member = member,
            Frames = ReadFrames(entry, property, clip, ease, mirrored),
            Lag = lag,
        };
    }

    /// <summary>
    /// For Component.Member the values decide: if the part before the colon is numeric in each key,
    /// the track is a Number with steps between, and a single word among them makes it Stepped.
    /// Without keys, as with swing=..., it counts as Number.
    /// </summary>
    static (Property Property, string Member) PropertyOf(Entry entry) =>
        entry.Name switch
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
                entry.Values.Where(v => IsTime(v.Key)).All(v => TryValue(v.Value.Split(':')[0], out _))
                    ? Property.Number
                    : Property.Stepped,
                name
            ),
            var name => throw entry.Wrong(
                $"\"{name}\" is nothing that moves; write move, lift, turn, size, stretch, grow, alpha, colour, active or Component.Member."
            ),
        };

    /// <summary>
    /// Collects the keys whose names are times, sorts them and, in a loop, closes the circle. Key
    /// times are seconds from the clip's start and must lie within its length.
    /// </summary>
    static Keyframe[] ReadFrames(Entry entry, Property property, Clip clip, Ease ease, bool mirrored)
    {
        var frames = new List<Keyframe>();
        foreach (var key in entry.Values.Keys.Where(IsTime).ToList())
        {
            float time = float.Parse(key, CultureInfo.InvariantCulture);
            // The small margin lets a key at the very end pass in spite of rounding.
            if (time > clip.Length + 1e-4f)
                throw entry.Wrong($"{key}= lies after the clip's end at {clip.Length}.");
            // "1.5:" and the name of an ease give the value and how it is reached; without a colon
            // the line's ease holds.
            var parts = entry.Text(key)!.Split(':');
            var own = ease;
            if (parts.Length > 1 && !Ease.TryParse(parts[^1], out own))
                throw entry.Wrong($"There is no ease \"{parts[^1]}\".");
            // A track of words keeps the key's text as its word and leaves the numbers at zero.
            frames.Add(
                property is Property.Active or Property.Stepped
                    ? new(time, default, own, entry.Text(key)!)
                    : new(time, Shape(entry, entry.Name, mirrored, parts[0]), own)
            );
        }
        if (frames.Count == 0)
            throw entry.Wrong($"\"{entry.Name}\" needs values, such as 0=1 0.2=1.5, or swing=...");
        // The order in the text does not matter, but Track stops its search at the first key later
        // than the time, and the closing of a loop below takes the first and last key from this
        // order.
        frames.Sort(static (a, b) => a.Time.CompareTo(b.Time));
        // a loop finds its way back to its first key
        if (clip.Loops && frames[^1].Time < clip.Length - 1e-4f)
            frames.Add(frames[0] with { Time = clip.Length, Ease = ease });
        return [.. frames];
    }

    /// <summary>
    /// Makes the four numbers of a value, by the line's name rather than its property, as "lift"
    /// and "move" share one. A mirrored move flips X and a mirrored turn flips Y and Z: 1,2,3
    /// becomes -1,2,3 as a move and 1,-2,-3 as a turn.
    /// </summary>
    static Vector4 Shape(Entry entry, string name, bool mirrored, string text)
    {
        if (name == "colour")
            return Colour.TryParse(text, out var colour)
                ? new(colour.R, colour.G, colour.B, colour.A)
                : throw entry.Wrong($"{text} is no colour; write #rrggbb or #rrggbbaa.");
        if (!TryValue(text, out var value))
            throw entry.Wrong($"\"{text}\" is no value for {name}: write one number, or up to four with commas.");
        // A single number means something of its own for two names: size=2 is 2 on each axis, and
        // turn=30 is a turn about Z, with -30 for the left one of a pair.
        bool one = !text.Contains(',');
        return name switch
        {
            "lift" => new(0, value.X, 0, 0),
            "size" => one ? new(value.X) : value,
            "turn" when one => new(0, 0, mirrored ? -value.X : value.X, 0), // about the line of sight
            "turn" when mirrored => new(value.X, -value.Y, -value.Z, 0),
            "move" when mirrored => new(-value.X, value.Y, value.Z, 0),
            _ => value,
        };
    }

    /// <summary>
    /// Numbers left out stay 0, so "1,2" gives (1, 2, 0, 0); more than four are refused. The fixed
    /// culture keeps the point as decimal sign, which leaves the comma free to part the numbers.
    /// </summary>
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

    /// <summary>
    /// Tells keys from options in the same line: "0.2" is a time, while "ease" and "-1" are not.
    /// </summary>
    static bool IsTime(string key) =>
        float.TryParse(key, NumberStyles.Float, CultureInfo.InvariantCulture, out float t) && t >= 0;

    /// <summary>
    /// A missing ease falls back to the one handed in, but a name that is not known is an error.
    /// </summary>
    static Ease EaseOf(Entry entry, Ease otherwise) =>
        entry.Text("ease") is not { } name ? otherwise
        : Ease.TryParse(name, out var ease) ? ease
        : throw entry.Wrong($"There is no ease \"{name}\".");

    static State ReadState(Entry entry, ClipSet set)
    {
        if (entry.Words.Count < 2)
            throw entry.Wrong("A state needs a name.");
        // The clip's name defaults to the state's own, and the two limits default to the ends of
        // the float range.
        var state = new State(
            entry.Words[1],
            entry.Text("clip", entry.Words[1]),
            entry.Number("speed", 1),
            entry.Number("fade"),
            entry.Text("then", ""),
            entry.Text("when", ""),
            entry.Number("above", float.MinValue),
            entry.Number("below", float.MaxValue)
        );
        // Looks only in this set and not among the resources, so the clip must have been read or
        // taken over by an earlier entry.
        if (set[state.Clip] == null)
            throw entry.Wrong($"There is no clip \"{state.Clip}\" above this state.");
        entry.Finish(2);
        return state;
    }

    /// <summary>
    /// Turns a missing file into an error of the entry that named it; other exceptions pass through
    /// unchanged.
    /// </summary>
    static T Load<T>(Entry entry, string path)
        where T : class
    {
        try
        {
            return (T)Resources.Need(typeof(T), path);
        }
        catch (FileNotFoundException)
        {
            throw entry.Wrong($"There is no clip file or clip \"{path}\".");
        }
    }
}
