using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// Turns clay into triangles: a net around each lump, then as many edges collapse as the eye won't miss.
/// </summary>
sealed class MeshBuilder
{
    const int MostShadowBalls = 14;
    const float SmallestShadowBall = .0064f;

    /// <summary>Smaller lumps have no room for the steps of their outline to show.</summary>
    const float SmallestSoftLump = .13f;

    readonly Piece[] pieces;
    readonly Detail detail;

    /// <summary>How far the mesh may stray from the clay: half a pixel at the size of use.</summary>
    readonly float tolerance;

    /// <summary>Of the first net, in shares of the thinnest part.</summary>
    readonly float cellShare;
    readonly float largestCell;

    readonly Lump[] lumps;
    readonly List<Point> points = [];
    readonly List<ushort> triangles = [];
    readonly List<Edge> edges = [];

    /// <param name="coarser">How many times larger than usual the triangles may be.</param>
    public MeshBuilder(Piece[] pieces, Detail detail, float coarser)
    {
        this.pieces = pieces;
        this.detail = detail;
        (tolerance, cellShare, largestCell) = detail switch
        {
            Detail.Battle => (.01f, .75f, .08f),
            Detail.Still => (.0035f, .5f, .045f),
            _ => (.0008f, .3f, .025f),
        };
        tolerance *= coarser;
        cellShare *= coarser;
        largestCell *= coarser;
        lumps = [.. pieces.GroupBy(piece => piece.Lump).Select(group => new Lump([.. group]))];
    }

    /// <summary>None if it takes more points or triangles than that.</summary>
    public Shape? Build(int most)
    {
        for (int i = 0; i < lumps.Length; i++)
        {
            AddLump(i);
            if (points.Count > most || triangles.Count / 3 > most)
                return null;
        }
        var low = new Vector3(float.MaxValue);
        var high = -low;
        foreach (var point in points)
        {
            low = Vector3.Min(low, point.At);
            high = Vector3.Max(high, point.At);
        }
        return new()
        {
            Points = [.. points],
            Triangles = [.. triangles],
            Edges = [.. edges],
            Balls = ShadowBalls(),
            Low = low,
            High = high,
        };
    }

    void AddLump(int index)
    {
        var lump = lumps[index];
        float extent = (lump.High - lump.Low).Length();
        bool isTooSmallToSee = extent < tolerance * 3.5f;
        if (isTooSmallToSee)
            return;
        float lumpTolerance = MathF.Min(tolerance, extent * LargestErrorShare); // eyes stay round
        float cell = CellSize(lump, lumpTolerance);
        var outlines = lump.Pieces.Where(piece => piece.Work == PieceOperation.Keep).ToArray();
        var clay =
            outlines.Length == 0 ? lump.Pieces : [.. lump.Pieces.Where(piece => piece.Work != PieceOperation.Keep)];
        var seat = LumpsUnder(index);

        var net = outlines.Length == 0 ? SurfaceNet.Around(clay, cell) : PatchNet(lump, clay, outlines, cell);
        // Where a lump sits on clay of the same bone it is cut off, so that its border is a clean line that can be drawn softly.
        if (seat.Length > 0)
            net = MeshCutter.Off(net, point => Lump.Distance(seat, point, cell * 3));
        if (net.Triangles.Length == 0)
            return;
        float creaseCost = detail == Detail.Still ? .1f : .008f;
        var simplifier = new MeshSimplifier(net.Points, net.Triangles, clay, lumpTolerance, creaseCost);
        var (simplePoints, simpleTriangles) = simplifier.Run();
        AddTriangles(new(lump, clay, outlines, seat), simplePoints, simpleTriangles);
    }

    /// <summary>How far the mesh of a lump may stray from it, in shares of its extent.</summary>
    float LargestErrorShare =>
        detail switch
        {
            Detail.Battle => .03f,
            Detail.Still => .02f,
            _ => .004f,
        };

    float CellSize(Lump lump, float lumpTolerance)
    {
        float thinnest = DistanceField.Thin(lump.Pieces);
        float smallest = MathF.Min(largestCell * .3f, MathF.Max(thinnest * .5f, lumpTolerance * 2));
        return Math.Clamp(thinnest * cellShare, smallest, largestCell);
    }

