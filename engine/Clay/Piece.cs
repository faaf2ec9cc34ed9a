using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Clay;

public enum Form
{
    Ball,
    Pill,
    Bow,
    Box,
    Cone,
    Ring,
}

/// <summary>
/// What a piece does to its lump: adds clay, presses a dent, or keeps only what lies within it, Round thicker than
/// before (a patch).
/// </summary>
public enum PieceOperation
{
    Add,
    Dent,
    Keep,
}

/// <summary>
/// One piece of clay: its form, its place, the bone it moves with, and the lump it belongs to. Size means, by form:
/// ball and box half extents; pill and bow the way from one end to the other, where a bow bends towards Via; cone
/// (radius below, half height, radius above); ring (radius to the middle of the clay, its thickness).
/// </summary>
public readonly record struct Piece(
    Form Form,
    Vector3 At,
    Vector3 Size,
    Vector3 Via,
    float Round,
    float RoundEnd,
    Quaternion Turn,
    Vector3 Colour,
    float Glow,
    float Melt,
    PieceOperation Work,
    int Bone,
    int Lump
)
{
    /// <summary>Goes from one end to another, so that it is turned by turning its Size.</summary>
    internal bool Long => Form is Form.Pill or Form.Bow;
    public bool Solid => Work == PieceOperation.Add;

    /// <summary>Signed distance from a point to this piece, negative inside.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Distance(Vector3 point)
    {
        var position = point - At;
        if (!Turn.IsIdentity)
            position = Vector3.Transform(position, Quaternion.Conjugate(Turn));
        switch (Form)
        {
            case Form.Ball:
                float k0 = (position / Size).Length();
                float k1 = (position / (Size * Size)).Length();
                return k1 < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : k0 * (k0 - 1) / k1;
            case Form.Pill:
                float share = Math.Clamp(Vector3.Dot(position, Size) / MathF.Max(1e-9f, Size.LengthSquared()), 0, 1);
                return (position - Size * share).Length() - (Round + (RoundEnd - Round) * share);
            case Form.Bow:
                return Bow(position);
            case Form.Box:
                var e = Vector3.Abs(position) - Size + new Vector3(Round);
                return Vector3.Max(e, Vector3.Zero).Length()
                    + MathF.Min(MathF.Max(e.X, MathF.Max(e.Y, e.Z)), 0)
                    - Round;
            case Form.Cone:
                return Cone(
                        new(MathF.Sqrt(position.X * position.X + position.Z * position.Z), position.Y),
                        Size.Y - Round,
                        MathF.Max(0, Size.X - Round),
                        MathF.Max(0, Size.Z - Round)
                    ) - Round;
            default:
                float away = MathF.Sqrt(position.X * position.X + position.Z * position.Z) - Size.X;
                return MathF.Sqrt(away * away + position.Y * position.Y) - Size.Y;
        }
    }

    // The nearest point of a quadratic curve is the root of a cubic equation, solved here in closed form.
    float Bow(Vector3 point)
    {
        Vector3 a = Via;
        Vector3 b = Size - 2 * Via;
        Vector3 d = -point;
        float inverse = 1 / b.LengthSquared();
        float x = inverse * Vector3.Dot(a, b);
        float y = inverse * (2 * a.LengthSquared() + Vector3.Dot(d, b)) / 3;
        float z = inverse * Vector3.Dot(d, a);
        float p = y - x * x;
        float r = x * (2 * x * x - 3 * y) + z;
        float discriminant = r * r + 4 * p * p * p;
        if (discriminant >= 0)
        {
            discriminant = MathF.Sqrt(discriminant);
            return Off(MathF.Cbrt((discriminant - r) / 2) + MathF.Cbrt((-discriminant - r) / 2) - x, a, b, d);
        }
        float step = MathF.Sqrt(-p);
        var (sin, cos) = MathF.SinCos(MathF.Acos(Math.Clamp(r / (p * step * 2), -1, 1)) / 3);
        return MathF.Min(Off((cos + cos) * step - x, a, b, d), Off((-sin * 1.7320508f - cos) * step - x, a, b, d));
    }

    float Off(float t, Vector3 a, Vector3 b, Vector3 d)
    {
        t = Math.Clamp(t, 0, 1);
        return (d + (2 * a + b * t) * t).Length() - (Round + (RoundEnd - Round) * t);
    }

    // In the plane through the axis: x away from it, y along it.
    static float Cone(Vector2 q, float half, float below, float above)
    {
        var side = new Vector2(above - below, 2 * half);
        var cap = new Vector2(q.X - MathF.Min(q.X, q.Y < 0 ? below : above), MathF.Abs(q.Y) - half);
        var top = new Vector2(above, half);
        var wall = q - top + side * Math.Clamp(Vector2.Dot(top - q, side) / side.LengthSquared(), 0, 1);
        float sign = wall.X < 0 && cap.Y < 0 ? -1 : 1;
        return sign * MathF.Sqrt(MathF.Min(cap.LengthSquared(), wall.LengthSquared()));
    }

    /// <summary>A box around the piece, with edges along the axes.</summary>
    public (Vector3 Low, Vector3 High) Bounds
    {
        get
        {
            if (Form == Form.Pill)
            {
                var end = At + Size;
                return (
                    Vector3.Min(At - new Vector3(Round), end - new Vector3(RoundEnd)),
                    Vector3.Max(At + new Vector3(Round), end + new Vector3(RoundEnd))
                );
            }
            if (Form == Form.Bow)
            {
                // A curve leaves the box of its ends at most half as far as the point it bends to.
                Vector3 r = new(MathF.Max(Round, RoundEnd));
                Vector3 start = Vector3.Min(At, At + Size);
                Vector3 stop = Vector3.Max(At, At + Size);
                Vector3 via = At + Via;
                return (
                    start - Vector3.Max(default, start - via) / 2 - r,
                    stop + Vector3.Max(default, via - stop) / 2 + r
                );
            }
            var half = HalfExtents;
            var matrix = Matrix4x4.CreateFromQuaternion(Turn);
            var reach =
                half.X * Vector3.Abs(new(matrix.M11, matrix.M12, matrix.M13))
                + half.Y * Vector3.Abs(new(matrix.M21, matrix.M22, matrix.M23))
                + half.Z * Vector3.Abs(new(matrix.M31, matrix.M32, matrix.M33));
            return (At - reach, At + reach);
        }
    }
    public Vector3 Extent
    {
        get
        {
            var (low, high) = Bounds;
            return high - low;
        }
    }
    public float Volume
    {
        get
        {
            var e = Extent;
            return e.X * e.Y * e.Z;
        }
    }

    Vector3 HalfExtents =>
        Form switch
        {
            Form.Cone => new(MathF.Max(Size.X, Size.Z), Size.Y, MathF.Max(Size.X, Size.Z)),
            Form.Ring => new(Size.X + Size.Y, Size.Y, Size.X + Size.Y),
            _ => Size,
        };

    /// <summary>Half the thinnest extent, which decides how finely the clay has to be cut.</summary>
    public float Thin =>
        Form switch
        {
            Form.Pill or Form.Bow => MathF.Max(MathF.Min(Round, RoundEnd), MathF.Max(Round, RoundEnd) * .35f),
            Form.Cone => MathF.Min(Size.Y, MathF.Max(Size.X, Size.Z) * .7f),
            Form.Ring => Size.Y,
            _ => MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)),
        };

    /// <summary>The same on the other side of the body, for the other bone.</summary>
    public Piece Mirrored(int bone, int lump) =>
        this with
        {
            At = At with { X = -At.X },
            Size = Long ? Size with { X = -Size.X } : Size,
            Via = Via with { X = -Via.X },
            Turn = new(Turn.X, -Turn.Y, -Turn.Z, Turn.W),
            Bone = bone,
            Lump = lump,
        };

    public Piece Scaled(float by) =>
        this with
        {
            At = At * by,
            Size = Size * by,
            Via = Via * by,
            Round = Round * by,
            RoundEnd = RoundEnd * by,
            Melt = Melt * by,
        };
}
