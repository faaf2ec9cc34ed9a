using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// Collapses the cheapest edge again and again until the next one would stray further than the tolerance.
/// </summary>
sealed class MeshSimplifier
{
    /// <summary>
    /// Mean squared distance to a set of planes, kept as the ten numbers of a symmetric matrix and a weight.
    /// </summary>
    struct Quadric
    {
        double xx,
            xy,
            xz,
            xw,
            yy,
            yz,
            yw,
            zz,
            zw,
            ww,
            weight;

        public void Add(Vector3 n, float d, float w)
        {
            xx += w * n.X * n.X;
            xy += w * n.X * n.Y;
            xz += w * n.X * n.Z;
            xw += w * n.X * d;
            yy += w * n.Y * n.Y;
            yz += w * n.Y * n.Z;
            yw += w * n.Y * d;
            zz += w * n.Z * n.Z;
            zw += w * n.Z * d;
            ww += w * d * d;
            weight += w;
        }

        public void Add(in Quadric o)
        {
            xx += o.xx;
            xy += o.xy;
            xz += o.xz;
            xw += o.xw;
            yy += o.yy;
            yz += o.yz;
            yw += o.yw;
            zz += o.zz;
            zw += o.zw;
            ww += o.ww;
            weight += o.weight;
        }

        public readonly double Error(Vector3 p) =>
            Math.Max(
                0,
                (
                    ww
                    + p.X * (xx * p.X + 2 * (xy * p.Y + xz * p.Z + xw))
                    + p.Y * (yy * p.Y + 2 * (yz * p.Z + yw))
                    + p.Z * (zz * p.Z + 2 * zw)
                ) / weight
            );

        /// <summary>The point nearest to all planes, if they pin one down.</summary>
        public readonly bool Best(out Vector3 p)
        {
            double a = yy * zz - yz * yz,
                b = xz * yz - xy * zz,
                c = xy * yz - xz * yy;
            double d = xx * zz - xz * xz,
                e = xy * xz - xx * yz,
                f = xx * yy - xy * xy,
                det = xx * a + xy * b + xz * c;
            p =
                new Vector3(
                    (float)(a * xw + b * yw + c * zw),
                    (float)(b * xw + d * yw + e * zw),
                    (float)(c * xw + e * yw + f * zw)
                ) / -(float)det;
            return Math.Abs(det) > 1e-4 * weight * weight * weight;
        }
    }

    readonly Vector3[] v,
        lean; // lean: the sum of the face normals around a point
    readonly Vector4[]? tint;
    readonly int[] t,
        head,
        next,
        stamp,
        mark; // head and next: for each point a chain of the triangle corners that use it
    readonly bool[] border;
    readonly Quadric[] planes;
    readonly float tolerance,
        creases;
    readonly PriorityQueue<(int A, int B, int Stamp, Vector3 To), double> queue = new();
    int marks;

    /// <summary>
    /// creases: how dear it is to lose a bend, which shows in the light even where the outline stays.
    /// </summary>
    public MeshSimplifier(Vector3[] points, int[] triangles, Piece[] lump, float tolerance, float creases = .008f)
    {
        v = points;
        t = triangles;
        this.tolerance = tolerance;
        this.creases = creases;
        int n = v.Length;
        head = new int[n];
        next = new int[t.Length];
        stamp = new int[n];
        mark = new int[n];
        border = new bool[n];
        planes = new Quadric[n];
        lean = new Vector3[n];
        tint =
            lump.Select(p => (p.Colour, p.Glow)).Distinct().Count() > 1
                ? [.. v.Select(q => DistanceField.Colour(lump, q))]
                : null;
        Array.Fill(head, -1);
        for (int i = 0; i < t.Length; i++)
        {
            next[i] = head[t[i]];
            head[t[i]] = i;
        }
        for (int i = 0; i < t.Length; i += 3)
        {
            var c = Vector3.Cross(v[t[i + 1]] - v[t[i]], v[t[i + 2]] - v[t[i]]);
            float area = c.Length();
            if (area < 1e-12f)
                continue;
            for (int k = 0; k < 3; k++)
            {
                planes[t[i + k]].Add(c / area, -Vector3.Dot(c / area, v[t[i]]), area);
                lean[t[i + k]] += c;
            }
        }
        HoldBorders();
    }

    /// <summary>A cut edge keeps its line: planes along it, upright on the surface, make leaving it dear.</summary>
    void HoldBorders()
    {
        for (int i = 0; i < t.Length; i++)
        {
            int a = t[i],
                b = After(i);
            if (HasWay(b, a))
                continue;
            border[a] = border[b] = true;
            var along = v[b] - v[a];
            var upright = Vector3.Cross(along, lean[a] + lean[b]);
            if (upright.LengthSquared() < 1e-18f)
                continue;
            upright = Vector3.Normalize(upright);
            float weight = along.LengthSquared() * 60;
            planes[a].Add(upright, -Vector3.Dot(upright, v[a]), weight);
            planes[b].Add(upright, -Vector3.Dot(upright, v[a]), weight);
        }
    }

    int After(int corner) => t[corner % 3 == 2 ? corner - 2 : corner + 1];

    /// <summary>Whether some triangle goes from a to b.</summary>
    bool HasWay(int a, int b)
    {
        for (int c = head[a]; c >= 0; c = next[c])
            if (After(c) == b)
                return true;
        return false;
    }

