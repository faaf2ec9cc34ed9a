/*
 * Turns one line of a score into tones. The constructor reads the settings and splits the text
 * into bars of steps, so that mistakes in the layout show up before anything is written. Write
 * then goes through a range of bars, repeats the text, picks the chord for a step and appends to a
 * list of tones. Keys turns a step into keys with their strength, and Part, Nearest and Scale.Step
 * find the keys themselves. Mistakes are thrown through line.Wrong.
 */
using Engine.Assets;
using Engine.Audio;

namespace Workshop.Music;

/// <summary>Writes out what one player plays in one section.</summary>
sealed class LineReader
{
    readonly Entry line;
    readonly Player player;
    readonly Scale scale;
    readonly int drum;
    readonly int beats;
    readonly int octave;
    readonly int near;
    /// <summary>
    /// The share of its written length that a tone sounds.
    /// </summary>
    readonly float hold;
    /// <summary>
    /// Strength at the start of the range, moving evenly towards the value below.
    /// </summary>
    readonly float from;
    readonly float to;
    readonly string[][] bars;

    public LineReader(Entry line, Player player, Scale scale, int beats, int above)
    {
        this.line = line;
        this.player = player;
        this.scale = scale;
        this.beats = beats;
        // A missing name becomes "", which no drum has, so it fails in the check below like an
        // unknown one.
        drum = player.Drums ? Instruments.Drum(line.Words.ElementAtOrDefault(1) ?? "") : 0;
        if (drum < 0)
            throw line.Wrong($"The kit has no \"{line.Words.ElementAtOrDefault(1)}\".");
        octave = line.Whole("octave") + above;
        near = ScoreReader.Key(line, "near", player.Near);
        hold = line.Number("hold", player.Hold);
        var strength = line.Numbers("volume");
        (from, to) = strength.Length == 0 ? (1, 1) : (strength[0], strength[^1]);

        // A drum line has the drum's name before its bars, hence one word more. Child lines carry
        // further bars in their names; all are joined with "|" and split again, and a first line
        // without bars is left out.
        int words = player.Drums ? 3 : 2;
        var texts = line
            .Children.Select(c => c.Name)
            .Prepend(line.Words.ElementAtOrDefault(words - 1))
            .OfType<string>();
        bars = [.. string.Join('|', texts).Split('|').Select(Split)];
        foreach (var more in line.Children)
            more.Finish(1); // keys stand in the first line
        line.Has("bars");
        line.Finish(words);
    }

    // Drums write one sign for each part of the bar, the others one word.
    string[] Split(string bar)
    {
        string[] steps = player.Drums
            ? [.. bar.Where(c => c != ' ').Select(c => c.ToString())]
            : bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // With 4 beats, 1, 2, 4, 8, 12 or 16 steps fit, but not 3 or 6. An empty bar doesn't fit
        // either.
        bool fits = steps.Length > 0 && (steps.Length % beats == 0 || beats % steps.Length == 0);
        return fits
            ? steps
            : throw line.Wrong($"\"{bar.Trim()}\" has {steps.Length} steps, which {beats} beats can't be split into.");
    }

    /// <summary>The line's bars are repeated until the range is full.</summary>
    public void Write(Chord[][] chords, int first, int end, int barsBefore, List<Tone> into)
    {
        if ((end - first) % bars.Length != 0)
            throw line.Wrong($"{bars.Length} bars don't fill {end - first}.");
        // Places in the list of the tones struck last, which a "_" can still lengthen, even across
        // a bar line.
        var open = new List<int>();
        for (int b = first; b < end; b++)
        {
            var steps = bars[(b - first) % bars.Length];
            double length = beats / (double)steps.Length;
            for (int s = 0; s < steps.Length; s++)
            {
                if (steps[s] == "_")
                {
                    // Adds the full step; hold is applied only once, when the tone ends. In
                    // half-beat steps "1 _ _ ." grows to 1.5 beats, and a hold of .8 leaves 1.2.
                    foreach (int i in open)
                        into[i] = into[i] with { Length = into[i].Length + length };
                    continue;
                }
                for (int i = 0; i < open.Count; i++)
                    into[open[i]] = Held(into[open[i]]);
                open.Clear();
                if (steps[s] == ".")
                    continue;
                // A bar's chords share its steps evenly: with 8 steps and 2 chords, steps 0 to 3
                // take the first and 4 to 7 the second.
                var chord = chords[b][s * chords[b].Length / steps.Length];
                float along = (b - first + s / (float)steps.Length) / (end - first);
                foreach (var (key, strength) in Keys(steps[s], chord))
                {
                    open.Add(into.Count);
                    into.Add(
                        new(
                            (barsBefore + b) * beats + s * length,
                            length,
                            key,
                            strength * (from + (to - from) * along),
                            player,
                            player.Drums ? null : chord,
                            scale,
                            barsBefore + b + 1
                        )
                    );
                }
            }
        }
        foreach (int i in open)
            into[i] = Held(into[i]);
    }

    Tone Held(Tone t) => t with { Length = t.Length * hold };

    IEnumerable<(int, float)> Keys(string step, Chord chord)
    {
        if (player.Drums)
            return
            [
                (
                    drum,
                    step switch
                    {
                        "x" => 1,
                        "X" => 1.3f,
                        "o" => .6f,
                        _ => throw line.Wrong($"\"{step}\": drums know X, x, o and the dot."),
                    }
                ),
            ];
        float strength = step[^1] switch
        {
            '!' => 1.3f,
            '?' => .7f,
            _ => 1,
        };
        // Parts may meet on one key, as in "1+*", and Distinct keeps it from being struck twice.
        // The octave is added to named notes too.
        return step.TrimEnd('!', '?')
            .Split('+')
            .SelectMany(part => Part(part, chord))
            .Distinct()
            .Select(key => (key + 12 * octave, strength));
    }

    IEnumerable<int> Part(string part, Chord chord)
    {
        // The tones are placed one by one, from near - 6 to near + 5, so the root needn't be the
        // lowest.
        if (part == "*")
            return chord.Tones.Select(t => Nearest(chord.Root + t));
        if (part == "0")
            return [Nearest(chord.Bass)];
        if (Notes.TryParse(part, out int key))
            return [key];
        if (!int.TryParse(part, out int step))
            throw line.Wrong($"\"{part}\" is no note (c4), no step of the chord (1, 3, 5), and none of * _ .");
        // Steps count from 1, so "10" is a third (up 9, 9 % 7 = 2) plus one octave. A minus sets
        // the step an octave lower: "-1" is the root 12 semitones down.
        int up = Math.Abs(step) - 1;
        return [Nearest(chord.Root) + scale.Step(chord, up % 7) + up / 7 * 12 - (step < 0 ? 12 : 0)];
    }

    // The key of this name that lies closest to the player's middle.
    int Nearest(int tone) => near - 6 + ((tone - near + 6) % 12 + 12) % 12;
}
