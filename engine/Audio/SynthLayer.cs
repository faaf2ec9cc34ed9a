/*
 * Reads one layer of a recipe and adds its sound to the buffer of a take. The constructor checks
 * all keys at once, so that Render works with fixed values and can run for several takes, each
 * with its own buffer and Random. For each note Render fills a fresh buffer from one of three
 * sources, sends it through Shape for filters and loudness, and mixes it in at its start. Synth
 * sizes the shared buffer by LatestEnd beforehand.
 */
using Engine.Assets;

namespace Engine.Audio;

/// <summary>
/// One line of a sound: a source (struck body, tone or noise) with its filters and its course of loudness.
/// The keys are explained in content/sounds/README.md.
/// </summary>
sealed class SynthLayer
{
    enum Wave
    {
        Sine,
        Triangle,
        Saw,
        Square,
    }

    // A sound whose pitch differs by 3 % differs by 24 % in length, and its layers by half in strength.
    const float LengthPerPitch = 8;
    const float StrengthPerPitch = 16;
    /// <summary>
    /// The cap is reached at a vary of .0375. LatestEnd counts on it as well: a layer that could
    /// grow longer than this would be cut off at the end of the buffer.
    /// </summary>
    const float MostLength = .3f;
    const float MostStrength = .55f;

    readonly string kind;
    readonly SynthBodies.Overtone[] body = [];
    readonly Wave wave;
    readonly float at;
    readonly float length;
    readonly float volume;
    readonly float attack;
    readonly float fade;
    readonly float hard;
    readonly float knock;
    readonly float narrow;
    readonly float grain;
    readonly float every;
    readonly SynthSweep pitch;
    readonly SynthSweep? swell;
    readonly SynthSweep? low;
    readonly SynthSweep? high;
    readonly SynthSweep? band;
    readonly float[] notes;
    readonly float[] fm;
    readonly float[] sway;
    readonly float[] tremble;
    readonly float ring;
    readonly string vowel;

    /// <summary>
    /// With at 0, length .2 and three notes every .08 seconds: .26 + .16 = .42 seconds.
    /// </summary>
    public float LatestEnd => at + length * (1 + MostLength) + every * (notes.Length - 1);

    public SynthLayer(Entry entry)
    {
        kind = entry.Name;
        int words = 1;
        if (kind == "strike")
        {
            words = 2;
            var name = entry.Words.ElementAtOrDefault(1) ?? "";
            body =
                SynthBodies.All.GetValueOrDefault(name)
                ?? throw entry.Wrong($"strike needs what is struck: {string.Join(", ", SynthBodies.All.Keys)}.");
        }
        else if (kind is not ("tone" or "noise"))
            throw entry.Wrong($"\"{kind}\" is no layer; write strike, tone or noise.");

        at = entry.Number("at");
        // The lower bound leaves some 60 samples even after the largest shortening, so no note has
        // an empty buffer.
        length = Math.Clamp(entry.Number("length", .2f), .002f, 10);
        volume = entry.Number("volume", 1);
        // Shape divides by attack, so it must stay above zero.
        attack = Math.Max(entry.Number("attack", kind == "strike" ? .0008f : .003f), .0002f);
        fade = entry.Number("fade", 5);
        pitch =
            kind == "noise"
                ? SynthSweep.Steady
                : SynthSweep.Read(entry, "pitch")
                    ?? throw entry.Wrong($"{kind} needs pitch=..., in hertz or as a note.");
        swell = SynthSweep.Read(entry, "swell", true);
        low = SynthSweep.Read(entry, "low");
        high = SynthSweep.Read(entry, "high");
        band = SynthSweep.Read(entry, "band");
        narrow = entry.Number("narrow", .7f);
        notes = entry.Has("notes") ? entry.Numbers("notes") : [0];
        every = entry.Number("every", .08f);
        sway = Two(entry, "sway");
        tremble = Two(entry, "tremble");
        ring = entry.Number("ring");
        vowel = entry.Text("vowel", "");
        if (vowel.Any(v => !SynthBodies.Vowels.ContainsKey(v)))
            throw entry.Wrong($"vowel={vowel}: write one or more of a, e, i, o, u.");
        // Keys that belong to one kind are asked for only there; the other kinds get a value that
        // leaves the feature off.
        hard = kind == "strike" ? entry.Number("hard", .5f) : 0;
        knock = kind == "strike" ? entry.Number("knock", .2f) : 0;
        wave = kind == "tone" ? entry.Choice("wave", Wave.Sine) : default;
        fm = kind == "tone" ? Two(entry, "fm") : [];
        grain = kind == "noise" ? entry.Number("grain") : 0;
        entry.Finish(words);
    }

    /// <summary>
    /// An empty array means the feature is off: Tone and Shape test for a length of two before they
    /// use it.
    /// </summary>
    static float[] Two(Entry entry, string key) =>
        entry.Numbers(key) is { Length: 0 or 2 } two ? two : throw entry.Wrong($"{key} takes two numbers.");