    public (Vector3[] Points, int[] Triangles) Run()
    {
        for (int i = 0; i < t.Length; i++)
        {
            int a = t[i],
                b = After(i);
            if (a < b || border[a] && border[b])
                Offer(a, b);
        }
        while (queue.TryDequeue(out var e, out _))
        {
            bool fresh = stamp[e.A] + stamp[e.B] == e.Stamp && head[e.A] >= 0 && head[e.B] >= 0;
            // Any other number of shared neighbours would tear or pinch the surface.
            if (
                fresh
                && Shared(e.A, e.B) == (border[e.A] && border[e.B] ? 1 : 2)
                && !Flips(e.A, e.B, e.To)
                && !Flips(e.B, e.A, e.To)
            )
                Merge(e.A, e.B, e.To);
        }
        return Rest();
    }

    (Vector3[], int[]) Rest()
    {
        var number = new Dictionary<int, int>();
        var points = new List<Vector3>();
        var left = new List<int>();
        for (int i = 0; i < t.Length; i += 3)
        {
            int a = t[i],
                b = t[i + 1],
                c = t[i + 2];
            if (a == b || b == c || a == c || head[a] < 0 || head[b] < 0 || head[c] < 0)
                continue;
            foreach (int k in (ReadOnlySpan<int>)[a, b, c])
            {
                if (!number.TryGetValue(k, out int at))
                {
                    number[k] = at = points.Count;
                    points.Add(v[k]);
                }
                left.Add(at);
            }
        }
        return ([.. points], [.. left]);
    }

    void Offer(int a, int b)
    {
        float length = (v[a] - v[b]).LengthSquared(),
            longest = tolerance * 90;
        if (length > longest * longest)
            return; // long thin triangles smear the baked shade of a close view
        var both = planes[a];
        both.Add(planes[b]);
        var middle =
            border[a] == border[b] ? (v[a] + v[b]) / 2
            : border[a] ? v[a]
            : v[b];
        if (border[a] != border[b] || !both.Best(out var to) || (to - middle).LengthSquared() > length)
            to = middle;
        double bend = 1 - Vector3.Dot(lean[a], lean[b]) / (lean[a].Length() * lean[b].Length() + 1e-12f);
        double cost = both.Error(to) + bend * length * creases; // a lost bend shows as a crease
        if (tint != null)
            cost += (tint[a] - tint[b]).LengthSquared() * 4e-4;
        if (cost < tolerance * tolerance)
            queue.Enqueue((a, b, stamp[a] + stamp[b], to), cost);
    }

    bool Flips(int a, int b, Vector3 to)
    {
        for (int c = head[a]; c >= 0; c = next[c])
        {
            int f = c / 3 * 3,
                j = t[f + (c - f + 1) % 3],
                k = t[f + (c - f + 2) % 3];
            if (j == b || k == b)
                continue;
            Vector3 was = Vector3.Cross(v[j] - v[a], v[k] - v[a]),
                now = Vector3.Cross(v[j] - to, v[k] - to);
            if (Vector3.Dot(was, now) < .3f * was.Length() * now.Length())
                return true;
        }
        return false;
    }

    int Shared(int a, int b)
    {
        int count = 0;
        marks++;
        for (int c = head[a]; c >= 0; c = next[c])
        for (int k = 0; k < 3; k++)
            mark[t[c / 3 * 3 + k]] = marks;
        mark[a] = mark[b] = 0;
        for (int c = head[b]; c >= 0; c = next[c])
        for (int k = 0; k < 3; k++)
        {
            int o = t[c / 3 * 3 + k];
            if (mark[o] == marks)
            {
                count++;
                mark[o] = 0;
            }
        }
        return count;
    }

    void Merge(int a, int b, Vector3 to)
    {
        v[a] = to;
        planes[a].Add(planes[b]);
        lean[a] += lean[b];
        stamp[a]++;
        border[a] |= border[b];
        if (tint != null)
            tint[a] = (tint[a] + tint[b]) / 2;
        int keep = -1;
        foreach (int from in (ReadOnlySpan<int>)[head[a], head[b]])
            for (int c = from, after; c >= 0; c = after)
            {
                after = next[c];
                t[c] = a;
                int f = c / 3 * 3,
                    ours = 0;
                for (int k = 0; k < 3; k++)
                    if (t[f + k] == a || t[f + k] == b)
                        ours++;
                if (ours == 1)
                {
                    next[c] = keep;
                    keep = c;
                } // the triangle lives on
                else
                    for (int k = 0; k < 3; k++)
                        if (t[f + k] != a && t[f + k] != b)
                            Unlink(t[f + k], f + k);
            }
        head[a] = keep;
        head[b] = -1;
        marks++;
        for (int c = keep; c >= 0; c = next[c])
        for (int k = 0; k < 3; k++)
        {
            int o = t[c / 3 * 3 + k];
            if (o != a && mark[o] != marks)
            {
                mark[o] = marks;
                Offer(a, o);
            }
        }
    }

    void Unlink(int vertex, int corner)
    {
        if (head[vertex] == corner)
        {
            head[vertex] = next[corner];
            return;
        }
        for (int c = head[vertex]; c >= 0; c = next[c])
            if (next[c] == corner)
            {
                next[c] = next[corner];
                return;
            }
    }
}
