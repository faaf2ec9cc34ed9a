using System.Numerics;
using Engine.Assets;

namespace Engine.Clay;

/// Turns clay into triangles: a net around each lump, then as many edges collapse as the eye won't miss.
static class Mesher
{
    const int Version = 9; // count up when a mesh comes out differently

    /// Tolerance: how far the mesh may stray from the clay, half a pixel at the size of use. Fine: size of the net's cells.
    static (float Tolerance, float Fine) Settings(Detail detail) => detail switch
    {
        Detail.Battle => (.0075f, 1), Detail.Still => (.0035f, .8f), _ => (.0008f, .5f)
    };

    public static Shape Make(Model model, Detail detail)
    {
        return Shape.Unpack(Content.Built($"clay {detail} {Version}", model.Source, () => Make(model.Pieces, detail).Pack()));
    }

    public static Shape Make(Piece[] pieces, Detail detail)
    {
        var (tolerance, fine) = Settings(detail);
        var lumps = pieces.GroupBy(p => p.Lump).Select(g => g.ToArray()).ToArray();
        var points = new List<Point>();
        var triangles = new List<ushort>();
        var edges = new List<Edge>();
        for (int n = 0; n < lumps.Length; n++)
        {
            var lump = lumps[n];
            var (from, to) = Lump.Bounds(lump);
            float extent = (to - from).Length();
            if (extent < tolerance * 3.5f) continue; // too small to be seen at this size
            float thin = Lump.Thin(lump), exact = MathF.Min(tolerance, extent * (detail == Detail.Menu ? .004f : .02f)); // eyes stay round
            float cell = MathF.Min(Math.Clamp(thin * .6f, .016f, .05f) * fine, MathF.Max(thin * .5f, exact * 2));
            var outlines = lump.Where(p => p.Work == Work.Keep).ToArray();
            var clay = outlines.Length == 0 ? lump : [.. lump.Where(p => p.Work != Work.Keep)];
            var net = outlines.Length == 0 ? Net.Around(lump, cell) : Cut.Off(Net.Around(clay, cell, (from, to)), q => -outlines.Max(o => o.Distance(q)));
            // Where a lump sits on clay of the same bone it is cut off, so that its border can be drawn softly.
            var seat = detail != Detail.Menu ? lumps.Take(n).Where(o => Rigid(o, lump) && !Same(o, lump)).ToArray() : [];
            if (seat.Length > 0) net = Cut.Off(net, q => seat.Min(o => Lump.Distance(o, q)));
            if (net.Triangles.Length == 0) continue;
            var (v, t) = new Collapse(net.Points, net.Triangles, clay, exact, detail == Detail.Still ? .1f : .008f).Run();
            Add(new(lump, clay, outlines, seat), v, t);
            if (points.Count > Shape.None - 1 || triangles.Count / 3 >= Shape.None) throw new InvalidOperationException("A model with so many pieces needs more points than a mesh can hold.");
        }
        var low = new Vector3(float.MaxValue); var high = -low;
        foreach (var p in points) { low = Vector3.Min(low, p.At); high = Vector3.Max(high, p.At); }
        return new() { Points = [.. points], Triangles = [.. triangles], Edges = [.. edges], Balls = Balls(pieces), Low = low, High = high };

        void Add(Part part, Vector3[] v, int[] t)
        {
            var hidden = v.Select(q => lumps.Any(o => o != part.Lump && Lump.Distance(o, q) < (Rigid(o, part.Lump) ? -.035f : -.1f))).ToArray(); // deep in other clay
            var place = new int[v.Length];
            int from = triangles.Count;
            for (int i = 0; i < t.Length; i += 3)
            {
                if (hidden[t[i]] && hidden[t[i + 1]] && hidden[t[i + 2]]) continue;
                for (int k = i; k < i + 3; k++)
                {
                    if (place[t[k]] == 0) { points.Add(Bake(part, lumps, v[t[k]], detail)); place[t[k]] = points.Count; }
                    triangles.Add((ushort)(place[t[k]] - 1));
                }
            }
            Join(triangles, from, edges, part.Seat.Length + part.Outlines.Length > 0 && detail == Detail.Battle);
        }
    }

    /// Both move with the same single bone.
    static bool Rigid(Piece[] a, Piece[] b) => a.All(p => p.Bone == a[0].Bone) && b.All(p => p.Bone == a[0].Bone);

    /// Patches copy the clay they lie on.
    static bool Same(Piece[] under, Piece[] patch) =>
        patch[^1].Work == Work.Keep && under[0].Form == patch[0].Form && under[0].At == patch[0].At && under[0].Size == patch[0].Size;

    /// A lump on its way to triangles. Clay: what gives it its surface; Outlines: what a patch is cut to; Seat: the lumps it sits on.
    readonly record struct Part(Piece[] Lump, Piece[] Clay, Piece[] Outlines, Piece[][] Seat);

