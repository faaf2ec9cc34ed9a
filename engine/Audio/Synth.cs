/*
 * Turns a text recipe into the 16-bit takes that Sound plays. Read and IsAtHand both go through
 * Open, which parses the text and pairs the recipe with a BuiltFile whose content comes from Pack.
 * Pack has Render make each take: the layers add themselves into one buffer, which is then shaped
 * as a whole and brought to the loudness of its kind. Unpack cuts the bytes apart again and needs
 * the take count of the same recipe.
 */
using System.Runtime.InteropServices;
using Engine.Assets;
using Engine.Steps;

namespace Engine.Audio;

/// <summary>Makes effects from text. Each file is rendered once and kept until it changes.</summary>
public static class Synth
{
    /// <summary>
    /// Goes into the label of the BuiltFile. A change to the rendering or to the layout of Pack
    /// shows neither in an effect's text nor in its loudness, so it has to be marked here.
    /// </summary>
    const int Version = 5;

    /// <summary>The takes of one effect, and by how much its pitch may differ from play to play.</summary>
    internal static (short[][] Takes, float Vary) Read(string file)
    {
        var (sound, built) = Open(file);
        return (Unpack(built.ReadAll(), sound.Takes), sound.Vary);
    }

    /// <summary>True also for a broken one: whoever reads it is told what is wrong.</summary>
    internal static bool IsAtHand(string file)
    {
        try
        {
            return Open(file).Built.IsAtHand;
        }
        catch (Flaw)
        {
            return true;
        }
    }

    static (Recipe Sound, BuiltFile Built) Open(string file)
    {
        var text = File.ReadAllText(file);
        var sound = Parse(text, file);
        // Loudness is looked up in kinds.txt and can't be seen in the text, so it is put into the
        // label beside it.
        return (
            sound,
            new($"sound {Version} {sound.Loudness}", System.Text.Encoding.UTF8.GetBytes(text), () => Pack(sound))
        );
    }

    sealed record Recipe(
        List<SynthLayer> Layers,
        int Takes,
        float Vary,
        float Loudness,
        float Warmth,
        float Room,
        float Echo
    );

    static Recipe Parse(string text, string file)
    {
        if (Entry.Parse(text, file) is not [{ Name: "sound", Children.Count: > 0 } top])
            throw new Flaw(file, 1, "Write one line \"sound kind=...\" and its layers indented beneath.");
        var kind = top.Needed("kind");
        var recipe = new Recipe(
            [.. top.Children.Select(entry => new SynthLayer(entry))],
            Math.Clamp(top.Whole("takes", 3), 1, 8),
            top.Number("vary", .03f),
            Kinds.TryGetValue(kind, out float loudness)
                ? loudness
                : throw top.Wrong(
                    $"kind={kind}: write one of {string.Join(", ", Kinds.Keys)}, or add it to kinds.txt."
                ),
            top.Number("warmth", .3f),
            top.Number("room", .12f),
            top.Number("echo", .25f)
        );
        top.Finish();
        return recipe;
    }

    /// <summary>How loud each kind of effect is, so that all of a kind are equally loud.</summary>
    public static IReadOnlyDictionary<string, float> Kinds => kinds ??= ReadKinds();
    /// <summary>
    /// Filled by the first use and kept from then on. If reading throws, it stays null and the next
    /// use reads again.
    /// </summary>
    static Dictionary<string, float>? kinds;

    static Dictionary<string, float> ReadKinds()
    {
        var read = new Dictionary<string, float>();
        foreach (var entry in Entry.Read(Path.Combine(Content.Folder, "sounds", "kinds.txt")))
        {
            if (!read.TryAdd(entry.Name, entry.Number("loudness", -24)))
                throw entry.Wrong($"There are two kinds \"{entry.Name}\".");
            entry.Finish();
        }
        return read;
    }

