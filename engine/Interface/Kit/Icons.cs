/*
 * Draws an icon from the SVG path data in its entry, either as a widened one-colour silhouette
 * (Rim) or in full (Paint). Both rest on Silhouette, which fills the holes of the shape unless the
 * entry is marked open. Paint works from the back to the front: gaps, ink, then the shape itself,
 * each layer covering part of the one before.
 */
using Engine.Assets;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// Icons are flat shapes on a square grid. They are painted in two tones with the dark line of the plates: gaps that
/// are thinner than the line become ink, wider ones take the second tone.
/// </summary>
static class Icons
{
    public const float Grid = 512;
    const float Ink = 13;

    public static void Rim(SKCanvas canvas, Entry icon, float rim, SKColor colour)
    {
        using var whole = Silhouette(Path(icon), icon.Is("open"));
        // A stroke lies half on each side of the outline, so twice the rim reaches out by one rim;
        // the fill closes the middle.
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = colour,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = rim * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(whole, paint);
    }

    public static void Paint(SKCanvas canvas, Entry icon, SKColor[] light, SKColor shade, SKColor line)
    {
        using var shape = Path(icon);
        using var whole = Silhouette(shape, icon.Is("open"));
        // For an open icon both paths are the same, so no gaps remain and the shape later covers
        // the ink.
        using var gaps = whole.Op(shape, SKPathOp.Difference);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = shade,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(gaps, paint);
        paint.Color = line;
        paint.Style = SKPaintStyle.Stroke;
        // Ink reaches 13 units into a gap from each side: a gap of 20 is filled with it, one of 40
        // keeps 14 units of shade.
        paint.StrokeWidth = Ink * 2;
        canvas.Save();
        // Without the clip the ink would also run around the outside of the icon.
        canvas.ClipPath(whole, SKClipOperation.Intersect, true);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        var area = shape.TightBounds;
        // The shape goes on last and hides the inner half of the stroke. A gradient needs two
        // colours, so a single one is given twice.
        using var shader = SKShader.CreateLinearGradient(
            new(0, area.Top),
            new(0, area.Bottom),
            light.Length == 1 ? [light[0], light[0]] : light,
            null,
            SKShaderTileMode.Clamp
        );
        paint.Style = SKPaintStyle.Fill;
        paint.Shader = shader;
        canvas.DrawPath(shape, paint);
    }

    static SKPath Path(Entry icon) =>
        SKPath.ParseSvgPathData(icon.Needed("d")) ?? throw icon.Wrong("This path can't be read.");

    /// <summary>The shape without its holes.</summary>
    static SKPath Silhouette(SKPath shape, bool open)
    {
        // A copy, because the callers dispose the shape and the silhouette separately.
        if (open)
            return new(shape);
        // Each contour is added as a filled shape of its own, so a hole vanishes in the union with
        // the contour around it.
        using var builder = new SKPath.OpBuilder();
        using var contours = shape.CreateRawIterator();
        // Except for a move, points[0] is where the pen already stands, so the new points begin at
        // 1.
        var points = new SKPoint[4];
        using var one = new SKPathBuilder();
        for (var verb = contours.Next(points); verb != SKPathVerb.Done; verb = contours.Next(points))
            switch (verb)
            {
                case SKPathVerb.Move:
                    End();
                    one.MoveTo(points[0]);
                    break;
                case SKPathVerb.Line:
                    one.LineTo(points[1]);
                    break;
                case SKPathVerb.Quad:
                    one.QuadTo(points[1], points[2]);
                    break;
                case SKPathVerb.Conic:
                    one.ConicTo(points[1], points[2], contours.ConicWeight());
                    break;
                case SKPathVerb.Cubic:
                    one.CubicTo(points[1], points[2], points[3]);
                    break;
                case SKPathVerb.Close:
                    one.Close();
                    break;
            }
        // No move follows the last contour, so it is added here.
        End();
        var whole = new SKPath();
        builder.Resolve(whole);
        return whole;

        // Detaching empties the path builder for the next contour. Fewer than three points enclose
        // nothing and are dropped, as is the empty path before the first move.
        void End()
        {
            using var ring = one.Detach();
            if (ring.PointCount > 2)
                builder.Add(ring, SKPathOp.Union);
        }
    }
}
