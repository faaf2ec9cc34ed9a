using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>
/// What triangles must have in common to go out together. IsLive: not triangles, but graphics that draw themselves.
/// </summary>
readonly record struct Kind(bool IsLive, Texture? Texture, Blend Blend, Look Look, Vector4 Clip);

/// <summary>Triangles of many widgets that go out in one call, already where they belong on the screen.</summary>
sealed class Batch
{
    readonly List<Vector4> boxes = [];
    Vector4 around;
    Corner[] corners = new Corner[256];
    ushort[] triangles = new ushort[384];
    int triangleCount;

    public Kind Kind { get; private set; }
    public int Count { get; private set; }

    /// <summary>Numbers of the pieces that draw themselves.</summary>
    public readonly List<int> Live = [];

    public void Reset(in Kind kind)
    {
        Kind = kind;
        Count = 0;
        triangleCount = 0;
        Live.Clear();
        boxes.Clear();
    }

    public void Cover(in Vector4 box)
    {
        around = boxes.Count == 0 ? box : Boxes.Around(around, box);
        boxes.Add(box);
    }

    public bool Covers(in Vector4 box)
    {
        if (!Boxes.Meet(around, box))
            return false;
        for (int i = 0; i < boxes.Count; i++)
            if (Boxes.Meet(boxes[i], box))
                return true;
        return false;
    }

    /// <summary>pixels: how many lie on a unit, if the corners shall stand on whole ones.</summary>
    public void Add(ReadOnlySpan<Corner> from, ReadOnlySpan<int> order, in DisplayItem piece, float pixels)
    {
        if (Count + from.Length > corners.Length)
            Array.Resize(ref corners, Math.Max(corners.Length * 2, Count + from.Length));
        if (triangleCount + order.Length > triangles.Length)
            Array.Resize(ref triangles, Math.Max(triangles.Length * 2, triangleCount + order.Length));
        var matrix = new Matrix3x2(
            piece.Place.M11,
            piece.Place.M12,
            piece.Place.M21,
            piece.Place.M22,
            piece.Place.M41,
            piece.Place.M42
        );
        bool upright = pixels > 0 && matrix is { M11: 1, M22: 1, M12: 0, M21: 0 };
        uint share = (uint)(piece.Opacity * 256);
        var to = corners.AsSpan(Count, from.Length);
        for (int i = 0; i < to.Length; i++)
        {
            var at = Vector2.Transform(from[i].At, matrix);
            if (upright)
                at = new(MathF.Round(at.X * pixels) / pixels, MathF.Round(at.Y * pixels) / pixels);
            to[i] = new(at, from[i].Uv, Surface.Fade(from[i].Colour, share));
        }
        var ids = triangles.AsSpan(triangleCount, order.Length);
        for (int i = 0; i < ids.Length; i++)
            ids[i] = (ushort)(Count + order[i]);
        Count += from.Length;
        triangleCount += order.Length;
    }

    public void Send(Surface surface) =>
        surface.Draw(
            Kind.Texture,
            corners.AsSpan(0, Count),
            triangles.AsSpan(0, triangleCount),
            Matrix4x4.Identity,
            1,
            Kind.Blend,
            Kind.Look
        );
}
