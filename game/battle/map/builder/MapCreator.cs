using Engine.Assets;
using Engine.Physics;

namespace Kilnheart;

/// <summary>Fills a room from its map, and knows where in it things may stand. There is one in a run.</summary>
public sealed partial class MapCreator
{
    /// <summary>The room to build.</summary>
    public sealed class Transfer
    {
        public required RoomControlBase roomctrl;
        public int roomid;
        public int resourcesid;
        public required string tmxid;

        /// <summary>Warns where monsters will appear, and builds a moment later.</summary>
        public bool delay;

        /// <summary>Left invalid, the map's id tells it.</summary>
        public RoomType roomtype;

        public override string ToString() =>
            $"RoomID:{roomid}, Res:{resourcesid}, TmxID:{tmxid}, Delay:{delay}, RoomType:{roomtype}";
    }

    readonly record struct Rail(int Roller, int Right, int Down, int StartCap, int EndCap)
    {
        public int EndMark => Roller + 1;
    }

    public const int SpawnWarningEffect = ConstString.Effect.DefenceWave;
    public const float SpawnWarningSeconds = .9f;

    static readonly Rail[] rails =
    [
        new(GoodsId.RollerUp, 0, -1, GoodsId.RailBottom, GoodsId.RailTop),
        new(GoodsId.RollerDown, 0, 1, GoodsId.RailTop, GoodsId.RailBottom),
        new(GoodsId.RollerLeft, -1, 0, GoodsId.RailRight, GoodsId.RailLeft),
        new(GoodsId.RollerRight, 1, 0, GoodsId.RailLeft, GoodsId.RailRight),
    ];

    /// <summary>The hero has stepped on a floor button. Every room begins without listeners.</summary>
    public Action? Event_Button1101;

    readonly SequencePool mSequencePool = new();
    readonly List<Node> mGoodsList = [];

    /// <summary>For the cells from which a wave is to come, where its monsters will appear.</summary>
    readonly Dictionary<Vector2Int, Vector3> announced = [];
    RoomType mRoomType;
    RoomControlBase? mRoomCtrl;

    public string MapID { get; private set; } = "";
    public int RoomID { get; private set; }

    /// <summary>Which of its map's layouts the room has.</summary>
    public int Layout { get; private set; }

    /// <summary>The warnings are shown, and what they warn of is still to come.</summary>
    public bool IsBuildPending { get; private set; }

    /// <summary>A saved run goes on in a room that was cleared already.</summary>
    static bool IsRestoring => LocalSave.Instance.BattleIn_GetIn();

    public static Goods_goods? GetGoods(int goodsId) => LocalModelManager.Instance.Goods_goods.GetBeanById(goodsId);

    public void CreateMap(Transfer t)
    {
        BeginRoom(t);
        if (IsWaveRoom())
        {
            CreateWaveRoom();
            return;
        }
        var roomGoods = TmxGoodsList;
        var roomPaths = findpathRect;
        readTileMap();
        if (t.delay)
            KeepObstacles(roomGoods, roomPaths);
        InitHeroMode();
        IsBuildPending = t.delay;
        if (t.delay)
            WarnThenBuild(mSequencePool, CreateAllGoods);
        else
            CreateAllGoods();
    }

    /// <summary>A build that still waits must not land in the next room.</summary>
    public void CancelDelayedBuild()
    {
        mSequencePool.Clear();
        announced.Clear();
        IsBuildPending = false;
    }

    public void Deinit()
    {
        mMapStrings.Clear();
        parsedMaps.Clear();
        CancelDelayedBuild();
        waveroom_deinit();
        BombField_path?.DeInit();
    }

    public void CreateAllGoods()
    {
        IsBuildPending = false;
        foreach (var (x, y) in Cells())
            CreateOneGoods(GetGoodID(x, y), x, y);
        DealTrap();
        DealWater();
        heromode_end();
    }

    public void CreateOneGoods(int goodsId, int x, int y)
    {
        var kind = GetGoodType(goodsId);
        if (kind == MapGoodType.Goods)
            CreateGoodNotTrap(goodsId, x, y);
        else if (kind == MapGoodType.Event && !IsRestoring)
            CreateEvent(goodsId, x, y);
        else if (IsMonster(goodsId) && !IsRestoring)
            CreatePlacedEntity(goodsId, new(x, y));
    }

    /// <summary>Something that the map does not have.</summary>
    public Node? CreateGoodExtra(int goodsId, int x, int y) => CreateGoodNotTrap(goodsId, x, y);

    /// <summary>Like <see cref="CreateGood"/>, but water and rollers are left to their own steps.</summary>
    public Node? CreateGoodNotTrap(int goodsId, int x, int y) =>
        goodsId is GoodsId.Water or (>= GoodsId.RollerUp and <= GoodsId.LastRailMark)
            ? null
            : CreateGood(goodsId, x, y);

