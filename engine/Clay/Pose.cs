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
            var m = nodes[i].ToWorld;
            var pivot = model.Bones[i].At;
            m.Translation -= Vector3.TransformNormal(pivot, m);
            bones[i] = m;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static (Vector3 At, Vector3 Normal) Move(in Point p, ReadOnlySpan<Matrix4x4> bones)
    {
        Vector3 at = Vector3.Transform(p.At, bones[p.First]),
            normal = Vector3.TransformNormal(p.Normal, bones[p.First]);
        if (p.Share > .999f)
            return (at, normal);
        return (
            Vector3.Lerp(Vector3.Transform(p.At, bones[p.Second]), at, p.Share),
            Vector3.Lerp(Vector3.TransformNormal(p.Normal, bones[p.Second]), normal, p.Share)
        );
    }
}