    /// <summary>The part of the clay that lies within all outlines.</summary>
    static SurfaceNet PatchNet(Lump lump, Piece[] clay, Piece[] outlines, float cell) =>
        MeshCutter.Off(
            SurfaceNet.Around(clay, cell, (lump.Low, lump.High)),
            point => -outlines.Max(outline => outline.Distance(point))
        );

    Lump[] LumpsUnder(int index)
    {
        var lump = lumps[index];
        return
        [
            .. lumps
                .Take(index)
                .Where(under => under.MovesWith(lump) && under.Meets(lump) && !IsPatchOn(under.Pieces, lump.Pieces)),
        ];
    }

    /// <summary>Patches copy the clay they lie on.</summary>
    static bool IsPatchOn(Piece[] under, Piece[] patch) =>
        patch[^1].Work == PieceOperation.Keep
        && under[0].Form == patch[0].Form
        && under[0].At == patch[0].At
        && under[0].Size == patch[0].Size;

    /// <summary>Adds those that other clay doesn't hide.</summary>
    void AddTriangles(LumpParts parts, Vector3[] newPoints, int[] newTriangles)
    {
        const int NotAdded = -1;
        bool[] isHidden = [.. newPoints.Select(point => IsDeepInOtherClay(parts.Lump, point))];
        var added = new int[newPoints.Length];
        Array.Fill(added, NotAdded);
        int firstTriangleCorner = triangles.Count;
        for (int i = 0; i < newTriangles.Length; i += 3)
        {
            var corners = newTriangles.AsSpan(i, 3);
            if (isHidden[corners[0]] && isHidden[corners[1]] && isHidden[corners[2]])
                continue;
            foreach (int point in corners)
            {
                if (added[point] == NotAdded)
                {
                    added[point] = points.Count;
                    points.Add(VertexBaker.Point(parts, lumps, newPoints[point], detail));
                }
                triangles.Add((ushort)added[point]);
            }
        }
        if (detail != Detail.Battle || (parts.Lump.High - parts.Lump.Low).Length() > SmallestSoftLump)
        {
            bool isCut = parts.Seat.Length + parts.Outlines.Length > 0;
            AddEdges(firstTriangleCorner, withBorders: isCut && detail == Detail.Battle);
        }
    }

    bool IsDeepInOtherClay(Lump own, Vector3 point) =>
        lumps.Any(lump => lump != own && lump.Distance(point, 0) < (lump.MovesWith(own) ? -.035f : -.1f));

    /// <summary>Finds the edges of all triangles from a corner on.</summary>
    void AddEdges(int firstCorner, bool withBorders)
    {
        var open = new Dictionary<(ushort, ushort), ushort>();
        for (int i = firstCorner; i < triangles.Count; i++)
        {
            ushort a = triangles[i];
            ushort b = triangles[i % 3 == 2 ? i - 2 : i + 1];
            ushort triangle = (ushort)(i / 3);
            if (open.Remove((b, a), out var other))
                edges.Add(new(a, b, triangle, other));
            else
                open[(a, b)] = triangle;
        }
        if (withBorders)
            foreach (var ((a, b), triangle) in open)
                edges.Add(new(a, b, triangle, Shape.None));
    }

    /// <summary>The pieces that make the shadow: large ones that no larger one hides.</summary>
    ShadowBall[] ShadowBalls()
    {
        var balls = new List<ShadowBall>();
        foreach (var piece in pieces.Where(piece => piece.Solid).OrderByDescending(piece => piece.Volume))
        {
            if (balls.Count == MostShadowBalls || piece.Volume < SmallestShadowBall && balls.Count > 0)
                break;
            var (low, high) = piece.Bounds;
            var centre = (low + high) / 2;
            var radius = (high - low) / 2;
            if (!balls.Any(IsHiddenBy))
                balls.Add(new(centre, radius, piece.Bone));

            bool IsHiddenBy(ShadowBall ball) =>
                ((centre - ball.Centre) / ball.Radius).Length() + .35f * (radius / ball.Radius).Length() < 1.15f;
        }
        return [.. balls];
    }
}