    static float[] Render(Recipe recipe, int take)
    {
        // Seeded by the take alone, so a recipe renders the same again and takes share no
        // generator. Layers draw from it in turn: adding one changes the chance values of those
        // after it.
        var random = new Random(take * 7919 + 17);
        float tail = recipe.Room > 0 ? recipe.Echo : 0;
        var samples = new float[(int)((recipe.Layers.Max(synthLayer => synthLayer.LatestEnd) + tail) * Sound.Rate) + 1];
        float place = recipe.Takes == 1 ? 0 : 2f * take / (recipe.Takes - 1) - 1; // -1 the lowest take, 1 the highest
        // With vary .03 and three takes, place is -1, 0 and 1, and pitch .955, 1 and 1.045.
        float pitch = 1 + 1.5f * recipe.Vary * place;
        foreach (var layer in recipe.Layers)
            layer.Render(samples, random, recipe.Vary, pitch);
        Warm(samples, recipe.Warmth);
        if (recipe.Room > 0)
            SynthRoom.Add(samples, recipe.Room, recipe.Echo);
        // Trim measures against the peak, so rumble and bass go first. Level comes last because it
        // has to measure what is left after the cut.
        ClearRumble(samples);
        ThinBass(samples);
        samples = Trim(samples);
        Level(samples, recipe.Loudness);
        return samples;
    }

    // Loud moments grow rounder instead of louder.
    static void Warm(float[] samples, float warmth)
    {
        float peak = samples.Max(Math.Abs);
        if (peak <= 0 || warmth <= 0)
            return;
        float drive = 3 * warmth / peak;
        // Puts the peak at 1. With warmth .3, a sample at half the peak becomes tanh(.45) /
        // tanh(.9), about .59.
        float whole = 1 / MathF.Tanh(3 * warmth);
        for (int i = 0; i < samples.Length; i++)
            samples[i] = MathF.Tanh(samples[i] * drive) * whole;
    }

    static void ClearRumble(float[] samples)
    {
        var filter = new SynthFilter();
        filter.Tune(45, .7f);
        for (int i = 0; i < samples.Length; i++)
        {
            filter.Run(samples[i]);
            samples[i] = filter.High;
        }
    }

    // Small speakers play no bass: what is heard there has to carry the sound.
    static void ThinBass(float[] samples)
    {
        const float Share = .6f;
        var filter = new SynthFilter();
        filter.Tune(250, .7f);
        for (int i = 0; i < samples.Length; i++)
        {
            filter.Run(samples[i]);
            samples[i] -= Share * filter.Low;
        }
    }

    // Ends where nothing is heard any more, with a short fade.
    static float[] Trim(float[] samples)
    {
        // At a peak of .8 the limit is .0016. A silent take has the limit 0, which nothing is
        // below, and keeps its full length.
        float quiet = samples.Max(Math.Abs) * .002f;
        int end = samples.Length;
        while (end > 1 && Math.Abs(samples[end - 1]) < quiet)
            end--;
        int fade = Math.Min(end, Sound.Rate / 100);
        for (int i = 0; i < fade; i++)
            samples[end - 1 - i] *= i / (float)fade;
        return samples[..end];
    }

    static void Level(float[] samples, float loudness)
    {
        // Sizes above .6 are bent towards .9, so that .9 becomes about .83. That costs loudness,
        // so each pass measures again and makes up for it. The bound also keeps the product in
        // Pack within 16 bits.
        for (int pass = 0; pass < 6; pass++)
        {
            float gain = MathF.Pow(10, (loudness - Loudness.OfEffect(samples)) / 20);
            for (int i = 0; i < samples.Length; i++)
            {
                float sample = samples[i] * gain;
                float size = Math.Abs(sample);
                samples[i] = size < .6f ? sample : MathF.CopySign(.6f + .3f * MathF.Tanh((size - .6f) / .3f), sample);
            }
        }
    }

    static byte[] Pack(Recipe recipe)
    {
        var takes = new float[recipe.Takes][];
        Cores.Share(takes.Length, take => takes[take] = Render(recipe, take));
        var lengths = takes.Select(take => take.Length).ToArray();
        var samples = takes.SelectMany(take => take).Select(sample => (short)(sample * 32767)).ToArray();
        return [.. MemoryMarshal.AsBytes<int>(lengths), .. MemoryMarshal.AsBytes<short>(samples)];
    }

    static short[][] Unpack(byte[] bytes, int takes)
    {
        // Two takes of 3 and 2 samples: 8 bytes of lengths, then samples 0 to 2 and 3 to 4.
        var lengths = MemoryMarshal.Cast<byte, int>(bytes.AsSpan(0, takes * 4));
        var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(takes * 4));
        var result = new short[takes][];
        for (int i = 0, start = 0; i < takes; start += lengths[i++])
            result[i] = samples.Slice(start, lengths[i]).ToArray();
        return result;
    }
}
