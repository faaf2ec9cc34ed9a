using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Physics;

/// <summary>
/// One form grown by the shape of another, so that the other becomes a mere point. Every question about two forms is
/// then one about a point and a body with straight, parallel sides, rounded by a radius; all answers are exact, none is
/// searched for.
/// </summary>
struct MinkowskiSum
{
    const float Hair = 1e-5f;

    /// <summary>Who stands this deep, by rounding alone, still touches when moving on.</summary>
    const float Touching = -1e-4f;

    [InlineArray(7)]
    struct Sides
    {
        Vector3 first;
    }

    [InlineArray(24)]
    struct Slabs
    {
        Vector4 first;
    }

    readonly record struct Edge(Vector3 Middle, Vector3 Half);

    Sides halves; // the sharp body is every sum of these, each taken -1 to 1 times
    Slabs slabs; // the same body as what lies between pairs of planes: normal, half thickness
    int count;
    int slabCount;
    readonly float radius;

    public MinkowskiSum(in Form still, in Form other, float rim = 0)
        : this(still, other, rim, default) { }

    /// <summary>As seen from above: heights don't count, and every way out is flat.</summary>
    public static MinkowskiSum Flat(in Form still, in Form other, float rim) =>
        new(still.Column, other.Column, rim, new Vector3(0, 1000, 0));

    MinkowskiSum(in Form still, in Form other, float rim, Vector3 upright)
    {
        radius = still.Radius + other.Radius + rim;
        Add(upright);
        foreach (ref readonly var half in still.Halves)
            Add(half);
        foreach (ref readonly var half in other.Halves)
            Add(half);
        MakeSlabs();
    }

    void Add(Vector3 half)
    {
        float length = half.LengthSquared();
        if (length < 1e-9f)
            return;
        for (int i = 0; i < count; i++)
        {
            if (Vector3.Cross(halves[i], half).LengthSquared() > 1e-8f * length * halves[i].LengthSquared())
                continue;
            halves[i] += Vector3.Dot(halves[i], half) > 0 ? half : -half;
            return;
        }
        halves[count++] = half;
    }

    void MakeSlabs()
    {
        for (int i = 1; i < count; i++)
        for (int j = 0; j < i; j++)
            AddSlab(Vector3.Cross(halves[i], halves[j]));
        if (count != 2)
            return;
        var across = new Vector3(slabs[0].X, slabs[0].Y, slabs[0].Z); // a flat body needs its narrow sides as well
        AddSlab(Vector3.Cross(across, halves[0]));
        AddSlab(Vector3.Cross(across, halves[1]));
    }

    void AddSlab(Vector3 normal)
    {
        normal = Vector3.Normalize(normal);
        float half = 0;
        for (int i = 0; i < count; i++)
            half += MathF.Abs(Vector3.Dot(halves[i], normal));
        slabs[slabCount++] = new(normal, half);
    }

    static float Along(in Vector4 slab, Vector3 way) => slab.X * way.X + slab.Y * way.Y + slab.Z * way.Z;

    static Vector3 Normal(in Vector4 slab) => new(slab.X, slab.Y, slab.Z);

    public readonly bool Holds(Vector3 point) => Depth(point, out _) > 0;

    /// <summary>
    /// How far a point must move along the normal to get out; 0 or less if it is outside, and then the normal means
    /// nothing.
    /// </summary>
    public readonly float Depth(Vector3 point, out Vector3 normal)
    {
        normal = default;
        float nearest = float.MinValue;
        for (int i = 0; i < slabCount; i++)
        {
            float along = Along(slabs[i], point);
            float outside = MathF.Abs(along) - slabs[i].W;
            if (outside >= radius)
                return radius - outside;
            if (outside <= nearest)
                continue;
            nearest = outside;
            normal = along < 0 ? -Normal(slabs[i]) : Normal(slabs[i]);
        }
        if (slabCount > 0 && (nearest <= 0 || OverSide(point - normal * nearest)))
            return radius - nearest;
        return radius - NearestEdge(point, out normal);
    }

