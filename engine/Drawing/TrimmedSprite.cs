using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// A small picture with the outline of what is really in it: empty pixels cost as much as full ones, and most pictures
/// are half empty. Rectangles are left, lower, right and upper edge on a square from -1 to 1.
/// </summary>
sealed class TrimmedSprite(Sprite sprite, TrimmedSprite? smaller = null)
{
    public static readonly Vector4 Full = new(-1, -1, 1, 1);

    public Sprite Sprite => sprite;
    public Vector4[] Whole { get; private init; } = [Full];

    /// <summary>In strips, with holes left out: for large ones.</summary>
    public Vector4[] Strips { get; private init; } = [Full];

    /// <summary>The same at the size that suits one so many pixels high, counted from its middle.</summary>
    public TrimmedSprite For(float half) =>
        smaller != null && half * 4 <= sprite.Size.Y * 1.2f ? smaller.For(half) : this;

    /// <summary>Its headings are sides of a body, not turns of a picture.</summary>
    public bool Tumbles { get; init; }

    /// <summary>Height over width.</summary>
    public float Shape => sprite.Size.Y / sprite.Size.X;

    /// <summary>pixels: rgba of a sheet, upper row first; x, y, size: where the picture lies there.</summary>
    public static TrimmedSprite Of(
        Sprite sprite,
        TrimmedSprite? smaller,
        ReadOnlySpan<byte> pixels,
        int width,
        int x,
        int y,
        int size
    )
    {
        if (pixels.IsEmpty)
            return new(sprite, smaller);
        var strips = new List<Vector4>();
        int high = Math.Max(2, size / 12);
        for (int top = 0; top < size; top += high)
        {
            int end = Math.Min(size, top + high);
            var strip = pixels[(((y + top) * width + x) * 4)..];
            foreach (var (from, to) in FullParts(strip, width, size, end - top, leastGap: high))
                strips.Add(new(Share(from), -Share(end), Share(to), -Share(top)));
        }
        if (strips.Count == 0)
            return new(sprite, smaller);
        var all = strips[0];
        foreach (var strip in strips)
            all = new(
                Math.Min(all.X, strip.X),
                Math.Min(all.Y, strip.Y),
                Math.Max(all.Z, strip.Z),
                Math.Max(all.W, strip.W)
            );
        return new(sprite, smaller) { Whole = [all], Strips = [.. strips] };

        float Share(int pixel) => pixel * 2f / size - 1;
    }

    /// <summary>From where to where there is something to be seen, in columns. Narrow gaps belong to it.</summary>
    static List<(int From, int To)> FullParts(ReadOnlySpan<byte> pixels, int width, int columns, int rows, int leastGap)
    {
        var parts = new List<(int From, int To)>();
        for (int column = 0; column < columns; column++)
        {
            if (!Any(pixels, width, column, rows))
                continue;
            if (parts.Count > 0 && column - parts[^1].To < leastGap)
                parts[^1] = (parts[^1].From, column + 1);
            else
                parts.Add((column, column + 1));
        }
        return parts;
    }

    static bool Any(ReadOnlySpan<byte> pixels, int width, int column, int rows)
    {
        for (int i = 0; i < rows; i++)
            if (pixels[(i * width + column) * 4 + 3] > 3)
                return true;
        return false;
    }
}
