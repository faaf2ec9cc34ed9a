using System.Numerics;

namespace Engine.Clay;

/// <summary>One lump of a model: pieces that melt into each other, and the box they fill.</summary>
sealed class Lump
{
    public Piece[] Pieces { get; }
    public Vector3 Low { get; }
    public Vector3 High { get; }
    readonly int bone; // -1: several

    public Lump(Piece[] pieces)
    {
        Pieces = pieces;
        (Low, High) = DistanceField.Bounds(pieces);
        bone = pieces.All(piece => piece.Bone == pieces[0].Bone) ? pieces[0].Bone : -1;
    }

    /// <summary>Exact up to enough; beyond that only some number above it.</summary>
    public float Distance(Vector3 at, float enough)
    {
        float swell = .05f; // where pieces melt, clay stands out of the box
        var away = Vector3.Max(Vector3.Max(Low - at, at - High), Vector3.Zero).Length() - swell;
        return away > enough ? away : DistanceField.Distance(Pieces, at);
    }

    public static float Distance(Lump[] all, Vector3 at, float enough)
    {
        foreach (var one in all)
            enough = MathF.Min(enough, one.Distance(at, enough));
        return enough;
    }

    public bool MovesWith(Lump other) => bone >= 0 && bone == other.bone;

    public bool Meets(Lump other) =>
        Vector3.Max(Low - other.High, other.Low - High) is var gap && MathF.Max(gap.X, MathF.Max(gap.Y, gap.Z)) < .05f;
}

/// <summary>
/// A lump on its way to triangles. Clay: what gives it its surface; Outlines: what a patch is cut to; Seat: the lumps
/// it sits on.
/// </summary>
readonly record struct LumpParts(Lump Lump, Piece[] Clay, Piece[] Outlines, Lump[] Seat);
