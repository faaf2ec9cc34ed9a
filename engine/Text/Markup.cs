/*
 * Splits a raw text into the characters to show and a list of colour changes. Read copies the
 * characters into a reused buffer and hands whatever begins with < to Tag; ColourAt then finds a
 * colour by its index in the cleaned text. Text and colours hold only until the next Read.
 */
using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// Takes the colour tags out of a text: &lt;color=#rrggbb&gt;, &lt;color=#rrggbbaa&gt;, &lt;/color&gt;. Anything else
/// stays as it is written.
/// </summary>
sealed class Markup
{
    readonly List<Colour> open = [];
    /// <summary>
    /// From counts in the cleaned text and never falls. a&lt;color=#ff0000&gt;b&lt;/color&gt;c
    /// becomes abc, with red from 1 and null from 2.
    /// </summary>
    readonly List<(int From, Colour? Colour)> changes = [];
    char[] text = new char[256];

    internal int Length { get; private set; }
    internal ReadOnlySpan<char> Text => text.AsSpan(0, Length);

    internal void Read(ReadOnlySpan<char> raw, bool plain)
    {
        if (text.Length < raw.Length)
            text = new char[raw.Length * 2];
        open.Clear();
        changes.Clear();
        Length = 0;
        for (int i = 0; i < raw.Length; )
        {
            if (raw[i] == '<' && !plain && Tag(raw[i..]) is > 0 and int length)
            {
                i += length;
                continue;
            }
            if (raw[i] != '\r')
                text[Length++] = raw[i];
            i++;
        }
    }

    /// <summary>The colour that a tag gives to the sign at this place.</summary>
    internal Colour? ColourAt(int at)
    {
        // Searched from the back, so that of several changes at one place the last one counts.
        for (int i = changes.Count - 1; i >= 0; i--)
            if (changes[i].From <= at)
                return changes[i].Colour;
        return null;
    }

    int Tag(ReadOnlySpan<char> rest)
    {
        const string begin = "<color=";
        const string end = "</color>";
        if (rest.StartsWith(end) && open.Count > 0)
        {
            open.RemoveAt(open.Count - 1);
            changes.Add((Length, open.Count > 0 ? open[^1] : null));
            return end.Length;
        }
        int close = rest.IndexOf('>');
        // The > can't lie within <color=, so once the first two tests pass, the sign after it
        // exists.
        if (
            !rest.StartsWith(begin)
            || close < 0
            || rest[begin.Length] != '#'
            || !Colour.TryParse(rest[begin.Length..close], out var colour)
        )
            return 0;
        open.Add(colour);
        changes.Add((Length, colour));
        return close + 1;
    }
}
