/*
 * Turns one entry of a picture description into a Skia path. Of picks the builder by the entry's
 * name and passes it the numbers read from the entry; the builders keep no state between calls,
 * and the caller owns the path that comes back. A box is placed by its upper left corner, but
 * ball, star and rays by their centre.
 */
using System.Numerics;
using Engine.Assets;
using SkiaSharp;

namespace Engine.Interface;

/// <summary>
/// The outlines that pictures are made of. y runs down from the upper left corner, as in all vector pictures.
/// </summary>
static class Shapes
{
    /// <summary>None if the word names no shape.</summary>
    public static SKPath? Of(Entry entry) =>
        entry.Name switch
        {
            "box" => Box(entry.Pair("at"), entry.Pair("size"), entry.Numbers("round")),
            "ball" => Ball(entry.Pair("at"), entry.Pair("size")),
            "path" => Parse(entry),
            "star" => Star(
                entry.Pair("at"),
                entry.Number("size") / 2,
                entry.Whole("points", 5),
                entry.Number("deep", .5f),
                entry.Number("soft")
            ),
            "rays" => Rays(entry.Pair("at"), entry.Number("size") / 2, entry.Whole("points", 12)),
            _ => null,
        };

    /// <summary>round: one radius, or one for each corner from the upper left on, clockwise.</summary>
    public static SKPath Box(Vector2 at, Vector2 size, float[] round)
    {
        var area = SKRect.Create(at.X, at.Y, size.X, size.Y);
        float most = MathF.Min(size.X, size.Y) / 2;
        var radii = new SKPoint[4];
        for (int i = 0; i < 4; i++)
        {
            // Held between 0 and half the shorter side: in a box of 40 by 20 a radius of 15
            // becomes 10. Only an array of exactly four is read corner by corner; otherwise its
            // first number counts for all.
            float corner = round.Length == 0 ? 0 : MathF.Min(most, MathF.Max(0, round[round.Length == 4 ? i : 0]));
            radii[i] = new(corner, corner);
        }
        using var box = new SKRoundRect();
        box.SetRectRadii(area, radii);
        using var path = new SKPathBuilder();
        path.AddRoundRect(box);
        return path.Detach();
    }

    static SKPath Ball(Vector2 at, Vector2 size)
    {
        using var path = new SKPathBuilder();
        path.AddOval(SKRect.Create(at.X - size.X / 2, at.Y - size.Y / 2, size.X, size.Y));
        return path.Detach();
    }

    static SKPath Parse(Entry entry) =>
        SKPath.ParseSvgPathData(entry.Needed("d"))
        ?? throw entry.Wrong("This path can't be read: it is written as in SVG, M x y L x y ... Z.");

    // deep: how far in the valleys lie; soft: how round the points are.
    static SKPath Star(Vector2 at, float radius, int points, float deep, float soft)
    {
        var corners = new SKPoint[points * 2];
        for (int i = 0; i < corners.Length; i++)
        {
            // Tips and valleys alternate clockwise from straight up: five points give ten corners,
            // 36 degrees apart.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / points);
            float corner = i % 2 == 0 ? radius : radius * deep;
            corners[i] = new(at.X + sin * corner, at.Y - cos * corner);
        }
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners, true);
        var sharp = outline.Detach();
        if (soft <= 0)
            return sharp;
        using var paint = new SKPaint { PathEffect = SKPathEffect.CreateCorner(soft), Style = SKPaintStyle.Fill };
        var round = paint.GetFillPath(sharp);
        // The rounded outline is a path of its own, so the sharp one is released. Should there be
        // none, an empty path goes out, as null from Of means an unknown word.
        sharp.Dispose();
        return round ?? new();
    }

    static SKPath Rays(Vector2 at, float radius, int points)
    {
        using var path = new SKPathBuilder();
        for (int i = 0; i < points; i++)
        {
            path.MoveTo(at.X, at.Y);
            // A ray fills half of its step: with 12 points a step is 30 degrees, and the first ray
            // spans -7.5 to 7.5 degrees around straight up.
            foreach (float edge in (ReadOnlySpan<float>)[i - .25f, i + .25f])
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * edge / points);
                path.LineTo(at.X + sin * radius, at.Y - cos * radius);
            }
            path.Close();
        }
        return path.Detach();
    }
}
