namespace Kilnheart;

/// <summary>
/// The room as the path finder sees it: a node is a cell, or for those who are wider than one the corner where so many cells
/// a side meet, all of which have to be free.
/// </summary>
public sealed class PathGrid(int cellsWide = 1)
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

    readonly List<NodeItem> neighbours = [];
    readonly List<NodeItem> taken = [];
    NodeItem[,] grid = new NodeItem[0, 0];

    public int w => grid.GetLength(0);
    public int h => grid.GetLength(1);

    /// <summary>Cells above 0 are walls.</summary>
    public void Init(int[,] cells)
    {
        int columns = cells.GetLength(0) - cellsWide + 1;
        int rows = cells.GetLength(1) - cellsWide + 1;
        if (w != columns || h != rows)
            grid = new NodeItem[columns, rows];
        for (int x = 0; x < w; x++)
        for (int y = 0; y < h; y++)
            (grid[x, y] ??= new(x, y)).isWall = HasWall(cells, x, y);
    }

    bool HasWall(int[,] cells, int left, int top)
    {
        for (int x = left; x < left + cellsWide; x++)
        for (int y = top; y < top + cellsWide; y++)
            if (cells[x, y] > 0)
                return true;
        return false;
    }

    /// <summary>
    /// Marks the nodes at which a walker of this radius would meet somebody who stands fast, and no others. False if there
    /// is nobody.
    /// </summary>
    public bool MarkTaken(List<EntityBase> actors, float walkerRadius, EntityBase? walker = null)
    {
        foreach (var node in taken)
            node.isTaken = false;
        taken.Clear();
        foreach (var actor in actors)
            if (actor.StandsFast && actor != walker)
                Take(actor.position, actor.GetBodyRadius() + walkerRadius);
        return taken.Count > 0;
    }

    void Take(Vector3 centre, float reach)
    {
        var own = getItem(centre);
        int nodes = (int)reach;
        for (int x = own.x - nodes; x <= own.x + nodes; x++)
        for (int y = own.y - nodes; y <= own.y + nodes; y++)
        {
            if (!Holds(x, y) || grid[x, y] != own && Ballistics.GroundDistance(centre, PositionOf(grid[x, y])) >= reach)
                continue;
            grid[x, y].isTaken = true;
            taken.Add(grid[x, y]);
        }
    }

    public Vector3 PositionOf(NodeItem node) => GameLogic.Map.GetWorldPosition(node.x, node.y) + FromCell;

    /// <summary>From the middle of a node's upper left cell to the node.</summary>
    Vector3 FromCell => new Vector3(1, 0, -GameLogic.RoomScaleZ) * (cellsWide - 1) / 2;

    public NodeItem getItem(Vector3 position)
    {
        var cell = GameLogic.Map.GetRoomXY(position - FromCell);
        int x = Math.Min(cell.x, GameLogic.Map.width - cellsWide);
        int y = Math.Min(cell.y, GameLogic.Map.height - cellsWide);
        return Holds(x, y) ? grid[x, y] : new(GateColumn, 0);
    }

    /// <summary>The open node that is nearest to a place; none in a room without one.</summary>
    public NodeItem? NearestOpen(Vector3 place)
    {
        NodeItem? nearest = null;
        float least = float.PositiveInfinity;
        foreach (var node in grid)
            if (!node.isWall && Ballistics.GroundDistance(place, PositionOf(node)) is var distance && distance < least)
            {
                nearest = node;
                least = distance;
            }
        return nearest;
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
