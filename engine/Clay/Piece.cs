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
        var q = point - At;
        if (!Turn.IsIdentity)
            q = Vector3.Transform(q, Quaternion.Conjugate(Turn));
        switch (Form)
        {
            case Form.Ball:
                float k0 = (q / Size).Length(),
                    k1 = (q / (Size * Size)).Length();
                return k1 < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : k0 * (k0 - 1) / k1;
            case Form.Pill:
                float h = Math.Clamp(Vector3.Dot(q, Size) / MathF.Max(1e-9f, Size.LengthSquared()), 0, 1);
                return (q - Size * h).Length() - (Round + (RoundEnd - Round) * h);
            case Form.Bow:
                return Bow(q);
            case Form.Box:
                var e = Vector3.Abs(q) - Size + new Vector3(Round);
                return Vector3.Max(e, Vector3.Zero).Length()
                    + MathF.Min(MathF.Max(e.X, MathF.Max(e.Y, e.Z)), 0)
                    - Round;
            case Form.Cone:
                return Cone(
                        new(MathF.Sqrt(q.X * q.X + q.Z * q.Z), q.Y),
                        Size.Y - Round,
                        MathF.Max(0, Size.X - Round),
                        MathF.Max(0, Size.Z - Round)
                    ) - Round;
            default:
                float away = MathF.Sqrt(q.X * q.X + q.Z * q.Z) - Size.X;
                return MathF.Sqrt(away * away + q.Y * q.Y) - Size.Y;
        }
    }

    // The nearest point of a quadratic curve is the root of a cubic equation, solved here in closed form.
    float Bow(Vector3 q)
    {
        Vector3 a = Via,
            b = Size - 2 * Via,
            d = -q;
        float k = 1 / b.LengthSquared(),
            x = k * Vector3.Dot(a, b),
            y = k * (2 * a.LengthSquared() + Vector3.Dot(d, b)) / 3,
            z = k * Vector3.Dot(d, a);
        float p = y - x * x,
            r = x * (2 * x * x - 3 * y) + z,
            h = r * r + 4 * p * p * p;
        if (h >= 0)
        {
            h = MathF.Sqrt(h);
            return Off(MathF.Cbrt((h - r) / 2) + MathF.Cbrt((-h - r) / 2) - x, a, b, d);
        }
        float s = MathF.Sqrt(-p);
        var (sin, cos) = MathF.SinCos(MathF.Acos(Math.Clamp(r / (p * s * 2), -1, 1)) / 3);
        return MathF.Min(Off((cos + cos) * s - x, a, b, d), Off((-sin * 1.7320508f - cos) * s - x, a, b, d));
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
                Vector3 r = new(MathF.Max(Round, RoundEnd)),
                    start = Vector3.Min(At, At + Size),
                    stop = Vector3.Max(At, At + Size),
                    via = At + Via;
                return (
                    start - Vector3.Max(default, start - via) / 2 - r,
                    stop + Vector3.Max(default, via - stop) / 2 + r
                );
            }
            var half = HalfExtents;
            var m = Matrix4x4.CreateFromQuaternion(Turn);
            var reach =
                half.X * Vector3.Abs(new(m.M11, m.M12, m.M13))
                + half.Y * Vector3.Abs(new(m.M21, m.M22, m.M23))
                + half.Z * Vector3.Abs(new(m.M31, m.M32, m.M33));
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

/// <summary>Distances to clay of several pieces that melt into each other.</summary>
static class DistanceField
{
    /// <summary>Adds one piece to the distance so far; returns how much of the surface is now that piece.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float Melt(ref float d, in Piece piece, Vector3 q)
    {
        float k = MathF.Max(piece.Melt, 1e-4f),
            other = piece.Distance(q);
        if (!piece.Solid)
        {
            if (piece.Work == PieceOperation.Keep)
                d -= piece.Round;
            else
                other = -other;
            float cut = Math.Clamp(.5f - .5f * (d - other) / k, 0, 1);
            d += (other - d) * cut + k * cut * (1 - cut);
            return piece.Work == PieceOperation.Keep ? 0 : cut;
        }
        float h = Math.Clamp(.5f + .5f * (d - other) / k, 0, 1);
        d += (other - d) * h - k * h * (1 - h);
        return h;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static float Distance(ReadOnlySpan<Piece> lump, Vector3 q)
    {
        float d = 9;
        foreach (ref readonly var p in lump)
            Melt(ref d, p, q);
        return d;
    }

    /// <summary>A box around what the pieces make.</summary>
    public static (Vector3 Low, Vector3 High) Bounds(ReadOnlySpan<Piece> lump)
    {
        Vector3 low = new(float.MaxValue),
            high = new(float.MinValue);
        foreach (ref readonly var p in lump)
        {
            if (p.Work == PieceOperation.Dent)
                continue;
            var b = p.Bounds;
            if (p.Work == PieceOperation.Keep)
            {
                low = Vector3.Max(low - new Vector3(p.Round), b.Low);
                high = Vector3.Min(high + new Vector3(p.Round), b.High);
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
        foreach (ref readonly var p in lump)
            if (p.Work != PieceOperation.Dent)
                thin = p.Work == PieceOperation.Keep ? p.Thin : MathF.Min(thin, p.Thin);
        return thin;
    }

    /// <summary>Colour at a point of the surface; w is the glow.</summary>
    public static Vector4 Colour(ReadOnlySpan<Piece> lump, Vector3 q)
    {
        float d = 9;
        var c = Vector4.One;
        foreach (ref readonly var p in lump)
            c = Vector4.Lerp(c, new(p.Colour, p.Glow), Math.Clamp(Melt(ref d, p, q) * 3 - 1, 0, 1));
        return c;
    }

    public static Vector3 Normal(ReadOnlySpan<Piece> lump, Vector3 q)
    {
        const float s = .003f;
        Vector3 x = new(s, 0, 0),
            y = new(0, s, 0),
            z = new(0, 0, s);
        var g = new Vector3(
            Distance(lump, q + x) - Distance(lump, q - x),
            Distance(lump, q + y) - Distance(lump, q - y),
            Distance(lump, q + z) - Distance(lump, q - z)
        );
        return g.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(g);
    }
}
