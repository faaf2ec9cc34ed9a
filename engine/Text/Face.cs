using HarfBuzzSharp;

namespace Engine.Text;

/// <summary>
/// One font file as a family uses it: with a size, a height and a weight that make it look like its neighbours.
/// </summary>
sealed class Face
{
    static readonly Language language = new("en"); // the same shapes on every machine
    static readonly Feature[] features = [];
    static readonly HarfBuzzSharp.Buffer buffer = new();
    static int count;

    readonly HarfBuzzSharp.Font font;
    readonly Dictionary<ushort, (float Foot, float Top)> heights = [];
    readonly float[] figures = new float[128];
    readonly ushort[] figureGlyphs = new ushort[128];

    internal readonly int Number = count++;
    internal readonly FontFile File;

    /// <summary>
    /// Size against the style's size, share of its width that is kept, rise and added weight in shares of the style's
    /// size.
    /// </summary>
    internal readonly float Size;
    internal readonly float Narrow;
    internal readonly float Rise;
    internal readonly float Fat;

    internal Face(string file, float size, float narrow, float rise, float fat)
    {
        Size = size;
        Narrow = narrow;
        Rise = rise;
        Fat = fat;
        File = FontFile.Open(file);
        font = File.Font;
        for (char c = ' '; c < 127; c++)
            if (font.TryGetNominalGlyph(c, out uint glyph))
                (figureGlyphs[c], figures[c]) = ((ushort)glyph, Width(font.GetHorizontalGlyphAdvance(glyph)));
    }

    internal bool Has(int sign) => font.TryGetNominalGlyph(sign, out _);

    /// <summary>From where to where a glyph reaches above its baseline, in shares of the style's size.</summary>
    internal (float Foot, float Top) HeightsOf(ushort glyph)
    {
        if (heights.TryGetValue(glyph, out var known))
            return known;
        using var path = File.Outline(glyph, Size, Narrow, 0);
        var box = path.TightBounds;
        return heights[glyph] = path.IsEmpty ? default : (-box.Bottom - Fat / 2, -box.Top + Fat / 2);
    }

    float Width(int advance) => advance * Size * Narrow / FontFile.Em + Fat * .5f;

    /// <summary>
    /// Figures never join or kern: a number changes its width only with its digits, and needs no shaping.
    /// </summary>
    internal ShapedGlyph Figure(char c, int at) => new(this, figureGlyphs[c], at, figures[c], 0, Rise, 0);

    /// <summary>Appends the signs of text[start, end) in the order in which they are seen from the left.</summary>
    internal void Shape(ReadOnlySpan<char> text, int start, int end, byte level, ShapedGlyphs signs)
    {
        buffer.ClearContents();
        buffer.Direction = (level & 1) == 0 ? Direction.LeftToRight : Direction.RightToLeft;
        buffer.Language = language;
        buffer.AddUtf16(text, start, end - start);
        buffer.GuessSegmentProperties();
        font.Shape(buffer, features);
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        float x = Size * Narrow / FontFile.Em;
        float y = Size / FontFile.Em;
        for (int i = 0; i < infos.Length; i++)
        {
            float advance = places[i].XAdvance == 0 ? 0 : Width(places[i].XAdvance);
            signs.Add(
                new(
                    this,
                    (ushort)infos[i].Codepoint,
                    (int)infos[i].Cluster,
                    advance,
                    places[i].XOffset * x,
                    places[i].YOffset * y + Rise,
                    level
                )
            );
        }
    }
}

/// <summary>A glyph and the character it stands for. Lengths are shares of the style's size.</summary>
readonly record struct ShapedGlyph(Face Face, ushort Glyph, int At, float Advance, float X, float Y, byte Level);

/// <summary>A list that is filled anew again and again without leaving anything behind.</summary>
sealed class ShapedGlyphs
{
    ShapedGlyph[] items = new ShapedGlyph[256];
    internal int Count;
    internal ref ShapedGlyph this[int i] => ref items[i];

    internal void Add(in ShapedGlyph sign)
    {
        if (Count == items.Length)
            Array.Resize(ref items, Count * 2);
        items[Count++] = sign;
    }
}
