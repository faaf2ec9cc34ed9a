using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Objects;

namespace Engine.Physics;

/// <summary>What a cast met. The distance is how far the shape got; the normal points back from the surface.</summary>
public readonly record struct Hit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal)
{
    public Node Node => Collider.Node;
}

// Casts see everything as it stands at the moment of the call. They hit triggers too, and the caster's own colliders.
public static partial class Space
{
    /// <summary>
    /// A ray that is out of a collider again within this length doesn't count as starting inside:
    /// so it can go on from the very point where it met a wall.
    /// </summary>
    const float SkinOfRays = .01f;
    const float Longest = 10000;
    static readonly Comparison<Hit> nearestFirst = static (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Age.CompareTo(b.Collider.Age);

    /// <summary>
    /// Moves a form along a way (of any length but 0) and finds the first collider on the layers of the mask. What the
    /// form overlaps at its start counts only if the form's centre lies inside it: so one who stands too close to a
    /// wall finds the way off it.
    /// </summary>
    public static bool Cast(in Form form, Vector3 way, float distance, int mask, out Hit hit)
    {
        var cast = new Sweep(form, way, distance);
        hit = default;
        bool found = false;
        for (int layer = 0; layer < Groups.Length; layer++)
        {
            if ((mask & 1 << layer) == 0)
                continue;
            var group = Groups[layer];
            for (int i = 0; i < group.Count; i++)
            {
                if (!cast.Bounds.Meets(group.Bounds[i]) || !cast.Meets(group.Items[i], 0, true, out var one))
                    continue;
                if (found && nearestFirst(one, hit) > 0)
                    continue;
                hit = one;
                found = true;
                cast.Shorten(hit.Distance);
            }
        }
        return found;
    }

    /// <summary>
    /// Adds all that the form meets to the list, nearest first, older colliders first among equals; says how many.
    /// What it overlaps at its start comes with distance 0, also if it doesn't move at all.
    /// </summary>
    /// <param name="margins">It also meets the <see cref="Collider.CastMargin"/> around colliders, times this factor.</param>
    public static int CastAll(in Form form, Vector3 way, float distance, int mask, List<Hit> hits, float margins = 0)
    {
        var cast = new Sweep(form, way, distance);
        int before = hits.Count;
        for (int layer = 0; layer < Groups.Length; layer++)
        {
            if ((mask & 1 << layer) == 0)
                continue;
            var group = Groups[layer];
            var bounds = cast.Bounds.Wider(group.WidestMargin * margins);
            for (int i = 0; i < group.Count; i++)
                if (
                    bounds.Meets(group.Bounds[i])
                    && cast.Meets(group.Items[i], group.Items[i].CastMargin * margins, false, out var one)
                )
                    hits.Add(one);
        }
        if (hits.Count > before + 1)
            CollectionsMarshal.AsSpan(hits)[before..].Sort(nearestFirst);
        return hits.Count - before;
    }

    public static bool Ray(Vector3 from, Vector3 way, float distance, int mask, out Hit hit) =>
        Cast(Form.Point(from), way, distance, mask, out hit);

    struct Sweep
    {
        readonly Form form;
        readonly Vector3 way;
        readonly bool ray;
        float distance;
        public Bounds Bounds;

        public Sweep(in Form form, Vector3 way, float distance)
        {
            Renew();
            this.form = form;
            ray = form is { Count: 0, Radius: 0 };
            float length = way.Length();
            if (length > 0 && float.IsFinite(length))
                this.way = way / length;
            Shorten(length > 0 && distance > 0 ? MathF.Min(distance, Longest) : 0);
        }

        public void Shorten(float length)
        {
            distance = length;
            Bounds = new Bounds(form, 0).Swept(way * length);
        }

        public readonly bool Meets(Collider other, float margin, bool nearestOnly, out Hit hit)
        {
            hit = default;
            var still = other.Form.Wider(margin);
            var grown = new MinkowskiSum(still, form);
            var apart = form.Centre - still.Centre;
            if (grown.Holds(apart))
            {
                if (
                    ray
                        ? way != default && !grown.Holds(apart + way * SkinOfRays)
                        : nearestOnly && !still.Contains(form.Centre)
                )
                    return false;
                MinkowskiSum.Flat(still, form, 0).Depth(apart with { Y = 0 }, out var wayOut);
                hit = new(other, 0, still.Nearest(form.Centre), wayOut);
                return true;
            }
            if (distance == 0 || !grown.Meets(apart, way, distance, out float gone, out var normal))
                return false;
            hit = new(other, gone, Touch(still, form, form.Centre + way * gone, normal), normal);
            return true;
        }
    }

    /// <summary>
    /// Where two forms touch, the normal pointing from the first to the second. Of a corner on a side, the corner
    /// tells.
    /// </summary>
    internal static Vector3 Touch(in Form still, Form other, Vector3 at, Vector3 normal)
    {
        other.Centre = at;
        var (mine, myKind) = other.Furthest(-normal);
        var (its, itsKind) = still.Furthest(normal);
        return myKind <= itsKind ? still.Nearest(mine) : other.Nearest(its);
    }
}
