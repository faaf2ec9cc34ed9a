/*
 * Builds, compares and combines boxes by plain corner arithmetic, for clipping, hit tests and
 * batching. Corners are not put in order again, so an empty overlap stays a box whose low lies
 * above its high.
 */
using System.Numerics;

namespace Engine.Interface;

/// <summary>Upright boxes in layout units, as lower left and upper right corner.</summary>
static class Boxes
{
    public static readonly Vector4 Everywhere = new(float.MinValue, float.MinValue, float.MaxValue, float.MaxValue);

    /// <summary>Around a rectangle that stands somewhere in the world.</summary>
    public static Vector4 Of(in Matrix4x4 place, Vector2 low, Vector2 high)
    {
        var middle = (low + high) / 2;
        var half = (high - low) / 2;
        var at = new Vector2(
            middle.X * place.M11 + middle.Y * place.M21 + place.M41,
            middle.X * place.M12 + middle.Y * place.M22 + place.M42
        );
        // Absolute values make this hold for turned rectangles: half a size of (3, 1) after a
        // quarter turn reaches (1, 3).
        var reach = new Vector2(
            MathF.Abs(half.X * place.M11) + MathF.Abs(half.Y * place.M21),
            MathF.Abs(half.X * place.M12) + MathF.Abs(half.Y * place.M22)
        );
        return new(at - reach, at.X + reach.X, at.Y + reach.Y);
    }

    /// <summary>
    /// Boxes that only share an edge do not meet.
    /// </summary>
    public static bool Meet(in Vector4 a, in Vector4 b) => a.X < b.Z && b.X < a.Z && a.Y < b.W && b.Y < a.W;

    /// <summary>
    /// The lower and left edges belong to the box, the upper and right ones do not.
    /// </summary>
    public static bool Holds(in Vector4 box, Vector2 p) => p.X >= box.X && p.Y >= box.Y && p.X < box.Z && p.Y < box.W;

    public static Vector4 Common(in Vector4 a, in Vector4 b) =>
        new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y), MathF.Min(a.Z, b.Z), MathF.Min(a.W, b.W));

    public static Vector4 Around(in Vector4 a, in Vector4 b) =>
        new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.Z, b.Z), MathF.Max(a.W, b.W));
}
