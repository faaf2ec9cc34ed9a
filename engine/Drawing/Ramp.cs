/*
 * Blends linearly between the two evenly spaced stops around a share; an empty ramp gives 1, a
 * single stop itself.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Values spread evenly from 0 to 1, straight in between.</summary>
static class Ramp
{
    public static float At(ReadOnlySpan<float> values, float share)
    {
        if (values.Length < 2)
            return values.Length == 0 ? 1 : values[0];
        float at = Math.Clamp(share, 0, 1) * (values.Length - 1);
        // Keeps i + 1 in range: with three values, share 1 gives at = 2 and i = 1, hence the last
        // value.
        int i = Math.Min((int)at, values.Length - 2);
        return values[i] + (values[i + 1] - values[i]) * (at - i);
    }

    public static Vector4 At(ReadOnlySpan<Vector4> values, float share)
    {
        if (values.Length < 2)
            return values.Length == 0 ? Vector4.One : values[0];
        float at = Math.Clamp(share, 0, 1) * (values.Length - 1);
        int i = Math.Min((int)at, values.Length - 2);
        return Vector4.Lerp(values[i], values[i + 1], at - i);
    }
}
