/*
 * Turns a Score into stereo samples by driving a MeltySynth synthesizer as a MIDI keyboard would.
 * Play first has Seat set up one channel per player, then takes from Calls a list of key strokes
 * and releases sorted by time, and hands these over between short blocks of rendering. Join at
 * last mixes both sides into one array and deals with the echoes past the end. Seat and Calls both
 * ask Channel, so a tone reaches the channel that was set up for its player.
 */
using Engine.Audio;
using MeltySynth;

namespace Workshop.Music;

/// <summary>Plays a score with the instruments of a sound font.</summary>
static class Orchestra
{
    const int Rate = Sound.Rate;
    const int Block = 64;
    /// <summary>
    /// Seconds rendered past the end of the score for the echoes. Fade relies on it too: it gives a
    /// piece that does not loop enough samples to fade.
    /// </summary>
    const double Tail = 4;

    static readonly string[] places = ["/usr/share/sounds/sf2/FluidR3_GM.sf2", "/usr/share/soundfonts/FluidR3_GM.sf2"];
    static SoundFont? font;

    /// <summary>
    /// Left and right samples side by side. Pieces that loop carry their last echoes into their beginning, so that no
    /// seam is heard.
    /// </summary>
    public static float[] Play(Score score, Player? alone = null)
    {
        var synth = new Synthesizer(font ??= Load(), new SynthesizerSettings(Rate) { MaximumPolyphony = 128 });
        Seat(score, synth);
        var calls = Calls(score, alone);
        int length = (int)Math.Round(score.Seconds * Rate);
        int all = length + (int)(Tail * Rate);
        // The last block may reach past the end, so there is room for one more: with all = 100,
        // the block at 64 writes up to 128.
        var left = new float[all + Block];
        var right = new float[all + Block];
        int next = 0;
        for (int at = 0; at < all; at += Block)
        {
            // Works because the calls are sorted: next moves on through all blocks and never goes
            // back. A call at 70 is given before the block at 64 is rendered, so it sounds up to
            // 63 samples early.
            for (; next < calls.Count && calls[next].At < at + Block; next++)
            {
                var c = calls[next];
                if (c.Strength > 0)
                    synth.NoteOn(c.Channel, c.Key, c.Strength);
                else
                    synth.NoteOff(c.Channel, c.Key);
            }
            synth.Render(left.AsSpan(at, Block), right.AsSpan(at, Block));
        }
        return Join(left, right, length, all, score.Loops);
    }

    static SoundFont Load() =>
        new(
            Array.Find(places, File.Exists)
                ?? throw new WrongArgument(
                    "music",
                    "It needs the sound font FluidR3_GM.sf2. Debian: sudo apt-get install fluid-soundfont-gm"
                )
        );

    static void Seat(Score score, Synthesizer synth)
    {
        const int control = 0xB0;
        const int program = 0xC0;
        foreach (var p in score.Players)
        {
            int channel = Channel(score, p);
            synth.ProcessMidiMessage(channel, program, p.Program, 0);
            // Controllers 7, 10, 91 and 93 are volume, pan, reverb and chorus in MIDI. A volume of
            // 1 gives 100, and from 1.27 on it stays at 127. A side of -1, 0 or 1 gives 1, 64 or
            // 127.
            synth.ProcessMidiMessage(channel, control, 7, (int)Math.Clamp(p.Volume * 100, 0, 127));
            synth.ProcessMidiMessage(channel, control, 10, (int)Math.Clamp(64 + p.Side * 63, 0, 127));
            synth.ProcessMidiMessage(channel, control, 91, (int)Math.Clamp(p.Room * 127, 0, 127));
            synth.ProcessMidiMessage(channel, control, 93, 0);
        }
    }

    /// <summary>
    /// Channels count from 0, and 9 belongs to the drums in General MIDI. The others step over it:
    /// place 8 gets channel 8, place 9 gets 10, and place 14 gets 15, the last one.
    /// </summary>
    static int Channel(Score score, Player player)
    {
        int place = score.Players.Where(p => !p.Drums).ToList().IndexOf(player);
        return player.Drums ? 9
            : place < 9 ? place
            : place < 15 ? place + 1
            : throw new InvalidDataException($"{score.Name} has more than 15 players.");
    }

    // Nobody plays like a clock: a few thousandths of a second and a little strength make a band of it.
    static List<(int At, int Channel, int Key, int Strength)> Calls(Score score, Player? alone)
    {
        // The seed comes from the score itself, so the same score gets the same small delays each
        // time.
        var random = new Random(score.Name.Length * 31 + score.Tones.Count);
        var calls = new List<(int At, int Channel, int Key, int Strength)>();
        foreach (var t in score.Tones)
        {
            double late = random.NextDouble() * .008;
            double accent = t.Beat % score.BeatsPerBar < .01 ? 1.06 : 1;
            int strength = (int)Math.Clamp(80 * t.Strength * accent * (.95 + .1 * random.NextDouble()), 1, 127);
            // Skipped after both random numbers are drawn, so that a player heard alone keeps the
            // timing and strength it has in the band.
            if (alone != null && t.Player != alone)
                continue;
            int channel = Channel(score, t.Player);
            int start = (int)((score.SecondsAt(t.Beat) + late) * Rate);
            int end = (int)(score.SecondsAt(t.Beat + t.Length) * Rate);
            calls.Add((start, channel, t.Key, strength));
            // Strength 0 marks a release, which is why a stroke has at least 1. The release comes
            // at least a fiftieth of a second after the start, even if a short tone began late.
            calls.Add((Math.Max(end, start + Rate / 50), channel, t.Key, 0));
        }
        // At the same moment releases go first. Otherwise a key struck again just as its last tone
        // ends would be silenced at once.
        return [.. calls.OrderBy(c => c.At).ThenBy(c => c.Strength)];
    }

    static float[] Join(float[] left, float[] right, int length, int all, bool loops)
    {
        var samples = new float[(loops ? length : all) * 2];
        for (int i = 0; i < all; i++)
        {
            // In a loop of 10 seconds, what sounds from 10 to 14 is added onto 0 to 4.
            int at = (loops ? i % length : i) * 2;
            samples[at] += left[i];
            samples[at + 1] += right[i];
        }
        if (!loops)
            Fade(samples);
        return samples;
    }

    static void Fade(float[] samples)
    {
        // Counts single values, two to each moment, so the fade lasts one second. The very last
        // value becomes 0.
        int fade = Rate * 2;
        for (int i = 0; i < fade; i++)
            samples[^(i + 1)] *= i / (float)fade;
    }
}