    /// <summary>None for goods without a template.</summary>
    public Node? CreateGood(int goodsId, int x, int y)
    {
        if (mRoomCtrl == null || !ResourceManager.TryLoad($"Game/Goods/{goodsId}", out Template? template))
            return null;
        var good = template!.Make(mRoomCtrl.GoodsParent);
        good.LocalPosition = GetWorldPositionUnscale(x, y);
        if (good.Find("Cover")?.Get<BoxCollider>() is { } cover)
            CloseSeams(cover, x, y);
        mGoodsList.Add(good);
        return good;
    }

    /// <summary>Lets a stone reach into those on its left and above it: a shot exactly between two would meet neither.</summary>
    void CloseSeams(BoxCollider cover, int x, int y)
    {
        const float Overlap = .01f;
        float left = IsEmpty(flystone: false, flywater: true, x - 1, y) ? 0 : Overlap;
        float up = IsEmpty(flystone: false, flywater: true, x, y - 1) ? 0 : Overlap;
        cover.Size += new Vector3(left, 0, up);
        cover.Centre += new Vector3(-left, 0, up) / 2;
    }

    public void ClearGoods()
    {
        for (int i = mGoodsList.Count - 1; i >= 0; i--)
            mGoodsList[i].Destroy();
        mGoodsList.Clear();
    }

    /// <summary>The cells of the current layer on which actors appear.</summary>
    public List<Vector2Int> GetCreatePositionList() => [.. Cells().Where(cell => IsMonster(GetGoodID(cell.x, cell.y)))];

    void BeginRoom(Transfer t)
    {
        mGoodsList.Clear();
        mEventList.Clear();
        expectedEvents.Clear();
        Event_Button1101 = null;
        mRoomCtrl = t.roomctrl;
        RoomID = t.roomid;
        MapID = t.tmxid;
        mRoomType = t.roomtype == RoomType.eInvalid ? CheckTmxID(t.tmxid) : t.roomtype;
        Facade.Instance.SendNotification(NotifyConst.BATTLE_ROOM_TYPE, mRoomType);
        if (LocalModelManager.Instance.Room_room.GetBeanById(t.resourcesid)?.GoodsOffset is [var x, var z])
            CombineOffset = new(x, z);
        InitTiledMap2Goods();
    }

    /// <summary>Draws one of the map's layouts. A saved run has the one that it had.</summary>
    void readTileMap()
    {
        var layers = LoadMap().Layers;
        Layout = IsRestoring
            ? Math.Clamp(LocalSave.Instance.BattleIn_GetLayout(), 0, layers.Count - 1)
            : GameLogic.Random(0, layers.Count);
        SetLayout(layers[Layout].Tiles);
    }

    void SetLayout(int[,] tiles)
    {
        tiledata = tiles;
        initRoomRealRectGoods();
        BombField_Init();
    }

    void WarnThenBuild(SequencePool timers, Action build)
    {
        // The warnings wait for the timer's start: entering a room clears its effects after the map is read.
        var cells = GetCreatePositionList();
        timers.Get().Call(Warn).Wait(SpawnWarningSeconds).Call(build);

        void Warn()
        {
            foreach (var cell in cells)
            {
                var place = announced[cell] = FindRoomFor(GetWorldPosition(cell));
                GameLogic.PlayEffect(SpawnWarningEffect, place);
            }
        }
    }

    void DealTrap()
    {
        foreach (var cell in Cells())
        foreach (var rail in rails)
            if (GetGoodID(cell.x, cell.y) == rail.Roller)
                CreateRoller(rail, cell);
    }

    void CreateRoller(Rail rail, Vector2Int start)
    {
        var roller = CreateGood(rail.Roller, start.x, start.y);
        var end = new Vector2Int(start.x + rail.Right, start.y + rail.Down);
        while (IsValid(end) && GetGoodID(end.x, end.y) != rail.EndMark)
        {
            LayRail(end, upright: rail.Down != 0);
            end = new(end.x + rail.Right, end.y + rail.Down);
        }
        CreateGood(rail.StartCap, start.x, start.y);
        CreateGood(rail.EndCap, end.x, end.y);
        roller?.Get<Goods2001>()?.SetEndPosition(GetWorldPositionUnscale(end));
    }

    void LayRail(Vector2Int cell, bool upright)
    {
        if (Template.Make("Game/Goods/Rail", mRoomCtrl!.GoodsParent) is not { } piece)
            return;
        piece.LocalPosition = GetWorldPositionUnscale(cell);
        piece.LocalAngles = new(0, upright ? 90 : 0, 0);
        mGoodsList.Add(piece);
    }

    /// <summary>Column by column, each from the top.</summary>
    IEnumerable<Vector2Int> Cells()
    {
        for (int x = 0; x < width; x++)
        for (int y = 0; y < height; y++)
            yield return new(x, y);
    }
}
