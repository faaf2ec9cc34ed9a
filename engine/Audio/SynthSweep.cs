using System.Globalization;
using Engine.Assets;

namespace Engine.Audio;

/// <summary>
/// A value that changes while a sound lasts: "440", "a4", "440&gt;220", or "440&gt;220@.1&gt;200" with the share of the
/// length at which a point is reached. Points without one are spread evenly.
/// </summary>
sealed class SynthSweep
{
    public static readonly SynthSweep Steady = new([1], [0], true);

    readonly float[] values;
    readonly float[] shares;
    readonly bool even;

    /// <summary>
    /// even: straight lines between the points; otherwise equal ratios in equal times, as ears hear pitch.
    /// </summary>
    SynthSweep(float[] values, float[] shares, bool even)
    {
        this.values = values;
        this.shares = shares;
        this.even = even;
    }

    public static SynthSweep? Read(Entry entry, string key, bool even = false)
    {
        if (entry.Text(key) is not { } text)
            return null;
        var parts = text.Split('>');
        var values = new float[parts.Length];
        var shares = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
        {
            var pair = parts[i].Split('@');
            shares[i] = i / Math.Max(1f, parts.Length - 1);
            if (
                !Number(pair[0], out values[i])
                || pair.Length > 2
                || pair.Length == 2 && !Number(pair[1], out shares[i])
            )
                throw entry.Wrong($"{key}={text}: write values such as 440>220 or 440>220@.1>200.");
            if (!even && values[i] <= 0)
                throw entry.Wrong($"{key}={text}: every value must be above 0.");
            if (i > 0 && shares[i] < shares[i - 1])
                throw entry.Wrong($"{key}={text}: the shares after @ must grow.");
        }
        return new(values, shares, even);
    }

    public float At(float share)
    {
        int i = 1;
        while (i < values.Length && shares[i] <= share)
            i++;
        if (i >= values.Length)
            return values[^1];
        float along = Math.Clamp((share - shares[i - 1]) / (shares[i] - shares[i - 1]), 0, 1);
        return even
            ? values[i - 1] + (values[i] - values[i - 1]) * along
            : values[i - 1] * MathF.Pow(values[i] / values[i - 1], along);
    }

    static bool Number(string text, out float n)
    {
        if (!Notes.TryParse(text, out int key))
            return float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out n);
        n = Notes.Hertz(key);
        return true;
    }
}
