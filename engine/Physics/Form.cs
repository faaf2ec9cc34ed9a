using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Engine.Physics;

/// <summary>
/// A place and a shape: a point, ball, capsule or box. Colliders have one, and casts move one through the world.
/// </summary>
public struct Form
{
    /// <summary>Boxes as thin as paper still have an inside.</summary>
    const float Thinnest = 1e-4f;

    [InlineArray(3)]
    struct Three
    {
        Vector3 first;
    }

    public Vector3 Centre;
    Three halves;
    internal int Count;
    public float Radius { get; private set; }

    public static Form Point(Vector3 at) => new() { Centre = at };

    public static Form Ball(Vector3 centre, float radius) => new() { Centre = centre, Radius = Math.Max(0, radius) };

    /// <summary>The ends are the centres of its two balls; they may coincide.</summary>
    public static Form Capsule(Vector3 end, Vector3 otherEnd, float radius)
    {
        var form = Ball((end + otherEnd) / 2, radius);
        form.halves[0] = (otherEnd - end) / 2;
        form.Count = form.halves[0].LengthSquared() > 1e-10f ? 1 : 0;
        return form;
    }

    public static Form Box(Vector3 centre, Vector3 halfSize, Quaternion turn)
    {
        var half = Vector3.Max(Vector3.Abs(halfSize), new(Thinnest));
        var form = new Form { Centre = centre, Count = 3 };
        form.halves[0] = Vector3.Transform(new(half.X, 0, 0), turn);
        form.halves[1] = Vector3.Transform(new(0, half.Y, 0), turn);
        form.halves[2] = Vector3.Transform(new(0, 0, half.Z), turn);
        return form;
    }

    public static Form Box(Vector3 centre, Vector3 halfSize) => Box(centre, halfSize, Quaternion.Identity);

    /// <summary>
    /// From the centre to the middle of three sides of a box, or to one end of a capsule's core. They stand upright on
    /// each other.
    /// </summary>
    [UnscopedRef]
    internal readonly ReadOnlySpan<Vector3> Halves => ((ReadOnlySpan<Vector3>)halves)[..Count];

    /// <summary>Half the size of the upright box around it.</summary>
    internal readonly Vector3 Reach
    {
        get
        {
            var reach = new Vector3(Radius);
            foreach (ref readonly var half in Halves)
                reach += Vector3.Abs(half);
            return reach;
        }
    }

    /// <summary>The point itself if it lies inside.</summary>
    public readonly Vector3 Nearest(Vector3 point)
    {
        var way = point - Centre;
        var core = Centre;
        foreach (ref readonly var half in Halves)
            core += half * Math.Clamp(Vector3.Dot(way, half) / half.LengthSquared(), -1, 1);
        float distance = Vector3.Distance(core, point);
        return distance <= Radius ? point : core + (point - core) * (Radius / distance);
    }

    // Rounding moves a point by a little.
    public readonly bool Contains(Vector3 point) => Vector3.DistanceSquared(Nearest(point), point) < 1e-8f;

    /// <summary>
    /// The middle of the corner, edge or side that lies furthest along a way, and which of these it is (0, 1, 2).
    /// </summary>
    internal readonly (Vector3 Middle, int Kind) Furthest(Vector3 way)
    {
        var at = Centre + way * Radius;
        int kind = 0;
        foreach (ref readonly var half in Halves)
        {
            float along = Vector3.Dot(half, way);
            if (along * along < 1e-6f * half.LengthSquared())
                kind++;
            else
                at += along > 0 ? half : -half;
        }
        return (at, kind);
    }

    internal readonly Form Wider(float by)
    {
        var wider = this;
        wider.Radius += by;
        return wider;
    }

    /// <summary>Stretched up and down without end: what is left of it when heights don't count.</summary>
    internal readonly Form Column
    {
        get
        {
            var flat = this;
            flat.Centre.Y = 0;
            for (int i = 0; i < Count; i++)
                flat.halves[i].Y = 0;
            return flat;
        }
    }
}
