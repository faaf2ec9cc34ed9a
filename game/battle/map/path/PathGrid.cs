namespace Kilnheart;

/// <summary>The cells of a room as the path finder sees them.</summary>
public sealed class PathGrid
{
    public sealed class NodeItem(int x, int y)
    {
        public readonly int x = x;
        public readonly int y = y;
        public bool isWall;

        /// <summary>Somebody who can't be pushed aside stands here.</summary>
        public bool isTaken;

        /// <summary>The cost of the way here and the estimate of the rest, in the last search that came by.</summary>
        public int gCost;
        public int hCost;
        public NodeItem? parent;

        public int fCost => gCost + hCost;
    }

    /// <summary>Stands in for a place that the grid does not cover.</summary>
    const int GateColumn = 5;

    /// <summary>A walker of this radius passes beside somebody who stands fast.</summary>
    const float NarrowestWalker = .35f;

    readonly List<NodeItem> neighbours = [];
    readonly List<NodeItem> taken = [];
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

    /// <summary>Marks the cells of those who stand fast, and no others. False if there is nobody.</summary>
    public bool MarkTaken(List<EntityBase> actors)
    {
        foreach (var cell in taken)
            cell.isTaken = false;
        taken.Clear();
        foreach (var actor in actors)
            if (actor.StandsFast)
                Take(actor.position, actor.GetBodyRadius() + NarrowestWalker);
        return taken.Count > 0;
    }

    void Take(Vector3 centre, float reach)
    {
        var own = GameLogic.Map.GetRoomXY(centre);
        int cells = (int)reach;
        for (int x = own.x - cells; x <= own.x + cells; x++)
        for (int y = own.y - cells; y <= own.y + cells; y++)
        {
            bool covers = Ballistics.GroundDistance(centre, GameLogic.Map.GetWorldPosition(x, y)) < reach;
            if (!Holds(x, y) || !covers && (x, y) != (own.x, own.y))
                continue;
            grid[x, y].isTaken = true;
            taken.Add(grid[x, y]);
        }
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
