namespace Kilnheart;

// The cells of the room: where they lie, and what stands in them.
public sealed partial class MapCreator
{
    const int Walkable = 0;

    /// <summary>The tile numbers of the layout, or of the latest wave. Shared with the map: never written to.</summary>
    int[,] tiledata = new int[RoomPlan.Width, FallbackHeight];
    TMXGoodsData?[,] TmxGoodsList = new TMXGoodsData?[RoomPlan.Width, FallbackHeight];

    /// <summary>0 where one can walk, else the id of the obstacle.</summary>
    int[,] findpathRect = new int[RoomPlan.Width, FallbackHeight];

    /// <summary>Like findpathRect, with 1 where a summoned actor stands.</summary>
    int[,] mCallRect = new int[RoomPlan.Width, FallbackHeight];

    public int width { get; private set; } = RoomPlan.Width;
    public int height { get; private set; } = FallbackHeight;

    /// <summary>Where the upper left cell lies before the room is stretched: x and depth.</summary>
    public Vector2 CombineOffset { get; private set; } = new(-(RoomPlan.Width / 2), FallbackHeight / 2);

    public int[,] GetRects() => tiledata;

    public int[,] GetFindPathRect() => findpathRect;

    public Vector3 GetWorldPosition(int x, int y) =>
        new(CombineOffset.X + x, 0, (CombineOffset.Y - y) * GameLogic.RoomScaleZ);

    public Vector3 GetWorldPosition(Vector2Int cell) => GetWorldPosition(cell.x, cell.y);

    /// <summary>The cell's place within the room's node, which is stretched in depth.</summary>
    public Vector3 GetWorldPositionUnscale(int x, int y) => new(CombineOffset.X + x, 0, CombineOffset.Y - y);

    public Vector3 GetWorldPositionUnscale(Vector2Int cell) => GetWorldPositionUnscale(cell.x, cell.y);

    /// <summary>The nearest cell of the room.</summary>
    public Vector2Int GetRoomXY(Vector3 position) => GetRoomXY(position.X, position.Z);

    public Vector2Int GetRoomXY(float x, float z) =>
        new(Nearest(x - CombineOffset.X, width), Nearest(CombineOffset.Y - z / GameLogic.RoomScaleZ, height));

    /// <summary>Whether a place lies within the walls.</summary>
    public bool IsInRoom(Vector3 place)
    {
        var fromMiddle = place - GetWorldPosition(GetRoomXY(place));
        return Math.Abs(fromMiddle.X) <= .5f && Math.Abs(fromMiddle.Z) <= .5f * GameLogic.RoomScaleZ;
    }

    /// <summary>The place itself, or the middle of the nearest cell if it lies beyond the walls.</summary>
    public Vector3 KeepInRoom(Vector3 place) => IsInRoom(place) ? place : GetWorldPosition(GetRoomXY(place));

    /// <summary>The place itself, or the nearest one that is at least so far from each wall.</summary>
    public Vector3 KeepOffWalls(Vector3 place, float distance)
    {
        var cell = new Vector3(1, 0, GameLogic.RoomScaleZ);
        var margin = new Vector3(distance, 0, distance) - cell / 2;
        var least = GetWorldPosition(0, height - 1) + margin;
        var most = GetWorldPosition(width - 1, 0) - margin;
        return new(Math.Clamp(place.X, least.X, most.X), place.Y, Math.Clamp(place.Z, least.Z, most.Z));
    }

    /// <summary>The nearest cell that is in neither the first column nor the first row.</summary>
    public Vector2Int GetRoomXYInside(Vector3 position)
    {
        var cell = GetRoomXY(position);
        return new(Math.Min(Math.Max(cell.x, 1), width - 1), Math.Min(Math.Max(cell.y, 1), height - 1));
    }

    public bool IsValid(int x, int y) => x >= 0 && x < width && y >= 0 && y < height;

    public bool IsValid(Vector2Int cell) => IsValid(cell.x, cell.y);

    public bool IsXMiddle(int x) => x == (width - 1) / 2;

    public bool IsYMiddle(int y) => y == (height - 1) / 2;

    /// <summary>In the room, and neither an obstacle nor water. Traps and actors do not count.</summary>
    public bool IsEmpty(int x, int y) => IsEmpty(flystone: false, flywater: false, x, y);

