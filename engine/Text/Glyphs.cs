using System.Numerics;
using Engine.Drawing;
using Engine.Steps;

namespace Engine.Text;

/// <summary>A glyph's picture in the atlas. The corners count in pixels from the glyph's origin, y up.</summary>
readonly record struct AtlasGlyph(Page? Page, Vector2 Low, Vector2 High, Vector4 Part);

/// <summary>
/// All glyphs that are or were lately to be seen, each painted once for every size in pixels and width of outline.
/// </summary>
static class Glyphs
{
    /// <summary>Larger ones are drawn smaller and stretched.</summary>
    internal const float LargestPixels = 240;

    const int KeptPages = 4;

    static readonly Dictionary<ulong, AtlasGlyph> spots = [];
    static readonly Pages pages = new(KeptPages, Blank, Forget);

    /// <summary>
    /// All kept pages lie on one texture. A window's texts then go out in few calls, whichever pages their letters are on:
    /// a software driver copies 40 KB of its state at each change of the texture.
    /// </summary>
    static readonly Lazy<Texture> sheet = new(() => Texture.Mask(Page.Size, Page.Size * KeptPages));

    static readonly List<GlyphRequest> wanted = [];
    static readonly HashSet<ulong> wantedKeys = [];

    internal static int Count => spots.Count;

    /// <summary>
    /// pixels: size of the text. outline: width in pixels around the letter. quarter: how many quarters of a pixel it
    /// stands to the right.
    /// </summary>
    internal static AtlasGlyph Get(Face face, ushort glyph, float pixels, float outline, int quarter)
    {
        ulong key = Key(face, glyph, pixels, outline, quarter);
        if (spots.TryGetValue(key, out var spot))
        {
            if (spot.Page != null)
                spot.Page.LastUsed = Clock.Frame;
            return spot;
        }
        return Keep(key, GlyphPainter.Paint(Sketch(key, face, glyph)));
    }

    /// <summary>Says that a glyph will be asked for soon; Paint then paints all that are missing at once.</summary>
    internal static void Want(Face face, ushort glyph, float pixels, float outline, int quarter)
    {
        ulong key = Key(face, glyph, pixels, outline, quarter);
        if (!spots.ContainsKey(key) && wantedKeys.Add(key))
            wanted.Add(Sketch(key, face, glyph));
    }

    internal static void PaintWanted()
    {
        if (wanted.Count == 0)
            return;
        var painted = new GlyphBitmap[wanted.Count];
        Cores.Share(painted.Length, i => painted[i] = GlyphPainter.Paint(wanted[i]));
        for (int i = 0; i < painted.Length; i++)
            Keep(wanted[i].Key, painted[i]);
        wanted.Clear();
        wantedKeys.Clear();
    }

    static ulong Key(Face face, ushort glyph, float pixels, float outline, int quarter) =>
        (ulong)face.Number << 48
        | (ulong)glyph << 32
        | (ulong)(uint)(pixels * 8 + .5f) << 16
        | (ulong)(uint)(outline * 8 + .5f) << 2
        | (uint)quarter;

    static GlyphRequest Sketch(ulong key, Face face, ushort glyph) =>
        new(key, face, glyph, (key >> 16 & 0xffff) / 8f, (key >> 2 & 0x3fff) / 8f, (key & 3) / 4f);

    static AtlasGlyph Keep(ulong key, in GlyphBitmap bitmap)
    {
        if (bitmap.Cover == null)
            return spots[key] = default;
        var page = pages.Room(bitmap.Width, bitmap.Height, out int x, out int y);
        page.Put(x, y, bitmap);
        return spots[key] = new(
            page,
            new(bitmap.Left, -bitmap.Top - bitmap.Height),
            new(bitmap.Left + bitmap.Width, -bitmap.Top),
            page.Texture.PartAt(x, y, bitmap.Width, bitmap.Height)
        );
    }

    static Page Blank(int number) =>
        number < KeptPages
            ? new(number, sheet.Value, number * Page.Size, Page.Size)
            : new(number, Texture.Mask(Page.Size, Page.Size), 0, Page.Size);

    static void Forget(Page page)
    {
        foreach (var (key, spot) in spots)
            if (spot.Page == page)
                spots.Remove(key);
    }

    internal static void Shrink() => pages.Shrink();

    internal static Page PageAt(int number) => pages[number];
}
