using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// Collapses the cheapest edge again and again until the next one would stray further than the tolerance.
/// A corner is a triangle's use of a point: corners 3, 4 and 5 belong to the second triangle.
/// </summary>
sealed class MeshSimplifier
{
    const int None = -1;

    /// <summary>Of an edge that may collapse, in tolerances. Long thin triangles smear the baked shade of a close view.</summary>
    const float LongestEdge = 90;

    readonly float tolerance;
    readonly float creaseCost;
    readonly Vector3[] points;
    readonly int[] pointOfCorner;

    // For each point a linked list of the corners that use it. A point without corners has been merged into another.
    readonly int[] firstCorner;
    readonly int[] nextCorner;

    // Of each point.
    readonly Quadric[] planes;
    readonly Vector3[] normalSum;
    readonly Vector4[]? colours;
    readonly bool[] isOnBorder;
    readonly int[] mergeCount;
    readonly int[] visit;

    readonly PriorityQueue<(int A, int B, int MergeCount, Vector3 Target), double> collapses = new();
    int lastVisit;

    /// <param name="creaseCost">How dear it is to lose a bend, which shows in the light even where the outline stays.</param>
    public MeshSimplifier(Vector3[] points, int[] triangles, Piece[] lump, float tolerance, float creaseCost = .008f)
    {
        this.points = points;
        pointOfCorner = triangles;
        this.tolerance = tolerance;
        this.creaseCost = creaseCost;
        firstCorner = new int[points.Length];
        nextCorner = new int[triangles.Length];
        mergeCount = new int[points.Length];
        visit = new int[points.Length];
        isOnBorder = new bool[points.Length];
        planes = new Quadric[points.Length];
        normalSum = new Vector3[points.Length];
        bool isColourful = lump.Select(piece => (piece.Colour, piece.Glow)).Distinct().Count() > 1;
        colours = isColourful ? [.. points.Select(point => DistanceField.Colour(lump, point))] : null;
        LinkCorners();
        AddFacePlanes();
        AddBorderPlanes();
    }

    public (Vector3[] Points, int[] Triangles) Run()
    {
        for (int corner = 0; corner < pointOfCorner.Length; corner++)
        {
            int a = pointOfCorner[corner];
            int b = PointAfter(corner);
            // An edge between two triangles comes along twice, an edge on the border only once.
            if (a < b || isOnBorder[a] && isOnBorder[b])
                OfferCollapse(a, b);
        }
        while (collapses.TryDequeue(out var edge, out _))
            if (IsCurrent(edge.A, edge.B, edge.MergeCount) && CanCollapse(edge.A, edge.B, edge.Target))
                Merge(edge.A, edge.B, edge.Target);
        return RemainingMesh();
    }

    // ---- set-up

    void LinkCorners()
    {
        Array.Fill(firstCorner, None);
        for (int corner = 0; corner < pointOfCorner.Length; corner++)
        {
            int point = pointOfCorner[corner];
            nextCorner[corner] = firstCorner[point];
            firstCorner[point] = corner;
        }
    }

    void AddFacePlanes()
    {
        for (int first = 0; first < pointOfCorner.Length; first += 3)
        {
            var origin = points[pointOfCorner[first]];
            var toSecond = points[pointOfCorner[first + 1]] - origin;
            var toThird = points[pointOfCorner[first + 2]] - origin;
            var cross = Vector3.Cross(toSecond, toThird);
            float area = cross.Length();
            if (area < 1e-12f)
                continue;
            var normal = cross / area;
            for (int corner = first; corner < first + 3; corner++)
            {
                planes[pointOfCorner[corner]].AddPlane(normal, -Vector3.Dot(normal, origin), area);
                normalSum[pointOfCorner[corner]] += cross;
            }
        }
    }