    static Point Bake(in Part part, Piece[][] lumps, Vector3 q, Detail detail)
    {
        var normal = Lump.Normal(part.Clay, q);
        var colour = Lump.Colour(part.Clay, q);
        var (first, second, share) = Bind(part.Clay, q);
        var open = Open(lumps, q, normal);
        open += (Vector3.One - open) * colour.W;
        // Lifted a hair off the clay it sits on, or the two surfaces would fight along the border.
        foreach (var under in part.Seat) if (Lump.Distance(under, q) is < .006f and var d) q += Lump.Normal(under, q) * (.006f - d);
        if (part.Outlines.Length > 0) q += normal * Thickness(part.Outlines, q, detail);
        if (detail == Detail.Menu) normal = Dented(q, normal);
        return new(q, normal, Pack(new Vector3(colour.X, colour.Y, colour.Z) * open), share, colour.W > .01f ? 1 + colour.W : 0, first, second);
    }

    /// Of a patch: swelling from its border inwards, and everywhere thick enough to hide the coarse triangles beneath it.
    static float Thickness(Piece[] outlines, Vector3 q, Detail detail)
    {
        float thick = outlines.Sum(o => o.Round);
        if (detail != Detail.Menu) return MathF.Max(.009f, thick);
        float inside = Math.Clamp(-outlines.Max(o => o.Distance(q)) / MathF.Max(.01f, thick * 1.5f), 0, 1);
        return .0015f + thick * inside * (2 - inside);
    }

    /// Thumbs leave shallow dents; only the light shows them, so they cost nothing.
    static Vector3 Dented(Vector3 q, Vector3 n)
    {
        foreach (var f in (ReadOnlySpan<Vector3>)[new(12, 5, -7), new(-6, 13, 6), new(7, -8, 11), new(-19, 6, 16), new(10, 21, -4)])
            n += f * (MathF.Cos(Vector3.Dot(q, f) + f.X) * .0012f);
        return Vector3.Normalize(n);
    }

    /// How much sky a point sees past the clay close above it. Shade is cool, not black.
    static Vector3 Open(Piece[][] lumps, Vector3 q, Vector3 n)
    {
        float open = 1;
        for (int k = 1; k <= 3; k++)
        {
            float step = .06f * k, near = 9;
            foreach (var l in lumps) near = MathF.Min(near, Lump.Distance(l, q + n * step));
            open -= MathF.Max(0, step - near) * (2.2f / k);
        }
        open = Math.Clamp(open, .35f, 1);
        return new(open, open, open + (1 - open) * .25f);
    }

    /// The two bones whose clay shapes this point most, and the share of the first.
    static (byte, byte, float) Bind(Piece[] lump, Vector3 q)
    {
        Span<float> weights = stackalloc float[64];
        weights.Clear();
        foreach (ref readonly var p in lump.AsSpan())
        {
            if (!p.Solid) continue;
            float f = Math.Clamp(1 - p.Distance(q) / (.06f + p.Melt), 1e-3f, 1);
            weights[p.Bone] = MathF.Max(weights[p.Bone], f * f);
        }
        int a = 0, b = 0;
        for (int i = 1; i < weights.Length; i++) if (weights[i] > weights[a]) a = i;
        for (int i = 0; i < weights.Length; i++) if (i != a && (b == a || weights[i] > weights[b])) b = i;
        return weights[b] < 1e-4f ? ((byte)a, (byte)a, 1) : ((byte)a, (byte)b, weights[a] / (weights[a] + weights[b]));
    }

    static uint Pack(Vector3 c)
    {
        c = Vector3.Clamp(c, Vector3.Zero, Vector3.One) * 255 + new Vector3(.5f);
        return (uint)c.X | (uint)c.Y << 8 | (uint)c.Z << 16 | 0xff000000;
    }

    /// The pieces that make the shadow: large ones that no larger one hides.
    static ShadowBall[] Balls(Piece[] pieces)
    {
        var kept = new List<ShadowBall>();
        foreach (var p in pieces.Where(p => p.Solid).OrderByDescending(p => p.Volume))
        {
            var (low, high) = p.Bounds;
            Vector3 centre = (low + high) / 2, radius = (high - low) / 2;
            if (kept.Count == 14 || p.Volume < .0064f && kept.Count > 0) break;
            if (!kept.Any(k => ((centre - k.Centre) / k.Radius).Length() + .35f * (radius / k.Radius).Length() < 1.15f)) kept.Add(new(centre, radius, p.Bone));
        }
        return [.. kept];
    }

    static void Join(List<ushort> triangles, int from, List<Edge> edges, bool borders)
    {
        var open = new Dictionary<(ushort, ushort), ushort>();
        for (int i = from; i < triangles.Count; i++)
        {
            ushort a = triangles[i], b = triangles[i % 3 == 2 ? i - 2 : i + 1], face = (ushort)(i / 3);
            if (open.Remove((b, a), out var other)) edges.Add(new(a, b, face, other)); else open[(a, b)] = face;
        }
        if (borders) foreach (var ((a, b), face) in open) edges.Add(new(a, b, face, Shape.None));
    }
}
