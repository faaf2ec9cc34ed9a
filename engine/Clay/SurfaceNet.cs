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
        var distances = MeasureDistances(lump, grid);
        var pointOfCell = new int[distances.Length];
        var points = FindPoints(lump, grid, distances, pointOfCell);
        return new() { Points = points, Triangles = ConnectPoints(grid, distances, pointOfCell) };
    }

    /// <summary>From each corner of the grid to the surface; below 0 inside the clay.</summary>
    static float[] MeasureDistances(Piece[] lump, Grid grid)
    {
        var distances = new float[grid.StepZ * grid.Z];
        for (int blockZ = 0; blockZ < grid.Z; blockZ += Block)
        for (int blockY = 0; blockY < grid.Y; blockY += Block)
        for (int blockX = 0; blockX < grid.X; blockX += Block)
        {
            float fromMiddle = DistanceField.Distance(lump, grid.At(blockX + 1.5f, blockY + 1.5f, blockZ + 1.5f));
            bool isNearSurface = MathF.Abs(fromMiddle) < grid.Cell * 5.2f;
            for (int z = blockZ; z < Math.Min(blockZ + Block, grid.Z); z++)
            for (int y = blockY; y < Math.Min(blockY + Block, grid.Y); y++)
            for (int x = blockX; x < Math.Min(blockX + Block, grid.X); x++)
                distances[z * grid.StepZ + y * grid.StepY + x] = isNearSurface
                    ? DistanceField.Distance(lump, grid.At(x, y, z))
                    : fromMiddle;
        }
        return distances;
    }

    /// <summary>One in each cell that the surface passes. pointOfCell: is filled with their numbers.</summary>
    static Vector3[] FindPoints(Piece[] lump, Grid grid, float[] distances, int[] pointOfCell)
    {
        var points = new List<Vector3>();
        Span<float> ofCorners = stackalloc float[8];
        for (int z = 0; z < grid.Z - 1; z++)
        for (int y = 0; y < grid.Y - 1; y++)
        for (int x = 0; x < grid.X - 1; x++)
        {
            int cell = z * grid.StepZ + y * grid.StepY + x;
            int cornersInside = 0;
            for (int corner = 0; corner < 8; corner++)
            {
                int offset = (corner & 1) + (corner >> 1 & 1) * grid.StepY + (corner >> 2) * grid.StepZ;
                ofCorners[corner] = distances[cell + offset];
                if (ofCorners[corner] < 0)
                    cornersInside++;
            }
            if (cornersInside is 0 or 8)
                continue;
            var (crossing, slope) = Crossing(ofCorners);
            var point = grid.Low + (new Vector3(x, y, z) + crossing) * grid.Cell;
            pointOfCell[cell] = points.Count;
            points.Add(MoveOntoSurface(lump, point, slope, grid.Cell));
        }
        return [.. points];
    }

    /// <summary>The middle of the places where the surface crosses a cell's twelve edges, and the way out of the clay.</summary>
    static (Vector3 Middle, Vector3 Slope) Crossing(ReadOnlySpan<float> distances)
    {
        Vector3 sum = default;
        Vector3 slope = default;
        int crossings = 0;
        for (int corner = 0; corner < 8; corner++)
        {
            slope += (CornerAt(corner) * 2 - Vector3.One) * distances[corner];
            for (int axis = 1; axis < 8; axis <<= 1)
            {
                if ((corner & axis) != 0)
                    continue;
                float from = distances[corner];
                float to = distances[corner | axis];
                if (from < 0 == to < 0)
                    continue;
                crossings++;
                sum += CornerAt(corner) + CornerAt(axis) * (from / (from - to));
            }
        }
        return (sum / crossings, slope);
    }

    /// <summary>Of a cell from 0 to 1. The bits of a corner's number stand for x, y and z.</summary>
    static Vector3 CornerAt(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

    /// <summary>The middle of a cell's crossings lies a little inside, which shows as ripples.</summary>
    static Vector3 MoveOntoSurface(Piece[] lump, Vector3 point, Vector3 slope, float cell)
    {
        float distance = DistanceField.Distance(lump, point);
        bool isNear = MathF.Abs(distance) < cell && slope.LengthSquared() > 1e-12f;
        return isNear ? point - Vector3.Normalize(slope) * distance : point;
    }

    /// <summary>A square across each line of the grid that the surface cuts, between the four cells around it.</summary>
    static int[] ConnectPoints(Grid grid, float[] distances, int[] pointOfCell)
    {
        var triangles = new List<int>();
        int stepY = grid.StepY;
        int stepZ = grid.StepZ;
        for (int z = 1; z < grid.Z - 1; z++)
        for (int y = 1; y < grid.Y - 1; y++)
        for (int x = 1; x < grid.X - 1; x++)
        {
            int cell = z * stepZ + y * stepY + x;
            bool isInside = distances[cell] < 0;
            if (isInside != distances[cell + 1] < 0)
                AddSquare(cell - stepY - stepZ, cell - stepZ, cell, cell - stepY, isInside);
            if (isInside != distances[cell + stepY] < 0)
                AddSquare(cell - 1 - stepZ, cell - 1, cell, cell - stepZ, isInside);
            if (isInside != distances[cell + stepZ] < 0)
                AddSquare(cell - 1 - stepY, cell - stepY, cell, cell - 1, isInside);
        }
        return [.. triangles];

        void AddSquare(int a, int b, int c, int d, bool isFlipped)
        {
            if (isFlipped)
                (b, d) = (d, b);
            triangles.AddRange([
                pointOfCell[a],
                pointOfCell[c],
                pointOfCell[b],
                pointOfCell[a],
                pointOfCell[d],
                pointOfCell[c],
            ]);
        }
    }
}
