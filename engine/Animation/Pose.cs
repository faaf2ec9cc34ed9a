using System.Numerics;

namespace Engine.Animation;

/// <summary>What a clip makes of one node: a place, turn and size counted from its rest pose.</summary>
struct Pose
{
    public Vector3 Move;
    public Vector3 Turn;
    public Vector3 Size;
    public static readonly Pose Rest = new() { Size = Vector3.One };

    public static Pose Mix(in Pose a, in Pose b, float share) =>
        new()
        {
            Move = Vector3.Lerp(a.Move, b.Move, share),
            Turn = Vector3.Lerp(a.Turn, b.Turn, share),
            Size = Vector3.Lerp(a.Size, b.Size, share),
        };
}
