using System.Buffers;
using System.Numerics;
using Engine.Drawing;

namespace Engine.Text;

/// <summary>
/// A glyph at its place in a paragraph. The place is that of its origin on the baseline; lengths are layout units.
/// </summary>
readonly record struct PlacedGlyph(
    Face Face,
    ushort Glyph,
    int At,
    bool Leftward,
    float X,
    float Y,
    float Advance,
    Colour? Colour
);

/// <summary>
/// Turns a text into glyphs and glyphs into lines. Everything up to the last step counts in shares of the text's size,
/// so a text that must shrink is shaped once. Works on one text at a time and keeps its lists for the next.
/// </summary>
static class Typesetter
{
    /// <summary>As a share of the size of the letters.</summary>
    const float ThinSpace = .14f;

    readonly record struct Run(int Start, int End, int First, int Last, byte Level);

    internal readonly record struct Line(int Start, int End, float Width);

    static readonly SearchValues<char> figures = SearchValues.Create("0123456789+-.,:/% ");
    static readonly Markup markup = new();
    static readonly ShapedGlyphs signs = new();
    static readonly List<Run> runs = [];
    static readonly List<Run> order = [];
    static readonly List<Line> lines = [];
    static byte[] levels = new byte[256];
    static float[] widths = new float[256];

    /// <summary>From where to where the signs of a character reach above the baseline. Only texts of several lines need it.</summary>
    static (float Foot, float Top)[] heights = [];
    static bool knowsHeights;
    static Family family = null!;
    static bool leftward;
    static bool spacesCount;
    static bool torn;
    static bool isJapanese;
    static bool keepsPhrases;
    static float widest;

    internal static IReadOnlyList<Line> Lines => lines;
    internal static ReadOnlySpan<char> Text => markup.Text;

    // ---- from text to signs

    internal static void Read(ReadOnlySpan<char> raw, in TextStyle style)
    {
        markup.Read(raw, style.Plain);
        family = Fonts.Get(style.Font);
        spacesCount = style.Plain && !style.Wrap; // the caret of a text field follows them
        keepsPhrases = false;
        knowsHeights = false;
        signs.Count = 0;
        runs.Clear();
        leftward = false;
        var text = markup.Text;
        if (levels.Length < text.Length)
        {
            levels = new byte[text.Length * 2];
            widths = new float[text.Length * 2];
        }

        isJapanese = IsJapanese(text);
        var chain = family.For(isJapanese ? "ja" : Fonts.Language, style.Bold);
        if (!text.ContainsAnyExcept(figures))
        {
            for (int i = 0; i < text.Length; i++)
                signs.Add(chain.First.Figure(text[i], i));
            runs.Add(new(0, text.Length, 0, signs.Count, 0));
        }
        else
        {
            FindDirections(text);
            Shape(text, chain);
        }

        // The outlines of two words would swallow the blank between them.
        float outline = style.DrawsOutline ? style.OutlineWidth / style.Size : 0;
        Array.Clear(widths, 0, text.Length);
        for (int i = 0; i < signs.Count; i++)
        {
            if (text[signs[i].At] is ' ' or '\u00a0')
                signs[i] = signs[i] with
                {
                    Advance = IsBeforeColon(text, signs[i].At) ? 0 : signs[i].Advance + outline,
                };
            else if (text[signs[i].At] is '·' or '.')
                signs[i] = Loosen(signs[i], text, ThinSpace + outline);
            else if (text[signs[i].At] == ':' && !style.Plain)
                signs[i] = LoosenColon(signs[i], text, ThinSpace + outline);
            widths[signs[i].At] += signs[i].Advance;
        }
    }

