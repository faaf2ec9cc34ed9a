namespace Kilnheart;

/// <summary>The cells of a room as the path finder sees them.</summary>
public sealed class PathGrid
{
    public sealed class NodeItem(int x, int y)
    {
        public readonly int x = x;
        public readonly int y = y;
        public bool isWall;

        /// <summary>The cost of the way here and the estimate of the rest, in the last search that came by.</summary>
        public int gCost;
        public int hCost;
        public NodeItem? parent;

        public int fCost => gCost + hCost;
    }

    /// <summary>Stands in for a place that the grid does not cover.</summary>
    const int GateColumn = 5;

    readonly List<NodeItem> neighbours = [];
    NodeItem[,] grid = new NodeItem[0, 0];

    public int w => grid.GetLength(0);
    public int h => grid.GetLength(1);

    /// <summary>Cells above 0 are walls.</summary>
    public void Init(int[,] cells)
    {
        if (w != cells.GetLength(0) || h != cells.GetLength(1))
            grid = new NodeItem[cells.GetLength(0), cells.GetLength(1)];
        for (int x = 0; x < w; x++)
        for (int y = 0; y < h; y++)
            (grid[x, y] ??= new(x, y)).isWall = cells[x, y] > 0;
    }

    public NodeItem getItem(Vector3 position)
    {
        var cell = GameLogic.Map.GetRoomXY(position);
        return Holds(cell.x, cell.y) ? grid[cell.x, cell.y] : new(GateColumn, 0);
    }

    /// <summary>Left, above, below, right. The list holds until the next call.</summary>
    public List<NodeItem> getNeibourhood(NodeItem node)
    {
        neighbours.Clear();
        AddNeighbour(node.x - 1, node.y);
        AddNeighbour(node.x, node.y - 1);
        AddNeighbour(node.x, node.y + 1);
        AddNeighbour(node.x + 1, node.y);
        return neighbours;
    }

    void AddNeighbour(int x, int y)
    {
        if (Holds(x, y))
            neighbours.Add(grid[x, y]);
    }

    bool Holds(int x, int y) => x >= 0 && x < w && y >= 0 && y < h;
}
