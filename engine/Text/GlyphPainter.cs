using SkiaSharp;

namespace Engine.Text;

/// <summary>
/// One glyph to be painted: its size in pixels, the width of the outline around it and how far it stands to the right.
/// </summary>
readonly record struct GlyphRequest(ulong Key, Face Face, ushort Glyph, float Pixels, float Outline, float Shift);

/// <summary>
/// A painted glyph: how much of each pixel it covers, and its upper left corner from the glyph's origin, y down.
/// </summary>
readonly record struct GlyphBitmap(int Left, int Top, int Width, int Height, byte[] Cover);

/// <summary>Paints glyphs into memory. Each thread has its own.</summary>
sealed class GlyphPainter
{
    const int Margin = 1; // clear pixels around each glyph keep its neighbours out when it is drawn between pixels

    [ThreadStatic]
    static GlyphPainter? own;

    readonly SKPaint paint = new()
    {
        IsAntialias = true,
        StrokeJoin = SKStrokeJoin.Round,
        Color = SKColors.White,
    };
    SKBitmap bitmap = null!;
    SKCanvas canvas = null!;

    GlyphPainter() => Grow(128);

    internal static GlyphBitmap Paint(in GlyphRequest sketch) => (own ??= new()).PaintOne(sketch);

    GlyphBitmap PaintOne(in GlyphRequest sketch)
    {
        var face = sketch.Face;
        using var path = face.File.Outline(sketch.Glyph, sketch.Pixels * face.Size, face.Narrow, sketch.Shift);
        if (path.IsEmpty)
            return default;
        float stroke = face.Fat * sketch.Pixels + sketch.Outline * 2;
        var bounds = path.TightBounds;
        int left = (int)MathF.Floor(bounds.Left - stroke / 2) - Margin;
        int top = (int)MathF.Floor(bounds.Top - stroke / 2) - Margin;
        int width = (int)MathF.Ceiling(bounds.Right + stroke / 2) + Margin - left;
        int height = (int)MathF.Ceiling(bounds.Bottom + stroke / 2) + Margin - top;
        if (Math.Max(width, height) > bitmap.Width)
            Grow(Math.Max(width, height));

        canvas.Clear(SKColors.Transparent);
        canvas.ResetMatrix();
        canvas.Translate(-left, -top);
        paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
        paint.StrokeWidth = stroke;
        canvas.DrawPath(path, paint);
        return new(left, top, width, height, Cover(width, height));
    }

    byte[] Cover(int width, int height)
    {
        var bytes = new byte[width * height];
        for (int y = 0; y < height; y++)
            bitmap.GetPixelSpan().Slice(y * bitmap.RowBytes, width).CopyTo(bytes.AsSpan(y * width));
        return bytes;
    }

    void Grow(int size)
    {
        canvas?.Dispose();
        bitmap?.Dispose();
        bitmap = new(new SKImageInfo(size, size, SKColorType.Alpha8, SKAlphaType.Premul));
        canvas = new(bitmap);
    }
}
