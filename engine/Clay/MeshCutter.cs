/*
 * Trims a triangle net along the zero line of a distance, leaving the side at 0 or above. Off
 * measures each point once, then Cut keeps, drops or splits each triangle by its corners' signs.
 * PointOnEdge appends the new points, so old point numbers stay valid.
 */
using System.Numerics;

namespace Engine.Clay;

/// <summary>Cuts away the part of a net where a distance is below 0.</summary>
sealed class MeshCutter
{
    readonly List<Vector3> points;
    readonly List<float> distances;
    readonly List<int> triangles = [];
    readonly Dictionary<(int, int), int> pointOfCutEdge = [];

    MeshCutter(SurfaceNet net, List<float> distances)
    {
        points = [.. net.Points];
        this.distances = distances;
    }

    public static SurfaceNet Off(SurfaceNet net, Func<Vector3, float> distance)
    {
        List<float> distances = [.. net.Points.Select(distance)];
        if (!distances.Exists(one => one < 0))
            return net;
        var cutter = new MeshCutter(net, distances);
        for (int i = 0; i < net.Triangles.Length; i += 3)
            cutter.Cut(net.Triangles[i], net.Triangles[i + 1], net.Triangles[i + 2]);
        // Points of dropped triangles stay in, unused; MeshSimplifier leaves them out of its
        // result.
        return new() { Points = [.. cutter.points], Triangles = [.. cutter.triangles] };
    }

    void Cut(int a, int b, int c)
    {
        int kept = (IsKept(a) ? 1 : 0) + (IsKept(b) ? 1 : 0) + (IsKept(c) ? 1 : 0);
        if (kept == 0)
            return;
        if (kept == 3)
        {
            triangles.AddRange([a, b, c]);
            return;
        }
        // Turning the corners in a circle keeps the triangle's facing. With two kept, a ends as
        // the one cut away.
        while (IsKept(a) != (kept == 1))
            (a, b, c) = (b, c, a); // until a is the odd one out
        int cutAB = PointOnEdge(a, b);
        int cutAC = PointOnEdge(a, c);
        if (kept == 1)
            triangles.AddRange([a, cutAB, cutAC]);
        else
            triangles.AddRange([cutAB, b, c, cutAB, c, cutAC]);
    }

    bool IsKept(int point) => distances[point] >= 0;

    /// <summary>Where the edge is cut. Neighbouring triangles share the point.</summary>
    int PointOnEdge(int a, int b)
    {
        // Neighbours run along their shared edge in opposite directions; sorting gives both the
        // same key.
        if (a > b)
            (a, b) = (b, a);
        if (pointOfCutEdge.TryGetValue((a, b), out int known))
            return known;
        // Only one end is below 0, so the divisor isn't 0: distances 3 and -1 cut at 3/4.
        float from = distances[a];
        float to = distances[b];
        int added = points.Count;
        points.Add(Vector3.Lerp(points[a], points[b], from / (from - to)));
        distances.Add(0);
        pointOfCutEdge[(a, b)] = added;
        return added;
    }
}
