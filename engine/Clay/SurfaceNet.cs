using System.Numerics;

namespace Engine.Clay;

/// <summary>
/// A dense net of triangles around a lump: one point in each cell of a grid that the surface passes, one square across
/// each grid line that it cuts.
/// </summary>
sealed class SurfaceNet
{
    const int Block = 4; // far from the surface one look is enough for a whole block of cells

    public required Vector3[] Points { get; init; }
    public required int[] Triangles { get; init; }

    readonly record struct Grid(Vector3 Low, float Cell, int X, int Y, int Z)
    {
        public int StepY => X;
        public int StepZ => X * Y;

        public Vector3 At(float x, float y, float z) => Low + new Vector3(x, y, z) * Cell;
    }

    /// <summary>within: only the part that lies in this box is needed.</summary>
    public static SurfaceNet Around(Piece[] lump, float cell, (Vector3 Low, Vector3 High)? within = null)
    {
        var margin = new Vector3(cell * 1.5f + lump.Max(piece => piece.Melt) * .3f); // melting swells a little
        var (low, high) = within ?? DistanceField.Bounds(lump);
        low -= margin;
        high += margin;
        var size = (high - low) / cell;
        var grid = new Grid(low, cell, (int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        var field = Measure(lump, grid);
        var number = new int[field.Length];
        var points = Cross(lump, grid, field, number);
        return new() { Points = points, Triangles = Weave(grid, field, number) };
    }

    static float[] Measure(Piece[] lump, Grid grid)
    {
        var field = new float[grid.StepZ * grid.Z];
        for (int bz = 0; bz < grid.Z; bz += Block)
        for (int by = 0; by < grid.Y; by += Block)
        for (int bx = 0; bx < grid.X; bx += Block)
        {
            float far = DistanceField.Distance(lump, grid.At(bx + 1.5f, by + 1.5f, bz + 1.5f));
            bool near = MathF.Abs(far) < grid.Cell * 5.2f;
            for (int z = bz; z < Math.Min(bz + Block, grid.Z); z++)
            for (int y = by; y < Math.Min(by + Block, grid.Y); y++)
            for (int x = bx; x < Math.Min(bx + Block, grid.X); x++)
                field[z * grid.StepZ + y * grid.StepY + x] = near
                    ? DistanceField.Distance(lump, grid.At(x, y, z))
                    : far;
        }
        return field;
    }

    static Vector3[] Cross(Piece[] lump, Grid grid, float[] field, int[] number)
    {
        var points = new List<Vector3>();
        ReadOnlySpan<int> corner =
        [
            0,
            1,
            grid.StepY,
            grid.StepY + 1,
            grid.StepZ,
            grid.StepZ + 1,
            grid.StepZ + grid.StepY,
            grid.StepZ + grid.StepY + 1,
        ];
        for (int z = 0; z < grid.Z - 1; z++)
        for (int y = 0; y < grid.Y - 1; y++)
        for (int x = 0; x < grid.X - 1; x++)
        {
            int i = z * grid.StepZ + y * grid.StepY + x;
            int inside = 0;
            int hits = 0;
            foreach (int c in corner)
                if (field[i + c] < 0)
                    inside++;
            if (inside is 0 or 8)
                continue;
            Vector3 sum = default;
            Vector3 slope = default;
            for (int a = 0; a < 8; a++)
                slope += new Vector3((a & 1) * 2 - 1, (a >> 1 & 1) * 2 - 1, (a >> 2) * 2 - 1) * field[i + corner[a]];
            for (int a = 0; a < 8; a++)
            for (int bit = 1; bit < 8; bit <<= 1) // the twelve edges of the cell
            {
                if ((a & bit) != 0)
                    continue;
                float p = field[i + corner[a]];
                float q = field[i + corner[a | bit]];
                if (p < 0 == q < 0)
                    continue;
                hits++;
                sum +=
                    new Vector3(a & 1, a >> 1 & 1, a >> 2)
                    + new Vector3(bit & 1, bit >> 1 & 1, bit >> 2) * (p / (p - q));
            }
            number[i] = points.Count;
            points.Add(Settle(lump, grid.Low + (new Vector3(x, y, z) + sum / hits) * grid.Cell, slope, grid.Cell));
        }
        return [.. points];
    }

    /// <summary>
    /// Onto the surface itself: the middle of a cell's crossings lies a little inside, which shows as ripples.
    /// </summary>
    static Vector3 Settle(Piece[] lump, Vector3 point, Vector3 slope, float cell)
    {
        float d = DistanceField.Distance(lump, point);
        return MathF.Abs(d) < cell && slope.LengthSquared() > 1e-12f ? point - Vector3.Normalize(slope) * d : point;
    }

    static int[] Weave(Grid grid, float[] field, int[] number)
    {
        var triangles = new List<int>();
        int sy = grid.StepY;
        int sz = grid.StepZ;
        for (int z = 1; z < grid.Z - 1; z++)
        for (int y = 1; y < grid.Y - 1; y++)
        for (int x = 1; x < grid.X - 1; x++)
        {
            int i = z * sz + y * sy + x;
            bool inside = field[i] < 0;
            if (inside != field[i + 1] < 0)
                Square(i - sy - sz, i - sz, i, i - sy, inside);
            if (inside != field[i + sy] < 0)
                Square(i - 1 - sz, i - 1, i, i - sz, inside);
            if (inside != field[i + sz] < 0)
                Square(i - 1 - sy, i - sy, i, i - 1, inside);
        }
        return [.. triangles];

        void Square(int a, int b, int c, int d, bool flip)
        {
            if (flip)
                (b, d) = (d, b);
            triangles.AddRange([number[a], number[c], number[b], number[a], number[d], number[c]]);
        }
    }
}

/// <summary>Cuts away the part of a net where a distance is below 0.</summary>
static class MeshCutter
{
    public static SurfaceNet Off(SurfaceNet net, Func<Vector3, float> distance)
    {
        var points = net.Points.ToList();
        var outside = new List<float>(points.Select(distance));
        if (!outside.Any(d => d < 0))
            return net;
        var triangles = new List<int>();
        var cuts = new Dictionary<(int, int), int>();
        for (int i = 0; i < net.Triangles.Length; i += 3)
        {
            int a = net.Triangles[i];
            int b = net.Triangles[i + 1];
            int c = net.Triangles[i + 2];
            int kept = (outside[a] >= 0 ? 1 : 0) + (outside[b] >= 0 ? 1 : 0) + (outside[c] >= 0 ? 1 : 0);
            if (kept == 0)
                continue;
            if (kept == 3)
            {
                triangles.AddRange([a, b, c]);
                continue;
            }
            while (outside[a] >= 0 != (kept == 1))
                (a, b, c) = (b, c, a); // a is the odd one out
            int ab = Crossing(a, b);
            int ac = Crossing(a, c);
            if (kept == 1)
                triangles.AddRange([a, ab, ac]);
            else
                triangles.AddRange([ab, b, c, ab, c, ac]);
        }
        return new() { Points = [.. points], Triangles = [.. triangles] };

        int Crossing(int a, int b)
        {
            if (a > b)
                (a, b) = (b, a);
            if (cuts.TryGetValue((a, b), out int known))
                return known;
            float from = outside[a];
            float to = outside[b];
            points.Add(Vector3.Lerp(points[a], points[b], from / (from - to)));
            outside.Add(0);
            return cuts[(a, b)] = points.Count - 1;
        }
    }
}
