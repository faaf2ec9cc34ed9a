using System.Numerics;
using Engine.Drawing;
using Engine.Platform;
using Engine.Steps;

namespace Engine.Text;

/// A glyph's picture in the atlas. The corners count in pixels from the glyph's origin, y up.
readonly record struct Spot(Page? Page, Vector2 Low, Vector2 High, Vector4 Part);

/// A texture full of glyphs, filled in rows. When it is given up for new ones, its age changes and texts that used it ask again.
sealed class Page(int number)
{
    internal const int Size = 1024;
    readonly List<(int Y, int Height, int Used)> rows = [];
    readonly bool seen = Gpu.Ready;

    internal readonly int Number = number;
    internal readonly Texture Texture = Texture.Of(Size, Size, []);
    internal int Age { get; private set; }
    internal long LastUsed;
    /// Made before there was a window, so that its pictures are on no card.
    internal bool Lost => !seen && Gpu.Ready;

    internal void Empty() { rows.Clear(); Age++; }

    internal bool Take(int width, int height, out int x, out int y)
    {
        int best = -1;
        for (int i = 0; i < rows.Count; i++)
            if (rows[i].Used + width <= Size && rows[i].Height >= height && rows[i].Height <= height * 5 / 4 + 2
                && (best < 0 || rows[i].Height < rows[best].Height)) best = i;
        if (best < 0)
        {
            int top = rows.Count > 0 ? rows[^1].Y + rows[^1].Height : 0, tall = Math.Min(height + 3 & ~3, Size - top);
            if (tall < height) { x = y = 0; return false; }
            best = rows.Count;
            rows.Add((top, tall, 0));
        }
        (x, y) = (rows[best].Used, rows[best].Y);
        rows[best] = rows[best] with { Used = x + width };
        return true;
    }
}

/// All glyphs that are or were lately to be seen, each painted once for every size in pixels and width of outline.
static class Glyphs
{
    const int PagesKept = 6;
    /// Larger ones are drawn smaller and stretched.
    internal const float LargestPixels = 240;

    static readonly Dictionary<ulong, Spot> spots = [];
    static readonly List<Page> pages = [];
    static readonly List<Sketch> wanted = [];
    static readonly HashSet<ulong> wantedKeys = [];

    internal static int Count => spots.Count;

    /// pixels: size of the text. outline: width in pixels around the letter. quarter: how many quarters of a pixel it stands to the right.
    internal static Spot Get(Face face, ushort glyph, float pixels, float outline, int quarter)
    {
        ulong key = Key(face, glyph, pixels, outline, quarter);
        if (Known(key, out var spot))
        {
            if (spot.Page != null) spot.Page.LastUsed = Clock.Frame;
            return spot;
        }
        return Keep(key, Brush.Paint(Sketch(key, face, glyph)));
    }

    /// Says that a glyph will be asked for soon; Paint then paints all that are missing at once.
    internal static void Want(Face face, ushort glyph, float pixels, float outline, int quarter)
    {
        ulong key = Key(face, glyph, pixels, outline, quarter);
        if (!Known(key, out _) && wantedKeys.Add(key)) wanted.Add(Sketch(key, face, glyph));
    }

    internal static void PaintWanted()
    {
        if (wanted.Count == 0) return;
        var painted = new Painted[wanted.Count];
        Parallel.For(0, painted.Length, i => painted[i] = Brush.Paint(wanted[i]));
        for (int i = 0; i < painted.Length; i++) Keep(wanted[i].Key, painted[i]);
        wanted.Clear(); wantedKeys.Clear();
    }

    static ulong Key(Face face, ushort glyph, float pixels, float outline, int quarter) =>
        (ulong)face.Number << 48 | (ulong)glyph << 32 | (ulong)(uint)(pixels * 8 + .5f) << 16 | (ulong)(uint)(outline * 8 + .5f) << 2 | (uint)quarter;
    static Sketch Sketch(ulong key, Face face, ushort glyph) =>
        new(key, face, glyph, (key >> 16 & 0xffff) / 8f, (key >> 2 & 0x3fff) / 8f, (key & 3) / 4f);

    static bool Known(ulong key, out Spot spot) => spots.TryGetValue(key, out spot) && spot.Page?.Lost != true;

    static Spot Keep(ulong key, in Painted p)
    {
        if (p.Bytes == null) return spots[key] = default;
        var page = Room(p.Width, p.Height, out int x, out int y);
        page.Texture.Update(x, y, p.Width, p.Height, p.Bytes);
        return spots[key] = new(page, new(p.Left, -p.Top - p.Height), new(p.Left + p.Width, -p.Top), new Vector4(x, y, x + p.Width, y + p.Height) / Page.Size);
    }

    static Page Room(int width, int height, out int x, out int y)
    {
        for (int i = pages.Count - 1; i >= 0; i--)
            if (!pages[i].Lost && pages[i].Take(width, height, out x, out y)) { pages[i].LastUsed = Clock.Frame; return pages[i]; }
        var page = Free();
        page.LastUsed = Clock.Frame;
        page.Take(width, height, out x, out y);
        return page;
    }

    // The page unseen for longest gives way. What this picture or the last one shows stays, whatever it costs.
    static Page Free()
    {
        var oldest = pages.MinBy(p => p.Lost ? -1 : p.LastUsed);
        if (oldest == null || !oldest.Lost && (pages.Count < PagesKept || oldest.LastUsed >= Clock.Frame - 1))
        {
            pages.Add(new(pages.Count));
            return pages[^1];
        }
        foreach (var (key, spot) in spots) if (spot.Page == oldest) spots.Remove(key);
        oldest.Empty();
        if (oldest.Lost) pages[oldest.Number] = oldest = new(oldest.Number);
        return oldest;
    }

    internal static Page PageAt(int number) => pages[number];
}
