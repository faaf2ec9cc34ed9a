using System.Globalization;

namespace Engine.Animation;

/// <summary>A point of a curve, and how steeply the curve arrives at it and leaves it (value a second).</summary>
public readonly record struct Key(float Time, float Value, float In = 0, float Out = 0);

/// <summary>A value over time: smooth between its keys, and its first and last value outside them.</summary>
public sealed class Curve
{
    readonly List<Key> keys = [];

    public Curve(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
            Add(key);
    }

    public IReadOnlyList<Key> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float Length => keys.Count == 0 ? 0 : keys[^1].Time;

    public float At(float time)
    {
        if (keys.Count == 0)
            return 0;
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int i = 1;
        while (keys[i].Time <= time)
            i++;
        Key a = keys[i - 1];
        Key b = keys[i];
        if (float.IsInfinity(a.Out) || float.IsInfinity(b.In))
            return a.Value; // an endless slope is a step
        float span = b.Time - a.Time;
        float share = (time - a.Time) / span;
        float t2 = share * share;
        float t3 = t2 * share;
        return (2 * t3 - 3 * t2 + 1) * a.Value
            + (t3 - 2 * t2 + share) * span * a.Out
            + (3 * t2 - 2 * t3) * b.Value
            + (t3 - t2) * span * b.In;
    }

    /// <summary>Puts a key in its place in time and returns its number.</summary>
    public int Add(Key key)
    {
        int i = keys.Count;
        while (i > 0 && keys[i - 1].Time > key.Time)
            i--;
        keys.Insert(i, key);
        return i;
    }

    /// <summary>Replaces a key. It may pass its neighbours: returns its new number.</summary>
    public int Move(int number, Key key)
    {
        keys.RemoveAt(number);
        return Add(key);
    }

    public Curve Copy() => new([.. keys]);

    /// <summary>
    /// "0:1,0.2:3,0.5:0": time and value of each key; the curve rounds its corners and never swings past a key.
    /// With slopes: "0:1:0:-2" is time, value, arriving and leaving slope.
    /// </summary>
    public static Curve Parse(string text)
    {
        var parts = text.Split([',', ' '], StringSplitOptions.RemoveEmptyEntries);
        var read = new List<float[]>();
        foreach (var part in parts)
        {
            var numbers = part.Split(':');
            if (numbers.Length is not (2 or 4))
                throw Wrong(part);
            read.Add([
                .. numbers.Select(number =>
                    float.TryParse(number, NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
                        ? value
                        : throw Wrong(part)
                ),
            ]);
        }
        read = [.. read.OrderBy(static key => key[0])];
        var curve = new Curve();
        for (int i = 0; i < read.Count; i++)
        {
            var key = read[i];
            float slope = key.Length == 4 ? 0 : Slope(read, i);
            curve.Add(key.Length == 4 ? new(key[0], key[1], key[2], key[3]) : new(key[0], key[1], slope, slope));
        }
        return curve;
        static FormatException Wrong(string part) =>
            new($"\"{part}\" is no key of a curve; write time:value or time:value:in:out.");
    }

    public override string ToString() =>
        string.Join(
            ',',
            keys.Select(key =>
                string.Create(CultureInfo.InvariantCulture, $"{key.Time}:{key.Value}:{key.In}:{key.Out}")
            )
        );

    static float Slope(List<float[]> keys, int i)
    {
        float before = i > 0 ? Between(i - 1) : Between(i);
        float after = i < keys.Count - 1 ? Between(i) : before;
        if (i == 0)
            before = after;
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
        float Between(int n) =>
            n + 1 >= keys.Count || keys[n + 1][0] == keys[n][0]
                ? 0
                : (keys[n + 1][1] - keys[n][1]) / (keys[n + 1][0] - keys[n][0]);
    }
}
