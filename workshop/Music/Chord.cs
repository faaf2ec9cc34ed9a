/*
 * Reads chord names and answers which keys belong to a chord or a scale. Parse turns a name into
 * root, tones and bass; a Scale is built from the home chord of a piece. Scale.Step joins the two:
 * it finds a step in the chord first and in the scale otherwise. Roots and basses are 0 to 11 with
 * C as 0, so octaves play no part.
 */
using Engine.Audio;

namespace Workshop.Music;

/// <summary>A chord by its name: F, Dm7, Bbmaj7, C7, Gm/Bb. Tones are counted in semitones above the root.</summary>
public sealed record Chord(string Name, int Root, int[] Tones, int Bass)
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["5"] = [0, 7],
        ["dim"] = [0, 3, 6],
        ["aug"] = [0, 4, 8],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7b5"] = [0, 3, 6, 10],
        ["dim7"] = [0, 3, 6, 9],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["9"] = [0, 4, 7, 10, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["maj9"] = [0, 4, 7, 11, 14],
    };

    /// <summary>
    /// "Gm/Bb" gives root 7, tones 0, 3, 7 and bass 10. Without a slash the bass is the root. An
    /// unknown kind, a wrong bass or a second slash gives null.
    /// </summary>
    public static Chord? Parse(string name)
    {
        var parts = name.Split('/');
        int letters = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        if (!Tone(parts[0][..letters], out int root) || !kinds.TryGetValue(parts[0][letters..], out var tones))
            return null;
        int bass = root;
        return parts.Length > 2 || parts.Length == 2 && !Tone(parts[1], out bass) ? null : new(name, root, tones, bass);
    }

    /// <summary>
    /// The remainder is 0 for keys in whole octaves below a tone as well as above it.
    /// </summary>
    public bool Has(int key) => (key - Bass) % 12 == 0 || Tones.Any(t => (key - Root - t) % 12 == 0);

    static bool Tone(string letter, out int tone)
    {
        // The 4 only completes a note name for the parser; the remainder below takes the octave
        // out again.
        bool good = Notes.TryParse(letter.ToLowerInvariant() + "4", out tone) && char.IsUpper(letter[0]);
        tone %= 12;
        return good;
    }
}

/// <summary>The scale that a piece stands in: "F" or "Dm".</summary>
public sealed class Scale
{
    static readonly int[] major = [0, 2, 4, 5, 7, 9, 11];
    static readonly int[] minor = [0, 2, 3, 5, 7, 8, 10];
    readonly int[] tones;

    /// <summary>
    /// The home chord's second tone decides: 3 means minor, anything else major. The tones stay in
    /// order from the root, which Step relies on: Dm gives 2, 4, 5, 7, 9, 10, 0.
    /// </summary>
    public Scale(Chord home) => tones = [.. (home.Tones[1] == 3 ? minor : major).Select(t => (t + home.Root) % 12)];

    public bool Has(int key) => tones.Contains(key % 12);

    /// <summary>
    /// Semitones from a chord's root up to its n-th step (0 the root, 2 the third): the chord's own tone, or else the
    /// scale's.
    /// </summary>
    public int Step(Chord chord, int n)
    {
        int own = Array.FindIndex(
            chord.Tones,
            t =>
                n switch
                {
                    0 => t == 0,
                    1 => t is 14 or 2,
                    2 => t is 3 or 4,
                    3 => t == 5,
                    4 => t is 6 or 7 or 8,
                    5 => t == 9 && chord.Tones[^1] == 9,
                    _ => t is 10 or 11,
                }
        );
        // Brings a ninth, kept as 14, down to 2.
        if (own >= 0)
            return chord.Tones[own] % 12;
        // A root outside the scale falls back on the major steps. Otherwise it counts on from the
        // root: for Gm in F, step 6 finds tone 5, and (5 - 7 + 24) % 12 is 10. Adding 24 keeps the
        // sum from going negative.
        int place = Array.IndexOf(tones, chord.Root % 12);
        return place < 0 ? major[n] : (tones[(place + n) % 7] - chord.Root + 24) % 12;
    }
}
