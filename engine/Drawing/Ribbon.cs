/*
 * Draws a line of world points as one textured band. For each point Draw writes two corners, half
 * a width to either side across the line's direction in the view, and widens the clip-space bounds
 * that it finally hands to the surface. The indices come from a shared table that Strip builds
 * once; a shorter band uses its front part.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>A band through points of the world, always turned to the eye.</summary>
static class Ribbon
{
    static readonly ushort[] strip = Strip(1024);

    /// <summary>
    /// width and colour at each point; u at the first point and for each unit of length; the colour's bytes are
    /// premultiplied.
    /// </summary>
    public static void Draw(
        Surface surface,
        in View view,
        Texture texture,
        Vector4 part,
        ReadOnlySpan<Vector3> points,
        ReadOnlySpan<float> widths,
        ReadOnlySpan<uint> colours,
        float u,
        float uPerUnit
    )
    {
        // Points past the 1024th are left out, as the index table reaches no further.
        int count = Math.Min(points.Length, 1024);
        if (count < 2 || !texture.IsAtHand)
            return;
        var to = surface.Take(count * 2, strip.AsSpan(0, (count - 1) * 6));
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        Vector2 side = default;
        for (int i = 0; i < count; i++)
        {
            var way = points[Math.Min(i + 1, count - 1)] - points[Math.Max(i - 1, 0)];
            Vector2 flat = new(way.X, Vector3.Dot(way, view.Up));
            // Where the neighbours coincide or the line runs straight along the view, the last
            // side found is kept; until one is found it is zero and the band has no width.
            if (flat.LengthSquared() > 1e-10f)
            {
                flat /= flat.Length();
                side = new(-flat.Y, flat.X);
            }
            var half = (Vector3.UnitX * side.X + view.Up * side.Y) * (widths[i] / 2);
            if (i > 0)
                u += Vector3.Distance(points[i], points[i - 1]) * uPerUnit;
            for (int k = 0; k < 2; k++)
            {
                var at = Vector3.Transform(k == 0 ? points[i] + half : points[i] - half, surface.ToClip);
                low = Vector2.Min(low, new(at.X, at.Y));
                high = Vector2.Max(high, new(at.X, at.Y));
                to[i * 2 + k] = new(
                    at,
                    new(part.X + u * (part.Z - part.X), k == 0 ? part.Y : part.W),
                    surface.Fade(colours[i])
                );
            }
        }
        surface.Add(texture, low, high);
    }

    static ushort[] Strip(int points)
    {
        var all = new ushort[(points - 1) * 6];
        // Two triangles join each point to the next: for i = 1 they are 2, 3, 4 and 4, 3, 5.
        for (int i = 0; i < points - 1; i++)
        for (int k = 0; k < 6; k++)
            all[i * 6 + k] = (ushort)(i * 2 + "012213"[k] - '0');
        return all;
    }
}