    /// <summary>
    /// Adds the layer, once for each of its notes. vary: how much its length and strength may differ from take to take;
    /// the pitch is the take's own, or the layers would clash.
    /// </summary>
    public void Render(float[] into, Random random, float vary, float pitch)
    {
        // Length and strength are drawn once, so the notes of a layer differ in them together and
        // not from one another.
        float seconds = length * Differ(random, Math.Min(LengthPerPitch * vary, MostLength));
        float strength = volume * Differ(random, Math.Min(StrengthPerPitch * vary, MostStrength));
        for (int note = 0; note < notes.Length; note++)
        {
            // Notes are semitones: 12 doubles the frequency, 7 gives about 1.5 times. Noise takes
            // no pitch, so there notes only repeat it, and the filters do not move with them
            // either.
            float up = pitch * MathF.Pow(2, notes[note] / 12);
            var raw = new float[(int)(seconds * Sound.Rate)];
            if (kind == "strike")
                Strike(raw, seconds, up, random);
            else if (kind == "tone")
                Tone(raw, up);
            else
                Noise(raw, random);
            Shape(raw);
            int start = (int)((at + every * note) * Sound.Rate);
            for (int i = 0; i < raw.Length && start + i < into.Length; i++)
                into[start + i] += raw[i] * strength;
        }
    }

    /// <summary>1, up to that much more or less.</summary>
    public static float Differ(Random random, float most) => 1 + most * (random.NextSingle() * 2 - 1);

    void Strike(float[] raw, float seconds, float up, Random random)
    {
        foreach (var tone in body)
        {
            // No two blows are alike.
            float ratio = tone.Ratio * (1 + (random.NextSingle() - .5f) * .008f);
            // At hard .5 the power is 0 and the table's strengths stand. At hard 1 an overtone of
            // ratio 4 is four times as strong, at hard 0 a quarter.
            float strength = tone.Strength * (.85f + .3f * random.NextSingle()) * MathF.Pow(tone.Ratio, 2 * hard - 1);
            // e to the -6.9 is about a thousandth, or -60 dB. The second overtone of wood lasts
            // .35 of the length: in a strike of .2 seconds it is down there after 70 ms.
            float decay = MathF.Exp(-6.9f / (seconds * tone.Lasts * Sound.Rate));
            double phase = 0;
            for (int i = 0; i < raw.Length && strength > 1e-5f; i++)
            {
                float hertz = pitch.At(i / (float)raw.Length) * up * ratio;
                // Above half the rate a sine would fold back as a wrong, lower tone. The overtone
                // ends here for good, even if the pitch falls again.
                if (hertz > Sound.Rate * .45f)
                    break;
                raw[i] += strength * (float)Math.Sin(phase);
                // The phase is summed step by step, because working it out from the time would
                // make it jump while the pitch moves.
                phase += Math.Tau * hertz / Sound.Rate;
                strength *= decay;
            }
        }
        Knock(raw, pitch.At(0) * up, random);
    }

    // The mallet itself: a few thousandths of a second of dull noise.
    void Knock(float[] raw, float hertz, Random random)
    {
        var filter = new SynthFilter();
        // Harder mallets sound brighter: at 220 Hz and hard .5 the noise passes up to about 1100
        // Hz.
        filter.Tune(Math.Clamp(hertz * (2 + 6 * hard), 300, 7000), .7f);
        float left = knock;
        float decay = MathF.Exp(-1 / (.0025f * Sound.Rate));
        for (int i = 0; i < raw.Length && left > 1e-4f; i++, left *= decay)
        {
            filter.Run((random.NextSingle() * 2 - 1) * left * 2);
            raw[i] += filter.Low;
        }
    }

    void Tone(float[] raw, float up)
    {
        double phase = 0;
        double other = 0;
        for (int i = 0; i < raw.Length; i++)
        {
            float share = i / (float)raw.Length;
            float seconds = i / (float)Sound.Rate;
            float hertz = pitch.At(share) * up;
            // sway holds times a second and semitones: 6 and .5 move the pitch six times a second
            // by about 3 % up and down.
            if (sway.Length == 2)
                hertz *= MathF.Pow(2, sway[1] / 12 * MathF.Sin(MathF.Tau * sway[0] * seconds));
            double bend = 0;
            if (fm.Length == 2)
            {
                other += hertz * fm[0] / Sound.Rate;
                // Phases here count cycles, not radians, hence the division by Tau. The bend dies
                // away with fade even where swell sets the loudness, so the tone starts bright and
                // grows plain.
                bend = fm[1] * MathF.Exp(-fade * share) * Math.Sin(Math.Tau * other) / Math.Tau;
            }
            raw[i] = Cycle(phase + bend, hertz / Sound.Rate);
            phase += hertz / Sound.Rate;
        }
    }

