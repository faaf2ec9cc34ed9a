using System.Numerics;
using Engine.Assets;

namespace Engine.Clay;

/// <summary>
/// Turns clay into triangles: a net around each lump, then as many edges collapse as the eye won't miss.
/// </summary>
static class Mesher
{
    const int Version = 16; // count up when a mesh comes out differently

    /// <summary>
    /// Tolerance: how far the mesh may stray from the clay, half a pixel at the size of use.
    /// Cell: of the first net, in shares of the thinnest part, and its largest size.
    /// </summary>
    static (float Tolerance, float Cell, float Largest) Settings(Detail detail) =>
        detail switch
        {
            Detail.Battle => (.01f, .75f, .08f),
            Detail.Still => (.0035f, .5f, .045f),
            _ => (.0008f, .3f, .025f),
        };

    /// <summary>isKept: on the disk, for the next one who asks.</summary>
    public static Shape Make(Model model, Detail detail, bool isKept = true)
    {
        var file = new BuiltFile($"clay {detail} {Version}", model.Source, () => Make(model.Pieces, detail).Pack());
        using var stream = file.Open(isKept);
        return Shape.Unpack(stream);
    }

    /// <summary>most: points, and triangles.</summary>
    public static Shape Make(Piece[] pieces, Detail detail, int most = Shape.None - 1)
    {
        for (float coarser = 1; ; coarser *= 1.5f) // very large models get larger triangles, instead of more than a mesh can hold
            if (Make(pieces, detail, coarser, most) is { } shape)
                return shape;
    }

    /// <summary>None if it takes too many triangles.</summary>
    static Shape? Make(Piece[] pieces, Detail detail, float coarser, int most)
    {
        var (tolerance, share, largest) = Settings(detail);
        tolerance = tolerance * coarser;
        share = share * coarser;
        largest = largest * coarser;
        var lumps = pieces.GroupBy(p => p.Lump).Select(g => new Lump([.. g])).ToArray();
        var points = new List<Point>();
        var triangles = new List<ushort>();
        var edges = new List<Edge>();
        for (int n = 0; n < lumps.Length; n++)
        {
            var (mass, lump) = (lumps[n], lumps[n].Pieces);
            float extent = (mass.High - mass.Low).Length();
            if (extent < tolerance * 3.5f)
                continue; // too small to be seen at this size
            float thin = DistanceField.Thin(lump),
                exact = MathF.Min(
                    tolerance,
                    extent
                        * (
                            detail switch
                            {
                                Detail.Battle => .03f,
                                Detail.Still => .02f,
                                _ => .004f,
                            }
                        )
                ); // eyes stay round
            float cell = Math.Clamp(thin * share, MathF.Min(largest * .3f, MathF.Max(thin * .5f, exact * 2)), largest);
            var outlines = lump.Where(p => p.Work == PieceOperation.Keep).ToArray();
            var clay = outlines.Length == 0 ? lump : [.. lump.Where(p => p.Work != PieceOperation.Keep)];
            var net =
                outlines.Length == 0
                    ? SurfaceNet.Around(lump, cell)
                    : MeshCutter.Off(
                        SurfaceNet.Around(clay, cell, (mass.Low, mass.High)),
                        q => -outlines.Max(o => o.Distance(q))
                    );
            // Where a lump sits on clay of the same bone it is cut off, so that its border is a clean line that can be drawn softly.
            var seat = lumps.Take(n).Where(o => o.MovesWith(mass) && o.Meets(mass) && !Same(o.Pieces, lump)).ToArray();
            if (seat.Length > 0)
                net = MeshCutter.Off(net, q => Lump.Distance(seat, q, cell * 3));
            if (net.Triangles.Length == 0)
                continue;
            var (v, t) = new MeshSimplifier(
                net.Points,
                net.Triangles,
                clay,
                exact,
                detail == Detail.Still ? .1f : .008f
            ).Run();
            Add(new(mass, clay, outlines, seat), v, t);
            if (points.Count > most || triangles.Count / 3 > most)
                return null;
        }
        var low = new Vector3(float.MaxValue);
        var high = -low;
        foreach (var p in points)
        {
            low = Vector3.Min(low, p.At);
            high = Vector3.Max(high, p.At);
        }
        return new()
        {
            Points = [.. points],
            Triangles = [.. triangles],
            Edges = [.. edges],
            Balls = Balls(pieces),
            Low = low,
            High = high,
        };

        void Add(LumpParts part, Vector3[] v, int[] t)
        {
            var hidden = v.Select(q =>
                    lumps.Any(o => o != part.Lump && o.Distance(q, 0) < (o.MovesWith(part.Lump) ? -.035f : -.1f))
                )
                .ToArray(); // deep in other clay
            var place = new int[v.Length];
            int from = triangles.Count;
            for (int i = 0; i < t.Length; i += 3)
            {
                if (hidden[t[i]] && hidden[t[i + 1]] && hidden[t[i + 2]])
                    continue;
                for (int k = i; k < i + 3; k++)
                {
                    if (place[t[k]] == 0)
                    {
                        points.Add(VertexBaker.Point(part, lumps, v[t[k]], detail));
                        place[t[k]] = points.Count;
                    }
                    triangles.Add((ushort)(place[t[k]] - 1));
                }
            }
            if (detail != Detail.Battle || (part.Lump.High - part.Lump.Low).Length() > .13f) // smaller ones have no room for steps
                Join(triangles, from, edges, part.Seat.Length + part.Outlines.Length > 0 && detail == Detail.Battle);
        }
    }

    /// <summary>Patches copy the clay they lie on.</summary>
    static bool Same(Piece[] under, Piece[] patch) =>
        patch[^1].Work == PieceOperation.Keep
        && under[0].Form == patch[0].Form
        && under[0].At == patch[0].At
        && under[0].Size == patch[0].Size;

    /// <summary>The pieces that make the shadow: large ones that no larger one hides.</summary>
    static ShadowBall[] Balls(Piece[] pieces)
    {
        var kept = new List<ShadowBall>();
        foreach (var p in pieces.Where(p => p.Solid).OrderByDescending(p => p.Volume))
        {
            var (low, high) = p.Bounds;
            Vector3 centre = (low + high) / 2,
                radius = (high - low) / 2;
            if (kept.Count == 14 || p.Volume < .0064f && kept.Count > 0)
                break;
            if (!kept.Any(k => ((centre - k.Centre) / k.Radius).Length() + .35f * (radius / k.Radius).Length() < 1.15f))
                kept.Add(new(centre, radius, p.Bone));
        }
        return [.. kept];
    }

    static void Join(List<ushort> triangles, int from, List<Edge> edges, bool borders)
    {
        var open = new Dictionary<(ushort, ushort), ushort>();
        for (int i = from; i < triangles.Count; i++)
        {
            ushort a = triangles[i],
                b = triangles[i % 3 == 2 ? i - 2 : i + 1],
                face = (ushort)(i / 3);
            if (open.Remove((b, a), out var other))
                edges.Add(new(a, b, face, other));
            else
                open[(a, b)] = face;
        }
        if (borders)
            foreach (var ((a, b), face) in open)
                edges.Add(new(a, b, face, Shape.None));
    }
}
