namespace Kilnheart;

// Where bombs lie, and which cells their blasts will reach.
public sealed partial class MapCreator
{
    /// <summary>Tiles with higher numbers stay marked as dangerous whatever the bombs do.</summary>
    const int HighestPassingDanger = 10;
    const int NearestSafeCells = 3;

    /// <summary>0 where a bomb may be laid. A bomb holds the length of its blast, anything else its tile number.</summary>
    int[,] bombfield_rect = new int[RoomPlan.Width, FallbackHeight];
    int[,] bombfield_danger = new int[RoomPlan.Width, FallbackHeight];
    FindPath? BombField_path;

    FindPath BombPath => BombField_path ??= new();

    public int[,] BombField_GetRect() => bombfield_rect;

    public int[,] BombField_GetDanger() => bombfield_danger;

    public bool BombField_is_empty(Vector3 position) => BombCell(position) == 0;

    public void BombField_Use(Vector3 position, int length) => BombCell(position) = length;

    public void BombField_Cache(Vector3 position) => BombCell(position) = 0;

    public bool BombField_is_danger(int x, int y)
    {
        BombField_update_danger();
        return IsValid(x, y) && bombfield_danger[x, y] > 0;
    }

    public bool BombField_is_danger(Vector2Int cell) => BombField_is_danger(cell.x, cell.y);

    public bool BombField_is_danger(PathGrid.NodeItem node) => BombField_is_danger(node.x, node.y);

    /// <summary>One of the nearest cells that no blast reaches; any cell when all are reached.</summary>
    public Vector2Int BombField_get_safe_near(Vector3 position)
    {
        var own = GetRoomXY(position);
        BombField_update_danger();
        var nearest = Cells()
            .Where(cell => bombfield_danger[cell.x, cell.y] == 0)
            .OrderBy(cell => new Vector2(cell.x - own.x, cell.y - own.y).LengthSquared())
            .Take(NearestSafeCells)
            .ToList();
        return nearest.Count > 0 ? Draw(nearest) : RandomRoomXY();
    }

    /// <summary>A way around the blasts, as they were when danger was last asked about.</summary>
    public List<PathGrid.NodeItem> BombField_find_path(Vector3 start, Vector3 end) => BombPath.FindingPath(start, end);

    void BombField_Init()
    {
        bombfield_rect = (int[,])tiledata.Clone();
        bombfield_danger = (int[,])tiledata.Clone();
        BombField_path?.DeInit();
        BombField_path = null;
        BombField_danger_reset();
    }

    ref int BombCell(Vector3 position)
    {
        var cell = GetRoomXY(position);
        return ref bombfield_rect[cell.x, cell.y];
    }

    void BombField_danger_reset()
    {
        for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
            if (bombfield_danger[x, y] <= HighestPassingDanger)
                bombfield_danger[x, y] = 0;
    }

    void BombField_update_danger()
    {
        BombField_danger_reset();
        for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
            if (bombfield_rect[x, y] > 0)
                BombField_set_danger(bombfield_rect[x, y], x, y);
        BombPath.Init(bombfield_danger);
    }

    void BombField_set_danger(int length, int x, int y)
    {
        for (int column = Math.Max(0, x - length); column <= Math.Min(width - 1, x + length); column++)
            bombfield_danger[column, y] = 1;
        for (int row = Math.Max(0, y - length); row <= Math.Min(height - 1, y + length); row++)
            bombfield_danger[x, row] = 1;
    }
}
