using System.Numerics;
using Engine.Drawing;
using Engine.Platform;
using Engine.Steps;
using SkiaSharp;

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

    internal static int Count => spots.Count;

    /// pixels: size of the text. outline: width in pixels around the letter. quarter: how many quarters of a pixel it stands to the right.
    internal static Spot Get(Face face, ushort glyph, float pixels, float outline, int quarter)
    {
        uint size = (uint)(pixels * 8 + .5f), around = (uint)(outline * 8 + .5f);
        ulong key = (ulong)face.Number << 48 | (ulong)glyph << 32 | size << 16 | around << 2 | (uint)quarter;
        if (spots.TryGetValue(key, out var spot) && spot.Page?.Lost != true)
        {
            if (spot.Page != null) spot.Page.LastUsed = Clock.Frame;
            return spot;
        }
        return spots[key] = Paint(face, glyph, size / 8f, around / 8f, quarter / 4f);
    }

    static Spot Paint(Face face, ushort glyph, float pixels, float outline, float shift)
    {
        if (!Brush.Paint(face, glyph, pixels, outline, shift)) return default;
        var page = Room(Brush.Width, Brush.Height, out int x, out int y);
        page.Texture.Update(x, y, Brush.Width, Brush.Height, Brush.Pixels);
        return new(page, new(Brush.Left, -Brush.Top - Brush.Height), new(Brush.Left + Brush.Width, -Brush.Top),
            new Vector4(x, y, x + Brush.Width, y + Brush.Height) / Page.Size);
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

/// Paints one glyph at a time into memory, white with soft edges.
static class Brush
{
    const int Margin = 1; // clear pixels around each glyph keep its neighbours out when it is drawn between pixels
    static readonly SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round, Color = SKColors.White };
    static SKBitmap bitmap = new(new SKImageInfo(256, 256, SKColorType.Alpha8, SKAlphaType.Premul));
    static SKCanvas canvas = new(bitmap);
    static byte[] pixels = new byte[256 * 256 * 4];

    internal static int Left, Top, Width, Height;
    internal static ReadOnlySpan<byte> Pixels => pixels.AsSpan(0, Width * Height * 4);

    internal static bool Paint(Face face, ushort glyph, float size, float outline, float shift)
    {
        using var path = face.File.Outline(glyph, size * face.Size, face.Narrow, shift);
        if (path.IsEmpty) return false;
        float stroke = face.Fat * size + outline * 2;
        var bounds = path.TightBounds;
        Left = (int)MathF.Floor(bounds.Left - stroke / 2) - Margin;
        Top = (int)MathF.Floor(bounds.Top - stroke / 2) - Margin;
        Width = (int)MathF.Ceiling(bounds.Right + stroke / 2) + Margin - Left;
        Height = (int)MathF.Ceiling(bounds.Bottom + stroke / 2) + Margin - Top;
        if (Width > bitmap.Width || Height > bitmap.Height) Grow(Math.Max(Width, Height));

        canvas.Clear(SKColors.Transparent);
        canvas.ResetMatrix();
        canvas.Translate(-Left, -Top);
        paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = stroke;
        canvas.DrawPath(path, paint);
        Spread();
        return true;
    }

    static void Spread()
    {
        var cover = bitmap.GetPixelSpan();
        int at = 0;
        for (int y = 0; y < Height; y++)
            foreach (byte c in cover.Slice(y * bitmap.RowBytes, Width))
            {
                pixels[at] = pixels[at + 1] = pixels[at + 2] = pixels[at + 3] = c;
                at += 4;
            }
    }

    static void Grow(int size)
    {
        canvas.Dispose(); bitmap.Dispose();
        bitmap = new(new SKImageInfo(size, size, SKColorType.Alpha8, SKAlphaType.Premul));
        canvas = new(bitmap);
        pixels = new byte[size * size * 4];
    }
}
