namespace Kilnheart;

/// <summary>Runs to the quarter of the room that is farthest from the hero, and from there at the hero.</summary>
public sealed class AIMove1016(EntityBase entity) : PathMove(entity)
{
    readonly List<Vector2Int> freeCells = [];

    protected override void OnInitBase()
    {
        var heroCell = Map.GetRoomXY(Hero?.position ?? Position);
        var columns = FarHalf(heroCell.x, Map.width);
        var rows = FarHalf(heroCell.y, Map.height);
        var grid = Map.GetFindPathRect();
        freeCells.Clear();
        for (int x = columns.First; x <= columns.Last; x++)
        for (int y = rows.First; y <= rows.Last; y++)
            if (grid[x, y] == 0)
                freeCells.Add(new(x, y));
        Find(freeCells.Count > 0 ? Map.GetWorldPosition(freeCells[GameLogic.Random(0, freeCells.Count)]) : Position);
        StartMoving();
    }

    protected override void OnMoveUpdate()
    {
        FollowPathToHero();
        KeepMoving();
    }

    static (int First, int Last) FarHalf(int cell, int size) =>
        cell <= size * .5f ? (size / 2 + 1, size - 1) : (0, size / 2 - 1);
}
