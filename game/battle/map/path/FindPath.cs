namespace Kilnheart;

/// <summary>Finds ways around the obstacles of the current room, with A*.</summary>
public sealed class FindPath
{
    const int StepCost = 10;

    /// <summary>Whoever has no larger radius passes between two stones that are a cell apart; nobody needs more than two.</summary>
    const float WidestInOneCell = .5f;

    /// <summary>A walker of this radius passes beside somebody who stands fast.</summary>
    const float NarrowestWalker = .35f;

    readonly PathGrid grid = new();
    readonly PathGrid wideGrid = new(cellsWide: 2);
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
    public void Init(int[,] rects)
    {
        grid.Init(rects);
        wideGrid.Init(rects);
    }

    public void DeInit() => run.OnGotoNextRoom -= OnGotoNextRoom;

    /// <summary>
    /// The cells after the start, up to the goal. Empty when there is no way, or none is needed. It leads around those who
    /// stand fast, if it can.
    /// </summary>
    public List<PathGrid.NodeItem> FindingPath(Vector3 s, Vector3 e)
    {
        bool isAnyTaken = grid.MarkTaken(GameLogic.Entities.GetEntities(), NarrowestWalker);
        return Search(grid, grid.getItem(s), grid.getItem(e), isAnyTaken) ?? [];
    }

    /// <summary>
    /// The way of this actor to a place, through gaps that it fits into. Who is wider than a cell goes as near as it gets.
    /// </summary>
    public List<Vector3> FindWay(EntityBase walker, Vector3 place)
    {
        if (walker.GetFlying() || !IsWide(walker))
            return FindingPath(walker.position, place).ConvertAll(grid.PositionOf);
        bool isAnyTaken = wideGrid.MarkTaken(GameLogic.Entities.GetEntities(), walker.GetBodyRadius(), walker);
        var start = wideGrid.getItem(walker.position);
        var way = Search(wideGrid, start, wideGrid.getItem(place), isAnyTaken);
        way ??= WayBack(closed.MinBy(node => Ballistics.GroundDistance(place, wideGrid.PositionOf(node)))!, start);
        return way.ConvertAll(wideGrid.PositionOf);
    }

    /// <summary>The place itself, or the nearest one where an actor has room between walls and what it can't cross.</summary>
    public Vector3 FindRoomFor(EntityBase actor, Vector3 place)
    {
        if (!IsWide(actor))
            return place;
        if (!actor.GetFlying() && wideGrid.getItem(place).isWall && wideGrid.NearestOpen(place) is { } node)
            return wideGrid.PositionOf(node);
        return GameLogic.Map.KeepOffWalls(place, actor.GetCollidersSize());
    }

    static bool IsWide(EntityBase actor) => actor.GetCollidersSize() > WidestInOneCell;

    /// <summary>Around the taken nodes, if that is possible. None where the goal can't be reached.</summary>
    List<PathGrid.NodeItem>? Search(PathGrid grid, PathGrid.NodeItem start, PathGrid.NodeItem goal, bool isAnyTaken)
    {
        var way = SearchOnce(grid, start, goal, throughTaken: false);
        return way == null && isAnyTaken ? SearchOnce(grid, start, goal, throughTaken: true) : way;
    }

    List<PathGrid.NodeItem>? SearchOnce(
        PathGrid grid,
        PathGrid.NodeItem start,
        PathGrid.NodeItem goal,
        bool throughTaken
    )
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
            Expand(grid, current, goal, throughTaken);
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

    void Expand(PathGrid grid, PathGrid.NodeItem current, PathGrid.NodeItem goal, bool throughTaken)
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
