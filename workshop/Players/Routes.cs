using System.Numerics;
using Kilnheart;

namespace Workshop;

/// <summary>The ways on foot through the room to one place: around obstacles, and around traps where that is not far.</summary>
sealed class Routes
{
    const float TrapDetourCells = 18;

    readonly PriorityQueue<Vector2Int, float> open = new();
    readonly HashSet<Vector2Int> trapCells = [];
    float[,] distances = new float[0, 0];

    static MapCreator Map => GameLogic.Map;

    /// <summary>The next point to walk at, on the way from one place to another.</summary>
    public Vector3 Next(Vector3 from, Vector3 to, List<Vector3> traps)
    {
        var here = Map.GetRoomXY(from);
        var goal = Map.GetRoomXY(to);
        if (here == goal)
            return to;
        trapCells.Clear();
        foreach (var trap in traps)
            trapCells.Add(Map.GetRoomXY(trap));
        Flood(goal);
        var best = here;
        for (int dx = -1; dx <= 1; dx++)
        for (int dy = -1; dy <= 1; dy++)
            if (CanStep(here, dx, dy) && distances[here.x + dx, here.y + dy] < distances[best.x, best.y])
                best = new Vector2Int(here.x + dx, here.y + dy);
        return best == here ? to : Map.GetWorldPosition(best);
    }

    void Flood(Vector2Int goal)
    {
        if (distances.GetLength(0) != Map.width || distances.GetLength(1) != Map.height)
            distances = new float[Map.width, Map.height];

        // A goal that can't be walked to, such as a monster on an island, draws the walker to the nearest shore.
        for (int x = 0; x < Map.width; x++)
        for (int y = 0; y < Map.height; y++)
        {
            const float CellsWalkedForOneFlown = 20;
            distances[x, y] = CellsWalkedForOneFlown * new Vector2(x - goal.x, y - goal.y).Length();
            open.Enqueue(new Vector2Int(x, y), distances[x, y]);
        }
        while (open.TryDequeue(out var cell, out float distance))
            if (distance <= distances[cell.x, cell.y] && Map.IsEmpty(cell.x, cell.y))
                Spread(cell, distance);
    }

    void Spread(Vector2Int cell, float distance)
    {
        for (int dx = -1; dx <= 1; dx++)
        for (int dy = -1; dy <= 1; dy++)
        {
            if (!CanStep(cell, dx, dy))
                continue;
            var next = new Vector2Int(cell.x + dx, cell.y + dy);
            float further = distance + new Vector2(dx, dy).Length() + (trapCells.Contains(next) ? TrapDetourCells : 0);
            if (further >= distances[next.x, next.y])
                continue;
            distances[next.x, next.y] = further;
            open.Enqueue(next, further);
        }
    }

    /// <summary>A diagonal step cuts no corner.</summary>
    static bool CanStep(Vector2Int from, int dx, int dy) =>
        Map.IsEmpty(from.x + dx, from.y + dy)
        && (dx == 0 || dy == 0 || Map.IsEmpty(from.x + dx, from.y) && Map.IsEmpty(from.x, from.y + dy));
}
