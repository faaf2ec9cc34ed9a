using System.Numerics;

namespace Engine.Clay;

/// A parallel view from the south, Pitch degrees downwards: x stays right, depth and height both go up the picture.
/// Scale: pixels a unit. Centre: the point in the middle of the picture.
public readonly record struct Lens(float Pitch, float Scale, Vector3 Centre, int Width, int Height)
{
    /// How the room is seen in battle: at this slope cells 1.23 long look square.
    public const float BattlePitch = 54.4f;

    /// Towards the viewer, and up the picture.
    public Vector3 Eye { get { var (s, c) = MathF.SinCos(Pitch * MathF.PI / 180); return new(0, s, -c); } }
    public Vector3 Up { get { var (s, c) = MathF.SinCos(Pitch * MathF.PI / 180); return new(0, c, s); } }

    /// In pixels from the upper left corner; z grows towards the viewer, in units.
    public Vector3 Screen(Vector3 p)
    {
        p -= Centre;
        return new(Width / 2f + p.X * Scale, Height / 2f - Vector3.Dot(p, Up) * Scale, Vector3.Dot(p, Eye));
    }
}