    /// <summary>How far a point outside gets along a way of length 1 before it touches.</summary>
    public readonly bool Meets(Vector3 from, Vector3 way, float length, out float distance, out Vector3 normal)
    {
        distance = Touching;
        normal = default;
        float leave = length;
        bool entered = false;
        for (int i = 0; i < slabCount; i++)
        {
            float place = Along(slabs[i], from);
            float speed = Along(slabs[i], way);
            float half = slabs[i].W + radius;
            if (MathF.Abs(speed) < 1e-6f)
            {
                if (MathF.Abs(place) >= half)
                    return false;
                continue;
            }
            if (speed < 0)
            {
                place = -place;
                speed = -speed;
            }
            float enter = (-half - place) / speed;
            leave = MathF.Min(leave, (half - place) / speed);
            if (enter >= distance)
            {
                distance = enter;
                entered = true;
                normal = Along(slabs[i], way) > 0 ? -Normal(slabs[i]) : Normal(slabs[i]);
            }
            if (distance > leave)
                return false;
        }
        distance = MathF.Max(0, distance);
        if (radius == 0)
            return entered;
        if (entered && OverSide(from + way * distance - normal * radius))
            return true;
        return MeetsEdge(from, way, length, out distance, out normal);
    }

    readonly bool OverSide(Vector3 point)
    {
        for (int i = 0; i < slabCount; i++)
            if (MathF.Abs(Along(slabs[i], point)) > slabs[i].W + Hair)
                return false;
        return true;
    }

    [SkipLocalsInit]
    readonly float NearestEdge(Vector3 point, out Vector3 normal)
    {
        Span<Edge> edges = stackalloc Edge[84];
        float best = float.MaxValue;
        normal = Vector3.UnitX;
        foreach (ref readonly var edge in edges[..FindEdges(edges)])
        {
            var way = point - edge.Middle;
            float length = edge.Half.LengthSquared();
            if (length > 0)
                way -= edge.Half * Math.Clamp(Vector3.Dot(way, edge.Half) / length, -1, 1);
            float distance = way.Length();
            if (distance >= best)
                continue;
            best = distance;
            normal = distance > 1e-6f ? way / distance : Vector3.UnitX;
        }
        return best;
    }

    [SkipLocalsInit]
    readonly bool MeetsEdge(Vector3 from, Vector3 way, float length, out float distance, out Vector3 normal)
    {
        Span<Edge> edges = stackalloc Edge[84];
        distance = length;
        normal = default;
        bool met = false;
        foreach (ref readonly var edge in edges[..FindEdges(edges)])
            met |= MeetsRod(from - edge.Middle, way, edge.Half, ref distance, ref normal);
        return met;
    }

    /// <summary>A rounded edge is a rod with balls at its ends.</summary>
    readonly bool MeetsRod(Vector3 from, Vector3 way, Vector3 half, ref float best, ref Vector3 normal)
    {
        float length = half.Length();
        var axis = length > 0 ? half / length : default;
        float place = Vector3.Dot(from, axis);
        float speed = Vector3.Dot(way, axis);
        Vector3 besides = from - axis * place;
        Vector3 drift = way - axis * speed;
        if (!MeetsBall(besides, drift, out float distance))
            return false;
        float at = place + speed * MathF.Max(0, distance);
        if (MathF.Abs(at) > length)
        {
            besides = from - axis * MathF.CopySign(length, at);
            drift = way;
            if (!MeetsBall(besides, drift, out distance))
                return false;
        }
        if (distance < Touching || distance > best)
            return false;
        best = distance = MathF.Max(0, distance);
        normal = (besides + drift * distance) / radius;
        return true;
    }

    readonly bool MeetsBall(Vector3 from, Vector3 way, out float distance)
    {
        float a = way.LengthSquared();
        float b = Vector3.Dot(from, way);
        float c = from.LengthSquared() - radius * radius;
        distance = -1;
        if (a < 1e-9f)
            return c < 0;
        float root = b * b - a * c;
        if (root < 0)
            return false;
        distance = (-b - MathF.Sqrt(root)) / a;
        return true;
    }

    /// <summary>Seen along one of its halves the body is a flat ring of corners, and each corner is an edge.</summary>
    readonly int FindEdges(Span<Edge> edges)
    {
        if (count < 2)
        {
            edges[0] = new(default, halves[0] * count);
            return 1;
        }
        int found = 0;
        for (int i = 0; i < count; i++)
        for (int j = 0; j < count; j++)
        {
            if (i == j)
                continue;
            var outward = Vector3.Cross(halves[i], halves[j]);
            var corner = halves[j];
            for (int m = 0; m < count; m++)
            {
                if (m == i || m == j)
                    continue;
                float side = Vector3.Dot(halves[m], outward);
                // Lies in the same side of the body.
                if (side * side < 1e-8f * halves[m].LengthSquared() * outward.LengthSquared())
                    side = Vector3.Dot(Vector3.Cross(halves[i], halves[m]), outward);
                corner += side > 0 ? halves[m] : -halves[m];
            }
            edges[found++] = new(corner, halves[i]);
            edges[found++] = new(-corner, halves[i]);
        }
        return found;
    }
}