    public bool IsEmpty(Vector2Int cell) => IsEmpty(cell.x, cell.y);

    public bool IsEmpty(bool flystone, bool flywater, int x, int y) =>
        IsValid(x, y)
        && TmxGoodsList[x, y]?.ParentType switch
        {
            TMXGoodsParentType.Obstacle_GroundUp => flystone,
            TMXGoodsParentType.Obstacle_GroundDown => flywater,
            _ => true,
        };

    /// <summary>
    /// The step in the world that leads along a row or column from one cell to the other. False when they share
    /// neither, or when something stands between them for one who walks.
    /// </summary>
    public bool ExcuteRelativeDirection(Vector2Int from, Vector2Int to, out Vector2Int dir, bool fly)
    {
        dir = default;
        if (from.x != to.x && from.y != to.y)
            return false;
        if (!fly && IsValid(from) && IsValid(to) && IsBlockedBetween(from, to))
            return false;
        dir = from.x == to.x ? new(0, from.y < to.y ? -1 : 1) : new(from.x < to.x ? 1 : -1, 0);
        return true;
    }

    bool IsBlockedBetween(Vector2Int from, Vector2Int to)
    {
        int right = Math.Sign(to.x - from.x);
        int down = Math.Sign(to.y - from.y);
        for (int step = 1; step < Steps(from, to); step++)
            if (findpathRect[from.x + right * step, from.y + down * step] != Walkable)
                return true;
        return false;
    }

    static int Steps(Vector2Int from, Vector2Int to) => Math.Abs(from.x - to.x) + Math.Abs(from.y - to.y);

    static int Nearest(float cells, int count) => Math.Clamp((int)MathF.Floor(cells + .5f), 0, count - 1);

    void initRoomRealRectGoods()
    {
        TmxGoodsList = new TMXGoodsData?[width, height];
        findpathRect = new int[width, height];
        // From the top right, so that a large thing covers cells that have been seen to already.
        for (int y = 0; y < height; y++)
        for (int x = width - 1; x >= 0; x--)
            RecordCell(x, y);
        mCallRect = (int[,])findpathRect.Clone();
    }

    /// <summary>The room's things are gone.</summary>
    public void ForgetObstacles()
    {
        TmxGoodsList = new TMXGoodsData?[width, height];
        findpathRect = new int[width, height];
    }

    /// <summary>A wave comes on top of what stands in the room.</summary>
    void KeepObstacles(TMXGoodsData?[,] goods, int[,] paths)
    {
        for (int x = 0; x < Math.Min(width, goods.GetLength(0)); x++)
        for (int y = 0; y < Math.Min(height, goods.GetLength(1)); y++)
        {
            if (goods[x, y] is not { IsEmpty: false } obstacle)
                continue;
            TmxGoodsList[x, y] = obstacle;
            findpathRect[x, y] = paths[x, y];
            mCallRect[x, y] = paths[x, y];
        }
    }

    void RecordCell(int x, int y)
    {
        var record = TmxGoodsList[x, y] = new();
        int goodsId = GetGoodID(x, y);
        if (goodsId == NoGoods)
        {
            findpathRect[x, y] = tiledata[x, y];
            return;
        }
        record.SetGoodsId(goodsId);
        if (GetGoodType(goodsId) is not (MapGoodType.Goods or MapGoodType.Event))
            return;
        if (GetGoods(goodsId) is { } row)
            Cover(x, y, row);
        else
            SdkManager.Bugly_Report("MapCreator_Rect.initRoomRealRectGoods", $"goods is null {goodsId}");
    }

    /// <summary>A thing reaches from its cell to the right and upward, as far as the room does.</summary>
    void Cover(int left, int bottom, Goods_goods row)
    {
        bool isObstacle = row.GoodID is >= GoodsId.Stone and <= GoodsId.LastObstacle;
        for (int x = left; x < Math.Min(width, left + Math.Max(1, row.SizeX)); x++)
        for (int y = Math.Max(0, bottom - Math.Max(1, row.SizeY) + 1); y <= bottom; y++)
        {
            TmxGoodsList[x, y]!.Init(row.GoodsType);
            findpathRect[x, y] = isObstacle ? row.GoodID : Walkable;
        }
    }
}
