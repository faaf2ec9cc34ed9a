/*
 * Colours each corner of a mesh by where it falls along a line through the middle of the mesh's
 * bounds. Change measures the bounds, picks the line's two ends from angle, projects each corner
 * onto the line with GetProjectivePoint and mixes the two colours by its distance from the start.
 * The colours that the corners had before are replaced, alpha included. The setters go through Set
 * of MeshEffect, which asks the graphic to redraw.
 */
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Interface;

namespace Qel.UI;

/// <summary>
/// Two colours across a graphic, in any direction. Shifted, the colours start anew where they run out.
/// </summary>
public sealed class GradientAngle : MeshEffect
{
    [Stored]
    public Colour startColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.White;

    [Stored]
    public Colour endColor
    {
        get;
        set => Set(ref field, value);
    } = Colour.Black;

    /// <summary>In degrees. 0: from the right edge to the left one.</summary>
    [Stored]
    public float angle
    {
        get;
        set => Set(ref field, value);
    }

    [Stored]
    public float offset
    {
        get;
        set => Set(ref field, value);
    }

    public override void Change(Mesh mesh)
    {
        var corners = CollectionsMarshal.AsSpan(mesh.Corners);
        Vector2 low = new(float.MaxValue);
        Vector2 high = new(float.MinValue);
        foreach (ref readonly var c in corners)
            (low, high) = (Vector2.Min(low, c.At), Vector2.Max(high, c.At));
        Vector2 middle = (low + high) / 2;
        Vector2 half = (high - low) / 2;

        int quarter = (int)(angle / 90);
        bool odd = quarter % 2 != 0;
        float rest = angle - 90 * quarter;
        float slope = MathF.Tan((odd ? 90 - rest : rest) * MathF.PI / 180);
        var far = odd ? half with { X = -half.X } : half;
        Vector2 start = GetProjectivePoint(default, slope, far);
        Vector2 end = GetProjectivePoint(default, slope, -far);
        float length = Vector2.Distance(start, end);
        // Just the fraction counts, and the sign does not: 1.25 and -.25 both shift by a quarter.
        float shift = MathF.Abs(offset) % 1;
        // At 180 the line starts at the right edge as it does at 0, so swapping the colours turns
        // the run round.
        var (from, to) = quarter % 4 <= 1 ? (startColor, endColor) : (endColor, startColor);
        foreach (ref var c in corners)
        {
            float share =
                length > 0 ? Vector2.Distance(start, GetProjectivePoint(default, slope, c.At - middle)) / length : 0;
            if (shift != 0)
                share = (share + shift) % 1;
            c = c with { Colour = Tint.Between(from, to, share) };
        }
    }

    /// <summary>The foot of the perpendicular from pOut onto the line through pLine with slope k.</summary>
    public static Vector2 GetProjectivePoint(Vector2 pLine, float k, Vector2 pOut)
    {
        // The formula below divides by the slope, so a level line is answered apart.
        if (k == 0)
            return new(pOut.X, pLine.Y);
        float x = (k * pLine.X + pOut.X / k + pOut.Y - pLine.Y) / (k + 1 / k);
        return new(x, -(x - pOut.X) / k + pOut.Y);
    }
}
