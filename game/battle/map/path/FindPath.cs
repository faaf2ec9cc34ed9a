namespace Kilnheart;

/// <summary>Finds ways around the obstacles of the current room, with A*.</summary>
public sealed class FindPath
{
    const int StepCost = 10;

    readonly PathGrid grid = new();
    readonly List<PathGrid.NodeItem> open = [];
    readonly HashSet<PathGrid.NodeItem> closed = [];
    readonly ReleaseModeManager run = GameLogic.Release.Mode;

    public FindPath()
    {
        run.OnGotoNextRoom += OnGotoNextRoom;
        InitData();
    }

    public void InitData() => Init(GameLogic.Map.GetFindPathRect());

    /// <summary>Cells above 0 are walls.</summary>
    public void Init(int[,] rects) => grid.Init(rects);

    public void DeInit() => run.OnGotoNextRoom -= OnGotoNextRoom;

    /// <summary>
    /// The cells after the start, up to the goal. Empty when there is no way, or none is needed. It leads around those who
    /// stand fast, if it can.
    /// </summary>
    public List<PathGrid.NodeItem> FindingPath(Vector3 s, Vector3 e)
    {
        var start = grid.getItem(s);
        var goal = grid.getItem(e);
        bool isAnyTaken = grid.MarkTaken(GameLogic.Entities.GetEntities());
        var way = Search(start, goal, throughTaken: false);
        if (way == null && isAnyTaken)
            way = Search(start, goal, throughTaken: true);
        return way ?? [];
    }

    List<PathGrid.NodeItem>? Search(PathGrid.NodeItem start, PathGrid.NodeItem goal, bool throughTaken)
    {
        open.Clear();
        closed.Clear();
        start.gCost = 0;
        open.Add(start);
        while (open.Count > 0)
        {
            var current = MostPromising();
            open.Remove(current);
            closed.Add(current);
            if (current == goal)
                return WayBack(goal, start);
            Expand(current, goal, throughTaken);
        }
        return null;
    }

    /// <summary>Greedy: only a cell nearer to the goal displaces an earlier one, so a way need not be the shortest.</summary>
    PathGrid.NodeItem MostPromising()
    {
        var choice = open[0];
        foreach (var node in open)
            if (node.fCost <= choice.fCost && node.hCost < choice.hCost)
                choice = node;
        return choice;
    }

    void Expand(PathGrid.NodeItem current, PathGrid.NodeItem goal, bool throughTaken)
    {
        int cost = current.gCost + StepCost;
        foreach (var next in grid.getNeibourhood(current))
        {
            bool isClosed = next.isWall || next.isTaken && !throughTaken && next != goal;
            if (isClosed || closed.Contains(next))
                continue;
            if (!open.Contains(next))
                open.Add(next);
            else if (cost >= next.gCost)
                continue;
            next.gCost = cost;
            next.hCost = (Math.Abs(next.x - goal.x) + Math.Abs(next.y - goal.y)) * StepCost;
            next.parent = current;
        }
    }

    static List<PathGrid.NodeItem> WayBack(PathGrid.NodeItem goal, PathGrid.NodeItem start)
    {
        List<PathGrid.NodeItem> way = [];
        for (var node = goal; node != start; node = node.parent!)
            way.Add(node);
        way.Reverse();
        return way;
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room) => InitData();
}
