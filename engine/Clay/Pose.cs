/*
 * Turns the world matrices of a model's nodes into bone matrices and moves mesh points with them.
 * Read has to fill the bones before Move looks them up by a point's First and Second; node, bone
 * and matrix share one index.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Engine.Objects;

namespace Engine.Clay;

/// <summary>From bone nodes to moved clay.</summary>
static class Pose
{
    /// <summary>One matrix a bone, from the rest pose to the world.</summary>
    public static void Read(Model model, ReadOnlySpan<Node> nodes, Span<Matrix4x4> bones)
    {
        for (int i = 0; i < bones.Length; i++)
        {
            var matrix = nodes[i].ToWorld;
            var pivot = model.Bones[i].At;
            // Makes the result (p - pivot) turned, plus the node's place: a point at the pivot
            // lands on the node's origin.
            matrix.Translation -= Vector3.TransformNormal(pivot, matrix);
            bones[i] = matrix;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static (Vector3 At, Vector3 Normal) Move(in Point point, ReadOnlySpan<Matrix4x4> bones)
    {
        Vector3 at = Vector3.Transform(point.At, bones[point.First]);
        Vector3 normal = Vector3.TransformNormal(point.Normal, bones[point.First]);
        if (point.Share > .999f)
            return (at, normal);
        return (
            Vector3.Lerp(Vector3.Transform(point.At, bones[point.Second]), at, point.Share),
            Vector3.Lerp(Vector3.TransformNormal(point.Normal, bones[point.Second]), normal, point.Share)
        );
    }
}
