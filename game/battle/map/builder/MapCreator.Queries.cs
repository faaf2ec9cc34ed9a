namespace Kilnheart;

// Free cells around a place. The lists that are not made anew hold only until the next question.
public sealed partial class MapCreator
{
    /// <summary>The widest ring in which the nearest free cell is looked for.</summary>
    const int FarthestRing = 20;

    readonly List<Vector2Int> GetRoundEmpty_list = [];
    readonly List<Vector2Int> sides_resultlist = [];

    /// <summary>The free cell of the ring at this distance that takes the fewest steps.</summary>
    public bool GetNearestEmpty(Vector2Int centre, int count, out Vector2Int nearest)
    {
        nearest = centre;
        int fewest = int.MaxValue;
        for (int x = centre.x - count; x <= centre.x + count; x++)
        for (int y = centre.y - count; y <= centre.y + count; y++)
        {
            var cell = new Vector2Int(x, y);
            if (!IsOnRing(cell, centre, count) || !IsEmpty(cell) || Steps(cell, centre) >= fewest)
                continue;
            nearest = cell;
            fewest = Steps(cell, centre);
        }
        return fewest != int.MaxValue;
    }

    /// <summary>The cell itself in a room without a free one.</summary>
    public Vector2Int GetNearestEmpty(Vector2Int centre)
    {
        for (int ring = 0; ring <= FarthestRing; ring++)
            if (GetNearestEmpty(centre, ring, out var nearest))
                return nearest;
        return centre;
    }

    /// <summary>Whether the cell is empty, and nobody stands at this place.</summary>
    public bool IsFree(Vector3 place) => IsEmpty(GetRoomXY(place)) && !GameLogic.Entities.IsAnybodyAt(place);

    /// <summary>
    /// Where somebody appears who comes into a fight: at this place if it is free, or else in the nearest cell where nobody
    /// stands.
    /// </summary>
    public Vector3 FindRoomFor(Vector3 place) =>
        IsFree(place)
            ? place
            : Cells()
                .Select(GetWorldPosition)
                .Where(IsFree)
                .OrderBy(free => Vector3.DistanceSquared(free, place))
                .FirstOrDefault(place);

    /// <summary>A new list, never empty: the free cells around the free cell nearest to a place.</summary>
    public List<Vector2Int> GetNearEmptyList(Vector3 position, out Vector2Int centre, int radius)
    {
        centre = GetNearestEmpty(GetRoomXY(position));
        List<Vector2Int> cells = [];
        for (int x = centre.x - radius; x <= centre.x + radius; x++)
        for (int y = centre.y - radius; y <= centre.y + radius; y++)
            if (IsEmpty(x, y))
                cells.Add(new(x, y));
        if (cells.Count == 0)
            cells.Add(centre);
        return cells;
    }

    /// <summary>The cells of a square that one can walk on.</summary>
    public List<Vector2Int> GetRoundEmpty(Vector3 position, int size) =>
        Square(position, size, static obstacle => obstacle == Walkable);

    /// <summary>The cells of a square that one can hover over.</summary>
    public List<Vector2Int> GetRoundFly(Vector3 position, int size) =>
        Square(
            position,
            size,
            static obstacle => obstacle is not (GoodsId.Stone or GoodsId.Grass or GoodsId.Fence or GoodsId.Wood)
        );

    /// <summary>The cells on the edge of a square that are 0 in a grid.</summary>
    public List<Vector2Int> GetRoundSideEmpty(int[,] grid, Vector3 position, int size)
    {
        var centre = GetRoomXY(position);
        sides_resultlist.Clear();
        for (int x = centre.x - size; x <= centre.x + size; x++)
        for (int y = centre.y - size; y <= centre.y + size; y++)
            if (IsValid(x, y) && IsOnRing(new(x, y), centre, size) && grid[x, y] == Walkable)
                sides_resultlist.Add(new(x, y));
        return sides_resultlist;
    }

    /// <summary>A new list of the walkable cells in the actor's row.</summary>
    public List<Vector2Int> GetHorizontalEmpty(EntityBase entity) => CollectLine([], entity, horizontal: true);

    /// <summary>A new list of the walkable cells in the actor's column.</summary>
    public List<Vector2Int> GetVerticalEmpty(EntityBase entity) => CollectLine([], entity, horizontal: false);

    // ---- cells that summoned actors keep for themselves

    public bool GetCanCall(EntityBase entity, int radiusmin, int radiusmax)
    {
        for (int ring = radiusmin; ring <= radiusmax; ring++)
            if (GetRoundSideEmpty(mCallRect, entity.position, ring).Count > 0)
                return true;
        return false;
    }

    /// <summary>Reserves a cell of the ring. When it has none, the answer is false and the place is any near one.</summary>
    public bool RandomCallSide(EntityBase entity, int range, out float x, out float z)
    {
        var ring = GetRoundSideEmpty(mCallRect, entity.position, range);
        if (ring.Count == 0)
        {
            RandomItem(entity, range, out x, out z);
            return false;
        }
        var cell = Draw(ring);
        mCallRect[cell.x, cell.y] = 1;
        Split(GetWorldPosition(cell), out x, out z);
        return true;
    }

    /// <summary>
    /// Reserves a cell of the innermost ring that has one. Always true: with all rings full the place is 0, 0, so ask
    /// <see cref="GetCanCall"/> first.
    /// </summary>
    public bool RandomCallSide(EntityBase entity, int radiusmin, int radiusmax, out float x, out float z)
    {
        for (int ring = radiusmin; ring <= radiusmax; ring++)
            if (RandomCallSide(entity, ring, out x, out z))
                return true;
        Split(Vector3.Zero, out x, out z);
        return true;
    }

    /// <summary>The summoned actor that stood here is gone.</summary>
    public void CallPositionRecover(Vector3 position)
    {
        var cell = GetRoomXY(position);
        mCallRect[cell.x, cell.y] = findpathRect[cell.x, cell.y];
    }

    static bool IsOnRing(Vector2Int cell, Vector2Int centre, int size) =>
        Math.Abs(cell.x - centre.x) == size || Math.Abs(cell.y - centre.y) == size;

    List<Vector2Int> Square(Vector3 position, int size, Func<int, bool> allows)
    {
        var centre = GetRoomXY(position);
        GetRoundEmpty_list.Clear();
        for (int x = Math.Max(0, centre.x - size); x <= Math.Min(width - 1, centre.x + size); x++)
        for (int y = Math.Max(0, centre.y - size); y <= Math.Min(height - 1, centre.y + size); y++)
            if (allows(findpathRect[x, y]))
                GetRoundEmpty_list.Add(new(x, y));
        return GetRoundEmpty_list;
    }

    List<Vector2Int> CollectLine(List<Vector2Int> cells, EntityBase entity, bool horizontal)
    {
        var own = GetRoomXY(entity.position);
        cells.Clear();
        for (int i = 0; i < (horizontal ? width : height); i++)
        {
            var cell = horizontal ? own with { x = i } : own with { y = i };
            if (findpathRect[cell.x, cell.y] == Walkable)
                cells.Add(cell);
        }
        return cells;
    }
}
