namespace Kilnheart;

/// <summary>Hops one cell along the path to the hero; without a path to a free cell beside it.</summary>
public sealed class AIMove1015(EntityBase entity) : JumpMove(entity)
{
    static readonly (int X, int Y)[] neighbours = [(-1, 0), (0, -1), (0, 1), (1, 0)];

    protected override void OnInitBase()
    {
        var path = GameLogic.Release.Path.FindWay(m_Entity, Hero?.position ?? Position);
        var spot = path.Count > 0 ? path[0] : FreeNeighbour();
        Jump(spot, height: 3, crouch: .15f, flight: .6f);
        TurnTo(spot);
        PlaySkill();
    }

    Vector3 FreeNeighbour()
    {
        var own = Map.GetRoomXY(Position);
        Span<Vector2Int> free = stackalloc Vector2Int[neighbours.Length];
        int count = 0;
        foreach (var (x, y) in neighbours)
        {
            var cell = new Vector2Int(own.x + x, own.y + y);
            if (Map.IsValid(cell) && Map.GetFindPathRect()[cell.x, cell.y] == 0)
                free[count++] = cell;
        }
        return count > 0 ? Map.GetWorldPosition(free[GameLogic.Random(0, count)]) : Position;
    }
}