    /// <summary>Makes room around a dot that parts two words ("Rare·Bow"), and behind that of a numbering ("3.Sea").</summary>
    static ShapedGlyph Loosen(ShapedGlyph dot, ReadOnlySpan<char> text, float gap)
    {
        if (dot.At == 0 || dot.At + 1 == text.Length || !char.IsLetter(text[dot.At + 1]))
            return dot;
        if (text[dot.At] == '·')
            return dot with { X = dot.X + gap, Advance = dot.Advance + 2 * gap };
        if (!char.IsAsciiDigit(text[dot.At - 1]))
            return dot;
        bool runsLeftward = dot.Level % 2 == 1;
        return dot with { X = dot.X + (runsLeftward ? gap : 0), Advance = dot.Advance + gap };
    }

    /// <summary>The blank of "Tries : 5", which French alone wants.</summary>
    static bool IsBeforeColon(ReadOnlySpan<char> text, int blank) =>
        Fonts.Language != "fr"
        && blank > 0
        && blank + 1 < text.Length
        && text[blank + 1] == ':'
        && char.IsLetter(text[blank - 1]);

    /// <summary>Makes room behind the colon of a caption ("Tries:5"), and in French before it too.</summary>
    static ShapedGlyph LoosenColon(ShapedGlyph colon, ReadOnlySpan<char> text, float gap)
    {
        bool isInPath = colon.At + 1 < text.Length && text[colon.At + 1] is '\\' or '/'; // C:\Users
        if (colon.At == 0 || !char.IsLetter(text[colon.At - 1]) || isInPath)
            return colon;
        float before = Fonts.Language == "fr" ? gap : 0;
        float behind = colon.At + 1 < text.Length && char.IsLetterOrDigit(text[colon.At + 1]) ? gap : 0;
        bool runsLeftward = colon.Level % 2 == 1;
        return colon with { X = colon.X + (runsLeftward ? behind : before), Advance = colon.Advance + before + behind };
    }

    static void FindDirections(ReadOnlySpan<char> text)
    {
        Array.Clear(levels, 0, text.Length);
        if (!BidiText.AnyLeftward(text))
            return;
        for (int start = 0; start < text.Length; )
        {
            int end = text[start..].IndexOf('\n') is >= 0 and var k ? start + k : text.Length;
            leftward |= BidiText.Find(text[start..end], levels.AsSpan(start), Fonts.Language == "ar");
            start = end + 1;
        }
    }

    static void Shape(ReadOnlySpan<char> text, Chain chain)
    {
        int start = 0;
        Face? face = null;
        for (int i = 0; i <= text.Length; i++)
        {
            var next = i == text.Length || text[i] == '\n' ? null : FaceAt(text, i, chain, face);
            if (next == face && (i == start || next == null || levels[i] == levels[start]))
            {
                if (next == null)
                    start = i + 1;
                continue;
            }
            if (face != null)
            {
                int first = signs.Count;
                face.Shape(text, start, i, levels[start], signs);
                runs.Add(new(start, i, first, signs.Count, levels[start]));
            }
            face = next;
            start = next == null ? i + 1 : i;
        }
    }