    float Cycle(double phase, float step)
    {
        // Floor also brings a phase below zero into range: a bend to -.1 gives .9.
        float p = (float)(phase - Math.Floor(phase));
        return wave switch
        {
            Wave.Sine => MathF.Sin(MathF.Tau * p),
            Wave.Triangle => 1 - 4 * MathF.Abs(p - .5f),
            Wave.Saw => 2 * p - 1 - Corner(p, step),
            _ => (p < .5f ? 1 : -1) + Corner(p, step) - Corner((p + .5f) % 1, step),
        };
    }

    // Rounds the jump of a wave, which would otherwise whistle.
    static float Corner(float p, float step)
    {
        // Bends the last sample before a jump and the first one after it towards the middle. With
        // step .01, a saw at p .995 goes from .99 to .74, and at p .005 from -.99 to -.74.
        if (p < step)
        {
            p /= step;
            return p + p - p * p - 1;
        }
        if (p > 1 - step)
        {
            p = (p - 1) / step;
            return p * p + p + p + 1;
        }
        return 0;
    }

    void Noise(float[] raw, Random random)
    {
        // grain is the average number of clicks a second: 441 gives each sample a chance of 1 in
        // 100. The samples between stay zero.
        float chance = grain / Sound.Rate;
        for (int i = 0; i < raw.Length; i++)
            if (grain <= 0)
                raw[i] = random.NextSingle() * 2 - 1;
            else if (random.NextSingle() < chance)
                raw[i] = (random.NextSingle() * 2 - 1) * 12;
    }

    void Shape(float[] raw)
    {
        if (vowel != "")
            Mouth(raw);
        Filter(raw, low, filter => filter.Low);
        Filter(raw, high, filter => filter.High);
        Filter(raw, band, filter => filter.Band);
        for (int i = 0; i < raw.Length; i++)
        {
            float share = i / (float)raw.Length;
            float seconds = i / (float)Sound.Rate;
            if (ring > 0)
                raw[i] *= MathF.Sin(MathF.Tau * ring * seconds);
            // Starts at its quietest: with 5 and .6 it begins at .4 and reaches full strength
            // after a tenth of a second.
            if (tremble.Length == 2)
                raw[i] *= 1 - tremble[1] * (.5f + .5f * MathF.Cos(MathF.Tau * tremble[0] * seconds));
            // A strike without swell gets 1, because its overtones have already decayed on their
            // own.
            float loud = swell?.At(share) ?? (kind == "strike" ? 1 : MathF.Exp(-fade * share));
            // Rises over attack and falls in a line over the last eighth, so that neither end
            // clicks. It has to follow the filters, which would ring on past a fade made before
            // them.
            raw[i] *= loud * Math.Min(1, seconds / attack) * Math.Min(1, (1 - share) * 8);
        }
    }

    // Two in a row: a single one leaves enough hiss to sound cheap.
    void Filter(float[] raw, SynthSweep? hertz, Func<SynthFilter, float> part)
    {
        if (hertz == null)
            return;
        var first = new SynthFilter();
        var second = new SynthFilter();
        for (int i = 0; i < raw.Length; i++)
        {
            // Tuning costs a tangent, so it is done every 16 samples, about .4 ms. It keeps what
            // the filter remembers, and it must come before the first Run.
            if (i % 16 == 0)
            {
                first.Tune(hertz.At(i / (float)raw.Length), narrow);
                second.Tune(hertz.At(i / (float)raw.Length), narrow);
            }
            first.Run(raw[i]);
            second.Run(part(first));
            raw[i] = part(second);
        }
    }

    // Three resonances that glide from vowel to vowel give a tone a voice.
    void Mouth(float[] raw)
    {
        // The filters are structs and have to run inside the array; a copy would lose what it
        // remembers.
        var filters = new SynthFilter[3];
        var lips = new SynthFilter();
        lips.Tune(3800, .7f);
        for (int i = 0; i < raw.Length; i++)
        {
            if (i % 16 == 0)
            {
                // Halfway through "ai" place is .5, and the first resonance lies at 665 Hz,
                // between 950 and 380. A single vowel keeps place at 0, and the Min below makes it
                // its own neighbour, so it holds still.
                float place = i / (float)raw.Length * (vowel.Length - 1);
                var from = SynthBodies.Vowels[vowel[(int)place]];
                var to = SynthBodies.Vowels[vowel[Math.Min((int)place + 1, vowel.Length - 1)]];
                float share = place - (int)place;
                filters[0].Tune(from.Item1 + (to.Item1 - from.Item1) * share, 6);
                filters[1].Tune(from.Item2 + (to.Item2 - from.Item2) * share, 8);
                filters[2].Tune(from.Item3 + (to.Item3 - from.Item3) * share, 8);
            }
            for (int formant = 0; formant < 3; formant++)
                filters[formant].Run(raw[i]);
            lips.Run(filters[0].Band * .3f + filters[1].Band * .15f + filters[2].Band * .06f);
            raw[i] = lips.Low;
        }
    }
}
