using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Clay;

/// <summary>Distances to clay of several pieces that melt into each other.</summary>
static class DistanceField
{
    /// <summary>Adds one piece to the distance so far; returns how much of the surface is now that piece.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float Melt(ref float distance, in Piece piece, Vector3 point)
    {
        float melt = MathF.Max(piece.Melt, 1e-4f);
        float other = piece.Distance(point);
        if (!piece.Solid)
        {
            if (piece.Work == PieceOperation.Keep)
                distance -= piece.Round;
            else
                other = -other;
            float cut = Math.Clamp(.5f - .5f * (distance - other) / melt, 0, 1);
            distance += (other - distance) * cut + melt * cut * (1 - cut);
            return piece.Work == PieceOperation.Keep ? 0 : cut;
        }
        float share = Math.Clamp(.5f + .5f * (distance - other) / melt, 0, 1);
        distance += (other - distance) * share - melt * share * (1 - share);
        return share;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Distance(ReadOnlySpan<Piece> lump, Vector3 point)
    {
        float distance = 9;
        foreach (ref readonly var piece in lump)
            Melt(ref distance, piece, point);
        return distance;
    }

    /// <summary>A box around what the pieces make.</summary>
    public static (Vector3 Low, Vector3 High) Bounds(ReadOnlySpan<Piece> lump)
    {
        Vector3 low = new(float.MaxValue);
        Vector3 high = new(float.MinValue);
        foreach (ref readonly var piece in lump)
        {
            if (piece.Work == PieceOperation.Dent)
                continue;
            var b = piece.Bounds;
            if (piece.Work == PieceOperation.Keep)
            {
                low = Vector3.Max(low - new Vector3(piece.Round), b.Low);
                high = Vector3.Min(high + new Vector3(piece.Round), b.High);
            }
            else
            {
                low = Vector3.Min(low, b.Low);
                high = Vector3.Max(high, b.High);
            }
        }
        return (low, high);
    }

    /// <summary>Half the thinnest extent of any of its parts.</summary>
    public static float Thin(ReadOnlySpan<Piece> lump)
    {
        float thin = 9;
        foreach (ref readonly var piece in lump)
            if (piece.Work != PieceOperation.Dent)
                thin = piece.Work == PieceOperation.Keep ? piece.Thin : MathF.Min(thin, piece.Thin);
        return thin;
    }

    /// <summary>Colour at a point of the surface; w is the glow.</summary>
    public static Vector4 Colour(ReadOnlySpan<Piece> lump, Vector3 point)
    {
        float distance = 9;
        var colour = Vector4.One;
        foreach (ref readonly var piece in lump)
            colour = Vector4.Lerp(
                colour,
                new(piece.Colour, piece.Glow),
                Math.Clamp(Melt(ref distance, piece, point) * 3 - 1, 0, 1)
            );
        return colour;
    }

    public static Vector3 Normal(ReadOnlySpan<Piece> lump, Vector3 point)
    {
        const float step = .003f;
        Vector3 x = new(step, 0, 0);
        Vector3 y = new(0, step, 0);
        Vector3 z = new(0, 0, step);
        var slope = new Vector3(
            Distance(lump, point + x) - Distance(lump, point - x),
            Distance(lump, point + y) - Distance(lump, point - y),
            Distance(lump, point + z) - Distance(lump, point - z)
        );
        return slope.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(slope);
    }
}