    // Marks stay in the face of their letter, and spaces don't part what could be shaped in one go.
    static Face FaceAt(ReadOnlySpan<char> text, int i, Chain chain, Face? before)
    {
        char c = text[i];
        if (before != null && char.IsLowSurrogate(c))
            return before;
        if (
            before != null
            && (c is ' ' or '\u00a0' or '\u200d' or >= '\ufe00' and <= '\ufe0f' || !LineBreaks.Splits(text, i))
            && before.Has(c)
        )
            return before;
        return chain.For(
            char.IsHighSurrogate(c) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1])
                ? char.ConvertToUtf32(c, text[i + 1])
                : c
        );
    }

    // ---- from signs to lines

    /// <summary>
    /// Fills the lines; room is the width in shares of the size. Answers whether no word had to be torn apart.
    /// </summary>
    internal static bool Wrap(float room)
    {
        lines.Clear();
        widest = 0;
        torn = false;
        for (int start = 0; start <= markup.Text.Length; )
            start = FillLine(start, room);
        return !torn;
    }

    /// <summary>Adds the line that begins there, and answers where the next one does.</summary>
    static int FillLine(int start, float room)
    {
        const int Nowhere = -1;
        const float Rounding = 1e-4f;
        var text = markup.Text;
        float width = 0;
        var line = new Line(start, start, 0); // without the spaces at its end
        var untilBreak = line;
        int lastBreak = Nowhere;
        int i = start;
        for (; i < text.Length && text[i] != '\n'; i++)
        {
            if (i > start && LineBreaks.Before(text, i) && (!keepsPhrases || IsBeforePhrase(text, i)))
            {
                lastBreak = i;
                untilBreak = line;
            }
            bool isSpace = LineBreaks.IsSpace(text[i]) && !spacesCount;
            bool mustStay = i == start || lastBreak == Nowhere && !LineBreaks.Splits(text, i);
            if (!isSpace && !mustStay && width + widths[i] > room + Rounding)
            {
                torn |= lastBreak == Nowhere;
                Close(lastBreak == Nowhere ? line : untilBreak);
                return lastBreak == Nowhere ? i : lastBreak;
            }
            width += widths[i];
            if (!isSpace)
                line = new(start, i + 1, width);
        }
        Close(line);
        return i + 1;
    }

    /// <summary>
    /// Ends the lines between phrases, if that takes no more of them. Where words have blanks, only remarks in brackets
    /// are phrases.
    /// </summary>
    internal static void KeepPhrases(float room)
    {
        int count = lines.Count;
        if (count == 1 || torn || !HasWideSigns(markup.Text) && !markup.Text.Contains('('))
            return;
        keepsPhrases = true;
        if (Wrap(room) && lines.Count == count)
            return;
        keepsPhrases = false;
        Wrap(room);
    }

    static bool IsBeforePhrase(ReadOnlySpan<char> text, int i) =>
        isJapanese ? LineBreaks.BeforeJapanesePhrase(text, i)
        : LineBreaks.IsWide(text[i - 1]) || LineBreaks.IsWide(text[i]) ? LineBreaks.BeforeChinesePhrase(text, i)
        : LineBreaks.BeforeRemark(text, i);

    static bool HasWideSigns(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u3041', '\u9fff');

    static bool IsJapanese(ReadOnlySpan<char> text) => text.ContainsAnyInRange('\u3041', '\u30ff');

    /// <summary>Wraps into the narrowest room that takes no more lines, so that no word is left alone in the last.</summary>
    internal static void EvenOut()
    {
        const float Precision = .25f;
        int count = lines.Count;
        if (count == 1 || torn)
            return;
        float tooNarrow = widest / 2;
        float enough = widest;
        while (enough - tooNarrow > Precision)
        {
            float room = (tooNarrow + enough) / 2;
            if (Wrap(room) && lines.Count == count)
                enough = room;
            else
                tooNarrow = room;
        }
        Wrap(enough);
    }

    static void Close(in Line line)
    {
        lines.Add(line);
        widest = Math.Max(widest, line.Width);
    }

    internal static Vector2 Measure(in TextStyle style, float size) =>
        new Vector2(widest, family.Line + (lines.Count - 1) * LineDistance(style)) * size;

    /// <summary>
    /// From one baseline to the next, in shares of the size. The style's own, unless letters would then lie over those
    /// beneath: some scripts reach far up and down.
    /// </summary>
    static float LineDistance(in TextStyle style)
    {
        const float LeastGap = .03f;
        float distance = style.LineSpacing * family.Line;
        if (lines.Count == 1)
            return distance;
        if (!knowsHeights)
            FindHeights();
        float footAbove = float.PositiveInfinity;
        foreach (var line in lines)
        {
            float foot = 0;
            float top = 0;
            foreach (var sign in heights.AsSpan(line.Start, line.End - line.Start))
            {
                foot = Math.Min(foot, sign.Foot);
                top = Math.Max(top, sign.Top);
            }
            distance = Math.Max(distance, top - footAbove + LeastGap);
            footAbove = foot;
        }
        return distance;
    }

    static void FindHeights()
    {
        if (heights.Length < markup.Text.Length)
            heights = new (float, float)[levels.Length];
        Array.Clear(heights, 0, markup.Text.Length);
        for (int i = 0; i < signs.Count; i++)
        {
            ref var sign = ref signs[i];
            var (foot, top) = sign.Face.HeightsOf(sign.Glyph);
            ref var height = ref heights[sign.At];
            height = (Math.Min(height.Foot, sign.Y + foot), Math.Max(height.Top, sign.Y + top));
        }
        knowsHeights = true;
    }

    /// <summary>The largest size between the style's two at which the text fits, in halves of a unit.</summary>
    internal static float FittingSize(in TextStyle style, Vector2 room)
    {
        if (
            style.SmallestSize <= 0
            || style.SmallestSize >= style.Size
            || room.X <= 0
            || room.Y <= 0
            || Fits(style, room, style.Size)
        )
            return style.Size;
        int low = (int)MathF.Ceiling(style.SmallestSize * 2);
        int high = (int)MathF.Ceiling(style.Size * 2) - 1;
        while (low < high)
        {
            int middle = (low + high + 1) / 2;
            if (Fits(style, room, middle / 2f))
                low = middle;
            else
                high = middle - 1;
        }
        return low / 2f;
    }

    static bool Fits(in TextStyle style, Vector2 room, float size)
    {
        const float letters = 1; // a single line may fill its room up to the height of its letters
        float outline = style.DrawsOutline ? style.OutlineWidth / style.Size * 2 : 0;
        bool whole = Wrap(style.Wrap ? room.X / size - outline : float.PositiveInfinity);
        return whole
            && (widest + outline) * size <= room.X + .01f
            && ((lines.Count - 1) * LineDistance(style) + letters) * size <= room.Y + .01f;
    }

    // ---- from lines to places

    /// <summary>
    /// Puts the wrapped lines into the room, whose lower left corner is 0, 0. Answers where the first one begins.
    /// </summary>
    internal static Vector2 Place(in TextStyle style, float size, Vector2 room, List<PlacedGlyph> to)
    {
        int side = (int)style.Alignment % 3;
        int level = (int)style.Alignment / 3;

        // Panels are not mirrored, so the block stays beside its icon; only within it do Arabic lines begin at the right.
        int sideOfLines = leftward ? 2 - side : side;
        if (style.Listed)
            side = sideOfLines;
        var block = Measure(style, size);
        float left = (room.X - block.X) * side / 2;
        float y = room.Y - (room.Y - block.Y) * level / 2 - family.Ascent * size;
        var start = new Vector2(left + (block.X - lines[0].Width * size) * sideOfLines / 2, y);
        float toNext = LineDistance(style) * size;
        foreach (var line in lines)
        {
            float x = left + (block.X - line.Width * size) * sideOfLines / 2;
            Order(line);
            foreach (var run in order)
                for (int i = run.First; i < run.Last; i++)
                {
                    ref var glyph = ref signs[i];
                    if (glyph.At < line.Start || glyph.At >= line.End)
                        continue;
                    to.Add(
                        new(
                            glyph.Face,
                            glyph.Glyph,
                            glyph.At,
                            (glyph.Level & 1) != 0,
                            x + glyph.X * size,
                            y + glyph.Y * size,
                            glyph.Advance * size,
                            markup.ColourAt(glyph.At)
                        )
                    );
                    x += glyph.Advance * size;
                }
            y -= toNext;
        }
        return start;
    }

    // The runs of a line as they are seen: from the highest level down, neighbours of that level or above change places.
    static void Order(Line line)
    {
        order.Clear();
        int highest = 0;
        foreach (var run in runs)
            if (run.Start < line.End && run.End > line.Start)
            {
                order.Add(run);
                highest = Math.Max(highest, run.Level);
            }
        for (int level = highest; level > 0; level--)
        for (int i = 0; i < order.Count; i++)
        {
            int end = i;
            while (end < order.Count && order[end].Level >= level)
                end++;
            if (end > i + 1)
                order.Reverse(i, end - i);
            i = end;
        }
    }
}
