using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>Colours a mesh between two colours.</summary>
static class Tint
{
    /// <summary>From foot to top; a mesh without height takes the top colour.</summary>
    public static void Upright(Mesh mesh, Colour top, Colour foot)
    {
        var corners = CollectionsMarshal.AsSpan(mesh.Corners);
        float low = float.MaxValue;
        float high = float.MinValue;
        foreach (ref readonly var c in corners)
            (low, high) = (MathF.Min(low, c.At.Y), MathF.Max(high, c.At.Y));
        foreach (ref var c in corners)
            c = c with { Colour = Between(foot, top, high > low ? (c.At.Y - low) / (high - low) : 1) };
    }

    public static uint Between(Colour a, Colour b, float share) =>
        Colour.Mix(a, b, Math.Clamp(share, 0, 1)).Premultiplied;
}