    /// <summary>A cut edge keeps its line: planes along it, upright on the surface, make leaving it dear.</summary>
    void AddBorderPlanes()
    {
        for (int corner = 0; corner < pointOfCorner.Length; corner++)
        {
            int a = pointOfCorner[corner];
            int b = PointAfter(corner);
            if (HasEdge(b, a))
                continue;
            isOnBorder[a] = true;
            isOnBorder[b] = true;
            var along = points[b] - points[a];
            var upright = Vector3.Cross(along, normalSum[a] + normalSum[b]);
            if (upright.LengthSquared() < 1e-18f)
                continue;
            upright = Vector3.Normalize(upright);
            float distance = -Vector3.Dot(upright, points[a]);
            float weight = along.LengthSquared() * 60;
            planes[a].AddPlane(upright, distance, weight);
            planes[b].AddPlane(upright, distance, weight);
        }
    }

    // ---- the mesh

    static int FirstCornerOfTriangle(int corner) => corner / 3 * 3;

    /// <summary>The next point around the triangle.</summary>
    int PointAfter(int corner) => pointOfCorner[corner % 3 == 2 ? corner - 2 : corner + 1];

    /// <summary>Whether some triangle goes from a to b.</summary>
    bool HasEdge(int a, int b)
    {
        for (int corner = firstCorner[a]; corner != None; corner = nextCorner[corner])
            if (PointAfter(corner) == b)
                return true;
        return false;
    }

    (Vector3[], int[]) RemainingMesh()
    {
        var newNumbers = new Dictionary<int, int>();
        var keptPoints = new List<Vector3>();
        var triangles = new List<int>();
        for (int first = 0; first < pointOfCorner.Length; first += 3)
        {
            int a = pointOfCorner[first];
            int b = pointOfCorner[first + 1];
            int c = pointOfCorner[first + 2];
            bool isFlat = a == b || b == c || a == c;
            if (isFlat || firstCorner[a] == None || firstCorner[b] == None || firstCorner[c] == None)
                continue;
            foreach (int point in (ReadOnlySpan<int>)[a, b, c])
            {
                if (!newNumbers.TryGetValue(point, out int number))
                {
                    number = keptPoints.Count;
                    newNumbers[point] = number;
                    keptPoints.Add(points[point]);
                }
                triangles.Add(number);
            }
        }
        return ([.. keptPoints], [.. triangles]);
    }

    // ---- collapses

    void OfferCollapse(int a, int b)
    {
        float lengthSquared = (points[a] - points[b]).LengthSquared();
        float longest = tolerance * LongestEdge;
        if (lengthSquared > longest * longest)
            return;
        var bothPlanes = planes[a];
        bothPlanes.Add(planes[b]);
        bool isAlike = isOnBorder[a] == isOnBorder[b]; // otherwise the one on the border stays where it is
        var middle =
            isAlike ? (points[a] + points[b]) / 2
            : isOnBorder[a] ? points[a]
            : points[b];
        if (!isAlike || !bothPlanes.TryFindNearest(out var target) || (target - middle).LengthSquared() > lengthSquared)
            target = middle;
        double bend =
            1 - Vector3.Dot(normalSum[a], normalSum[b]) / (normalSum[a].Length() * normalSum[b].Length() + 1e-12f);
        double cost = bothPlanes.Error(target) + bend * lengthSquared * creaseCost;
        if (colours != null)
            cost += (colours[a] - colours[b]).LengthSquared() * 4e-4;
        if (cost < tolerance * tolerance)
            collapses.Enqueue((a, b, mergeCount[a] + mergeCount[b], target), cost);
    }

    /// <summary>Whether neither point has changed since the collapse was offered.</summary>
    bool IsCurrent(int a, int b, int offeredAt) =>
        mergeCount[a] + mergeCount[b] == offeredAt && firstCorner[a] != None && firstCorner[b] != None;

    bool CanCollapse(int a, int b, Vector3 target)
    {
        // Any other number of shared neighbours would tear or pinch the surface.
        int neighbours = isOnBorder[a] && isOnBorder[b] ? 1 : 2;
        return CountSharedNeighbours(a, b) == neighbours
            && !WouldFlipTriangle(a, b, target)
            && !WouldFlipTriangle(b, a, target);
    }

