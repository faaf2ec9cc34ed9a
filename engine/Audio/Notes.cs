using System.Globalization;

namespace Engine.Audio;

/// <summary>Names of notes: c4 is the middle c, f#3 and gb3 are the same key.</summary>
public static class Notes
{
    static readonly int[] steps = [9, 11, 0, 2, 4, 5, 7]; // a to g above c

    /// <summary>The key's number, counted in semitones; c4 is 60.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out int key)
    {
        key = 0;
        if (text.Length < 2 || text[0] is < 'a' or > 'g')
            return false;
        int change = text[1] switch
        {
            '#' => 1,
            'b' => -1,
            _ => 0,
        };
        if (
            !int.TryParse(
                text[(change == 0 ? 1 : 2)..],
                NumberStyles.AllowLeadingSign,
                CultureInfo.InvariantCulture,
                out int octave
            )
        )
            return false;
        key = 12 * (octave + 1) + steps[text[0] - 'a'] + change;
        return true;
    }

    public static float Hertz(float key) => 440 * MathF.Pow(2, (key - 69) / 12);
}
