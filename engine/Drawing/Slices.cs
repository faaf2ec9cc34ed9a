/*
 * Lays a sprite out as a single quad or as a grid of three by three, and passes corners and
 * indices to the surface. Draw takes the grid only if scaled borders exist and the size differs
 * from the sprite's own, so that just the middle parts stretch. Both index tables are built once
 * and shared by all calls.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>A sprite as triangles: four corners, or sixteen where borders keep their width.</summary>
public static class Slices
{
    static readonly ushort[] one = [0, 1, 2, 0, 2, 3];
    static readonly ushort[] nine = Nine();

    /// <summary>low, size: where the picture lies; scale: units of that to one layout unit of the borders.</summary>
    public static void Draw(
        Surface surface,
        Sprite? sprite,
        Vector2 low,
        Vector2 size,
        float scale,
        uint colour,
        in Matrix4x4 place,
        float opacity = 1,
        Blend blend = Blend.Normal
    )
    {
        var part = sprite?.Part ?? new(0, 0, 1, 1);
        var high = low + size;
        var border = (sprite?.Border ?? default) * scale;
        // A missing sprite has a zero border, so the first test keeps the second from reading its
        // size.
        if (border == default || size == sprite!.Size * scale)
        {
            surface.Draw(
                sprite?.Texture,
                [
                    new(low, new(part.X, part.W), colour),
                    new(new(high.X, low.Y), new(part.Z, part.W), colour),
                    new(high, new(part.Z, part.Y), colour),
                    new(new(low.X, high.Y), new(part.X, part.Y), colour),
                ],
                one,
                place,
                opacity,
                blend
            );
            return;
        }
        var whole = sprite.Size * scale;
        // Texture share per unit drawn. The scale cancels out: a border of 10 on a sprite 40 wide
        // takes a quarter of the part at any scale.
        var uv = new Vector2(part.Z - part.X, part.W - part.Y) / whole;
        // too small for its borders: they shrink together
        float narrow = Math.Min(1, size.X / Math.Max(1e-6f, border.X + border.Z));
        // With borders of 20 and 20 in a height of 30 this is .75: each gets 15 and the middle row
        // vanishes. The tiny minimum avoids dividing by zero.
        float flat = Math.Min(1, size.Y / Math.Max(1e-6f, border.Y + border.W));
        Span<float> x = [low.X, low.X + border.X * narrow, high.X - border.Z * narrow, high.X];
        Span<float> y = [low.Y, low.Y + border.Y * flat, high.Y - border.W * flat, high.Y];
        Span<float> u = [part.X, part.X + border.X * uv.X, part.Z - border.Z * uv.X, part.Z];
        // Runs from W down to Y, because y counts upwards from the picture's lower edge.
        Span<float> v = [part.W, part.W - border.Y * uv.Y, part.Y + border.W * uv.Y, part.Y];
        Span<Corner> corners = stackalloc Corner[16];
        for (int i = 0; i < 16; i++)
            corners[i] = new(new(x[i & 3], y[i >> 2]), new(u[i & 3], v[i >> 2]), colour);
        surface.Draw(sprite.Texture, corners, nine, place, opacity, blend);
    }

    static ushort[] Nine()
    {
        var all = new List<ushort>();
        for (int i = 0; i < 9; i++)
        {
            // The cell's lower left corner in rows of four: cell 4 starts at 5 and uses 5, 6, 10
            // and 9.
            int at = i % 3 + i / 3 * 4;
            foreach (int corner in (ReadOnlySpan<int>)[0, 1, 5, 0, 5, 4])
                all.Add((ushort)(at + corner));
        }
        return [.. all];
    }
}