    /// <summary>Whether a triangle of the moved point turns over, other than those that vanish with the edge.</summary>
    bool WouldFlipTriangle(int moved, int other, Vector3 target)
    {
        for (int corner = firstCorner[moved]; corner != None; corner = nextCorner[corner])
        {
            int first = FirstCornerOfTriangle(corner);
            int second = pointOfCorner[first + (corner - first + 1) % 3];
            int third = pointOfCorner[first + (corner - first + 2) % 3];
            if (second == other || third == other)
                continue;
            var before = Vector3.Cross(points[second] - points[moved], points[third] - points[moved]);
            var after = Vector3.Cross(points[second] - target, points[third] - target);
            if (Vector3.Dot(before, after) < .3f * before.Length() * after.Length())
                return true;
        }
        return false;
    }

    int CountSharedNeighbours(int a, int b)
    {
        lastVisit++;
        for (int corner = firstCorner[a]; corner != None; corner = nextCorner[corner])
        for (int i = 0; i < 3; i++)
            visit[pointOfCorner[FirstCornerOfTriangle(corner) + i]] = lastVisit;
        visit[a] = 0;
        visit[b] = 0;
        int count = 0;
        for (int corner = firstCorner[b]; corner != None; corner = nextCorner[corner])
        for (int i = 0; i < 3; i++)
        {
            int neighbour = pointOfCorner[FirstCornerOfTriangle(corner) + i];
            if (visit[neighbour] != lastVisit)
                continue;
            count++;
            visit[neighbour] = 0;
        }
        return count;
    }

    /// <summary>The second point becomes part of the first.</summary>
    void Merge(int kept, int gone, Vector3 target)
    {
        points[kept] = target;
        planes[kept].Add(planes[gone]);
        normalSum[kept] += normalSum[gone];
        mergeCount[kept]++;
        isOnBorder[kept] |= isOnBorder[gone];
        if (colours != null)
            colours[kept] = (colours[kept] + colours[gone]) / 2;
        MergeCorners(kept, gone);
        OfferNeighbours(kept);
    }

    void MergeCorners(int kept, int gone)
    {
        int merged = None;
        foreach (int start in (ReadOnlySpan<int>)[firstCorner[kept], firstCorner[gone]])
        {
            int corner = start;
            while (corner != None)
            {
                int next = nextCorner[corner];
                pointOfCorner[corner] = kept;
                if (HasOneCornerAt(FirstCornerOfTriangle(corner), kept, gone))
                {
                    nextCorner[corner] = merged;
                    merged = corner;
                }
                else
                    UnlinkTriangle(FirstCornerOfTriangle(corner), kept, gone);
                corner = next;
            }
        }
        firstCorner[kept] = merged;
        firstCorner[gone] = None;
    }

    /// <summary>Whether a triangle survives the merge: with two corners at the merged point nothing is left of it.</summary>
    bool HasOneCornerAt(int first, int kept, int gone)
    {
        int count = 0;
        for (int corner = first; corner < first + 3; corner++)
            if (pointOfCorner[corner] == kept || pointOfCorner[corner] == gone)
                count++;
        return count == 1;
    }

    /// <summary>Takes a vanished triangle from its third point.</summary>
    void UnlinkTriangle(int first, int kept, int gone)
    {
        for (int corner = first; corner < first + 3; corner++)
            if (pointOfCorner[corner] != kept && pointOfCorner[corner] != gone)
                Unlink(pointOfCorner[corner], corner);
    }

    void Unlink(int point, int unlinked)
    {
        if (firstCorner[point] == unlinked)
        {
            firstCorner[point] = nextCorner[unlinked];
            return;
        }
        for (int corner = firstCorner[point]; corner != None; corner = nextCorner[corner])
            if (nextCorner[corner] == unlinked)
            {
                nextCorner[corner] = nextCorner[unlinked];
                return;
            }
    }

    void OfferNeighbours(int point)
    {
        lastVisit++;
        for (int corner = firstCorner[point]; corner != None; corner = nextCorner[corner])
        for (int i = 0; i < 3; i++)
        {
            int neighbour = pointOfCorner[FirstCornerOfTriangle(corner) + i];
            if (neighbour == point || visit[neighbour] == lastVisit)
                continue;
            visit[neighbour] = lastVisit;
            OfferCollapse(point, neighbour);
        }
    }
}
