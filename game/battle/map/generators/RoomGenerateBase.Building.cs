using Engine.Assets;

namespace Kilnheart;

// Putting a room up and taking it down. Floor, walls and gate are one object, which rooms of a style and size share.
public abstract partial class RoomGenerateBase
{
    const string FirstStyle = "0101";

    protected Node? currentMap;

    readonly Dictionary<string, Node> mapList = [];

    /// <summary>Loads the first chapter's room of this size ahead.</summary>
    public static void PreloadMap(int resourcesid) =>
        ResourceManager.TryLoad(MapPath(FirstStyle, resourcesid), out Template? _);

    /// <summary>Hangs a hint of the tutorial into the room.</summary>
    public void AddGuildToMap(Node hint) => hint.Nest(currentMap);

    /// <summary>Empties a room's object and puts it away for later.</summary>
    protected static void CacheMap(Node? map)
    {
        if (!map.Exists())
            return;
        map.Get<RoomControlBase>()?.Clear();
        map.Active = false;
        map.SetParent(GameNode.MapCacheNode, keepWorld: false);
    }

    protected virtual string GetMapPath(int resourcesid) => MapPath(SpriteManager.GetStylePrefix(), resourcesid);

    protected static string MapPath(string style, int resourcesid) => $"Game/Map/Map{style}{resourcesid:D2}";

    void GotoNextDoor()
    {
        RandomNextRoom();
        BuildRoom();
    }

    /// <summary>A hero who reaches the door before the last finds have reached it does not lose them.</summary>
    void TakePickupsAlong()
    {
        if (GameLogic.Self is not { } hero)
            return;
        foreach (var pickup in roomCtrl.GetGoodsDropParent().GetAllBelow<FoodBase>())
            pickup.Take(hero);
        GameLogic.BattleData.PickUpRest(hero);
    }

    void LeaveRoom()
    {
        Map.CancelDelayedBuild();
        Map.waveroom_killseq();
        GameNode.DestroyMonsterNode();
        roomCtrl?.Clear();
        GameLogic.Entities.MonstersClear();
    }

    void BuildRoom()
    {
        var room = roomList[currentRoomID];
        currentMap = CreateMapObject(room.ResourcesID);
        currentMap.Name += $"_{room.RoomID}_{room.ResourcesID}_{room.TMXID}";
        currentMap.LocalPosition = Vector3.Zero;
        currentMap.LocalScale = new(1, 1, GameLogic.RoomScaleZ);
        roomCtrl = currentMap.Get<RoomControlBase>() ?? currentMap.Add<RoomControl>();
        GameLogic.Release.Mode.SetGoodsParent(roomCtrl.GetGoodsDropParent());
        Map.CreateMap(
            new()
            {
                roomctrl = roomCtrl,
                roomid = room.RoomID,
                resourcesid = room.ResourcesID,
                tmxid = room.TMXID,
            }
        );
        if (LocalSave.Instance.BattleIn_GetIn())
            Map.RestoreEvents();
        roomCtrl.Init(new(room, roomList.GetValueOrDefault(currentRoomID + 1)));
        if (gotonextdoor_canopen())
            OpenDoorDelay(0);
        else
            HoldMagnet(true);
        if (GameLogic.Self is { } hero)
            BringIn(hero, room);
        AnnounceRoom(room);
    }

    static void BringIn(EntityHero hero, Room room)
    {
        GameConfig.MapGood.Init(GameLogic.Self!.m_EntityData.MaxHP);
        if (room.IsBossRoom)
            hero.OnInBossRoom?.Invoke();
        // A saved run goes on in a room that is done, so its hero stands at the door, unless somebody waits there. In the entry
        // room the wheel does, which comes later.
        var door = new Vector3(0, 0, -room.playery);
        bool atDoor =
            LocalSave.Instance.BattleIn_GetIn()
            && room.RoomID > 0
            && Mode != GameMode.eChallenge103
            && !Map.IsEventAt(door);
        hero.SetPosition(atDoor ? door : -door);
    }

    static void AnnounceRoom(Room room)
    {
        var run = GameLogic.Release;
        run.Mode.OnGotoNextRoom?.Invoke(room);
        GameLogic.Self?.OnGotoNextRoom();
        run.Bullet.CacheAll();
        run.PlayerBullet.CacheAll();
        run.MapEffect.Clear();
        CameraControlM.Instance.ResetCameraPosition();
        GameLogic.Hold.PreLoad(room.RoomID);
        ResourceManager.UnloadUnused();

        // What is young is collected at once, so that the fight's first collection has little to move. What the last rooms
        // have left goes beside the game: it would pile up to 30 MB in a run.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    Node CreateMapObject(int resourcesid)
    {
        string path = GetMapPath(resourcesid);
        Debugger.Log("创建地图==" + path);
        if (!mapList.TryGetValue(path, out var map) || !map.Exists())
            mapList[path] = map = LoadMapTemplate(path, resourcesid).Make(GameNode.m_Room);
        // An object that shows the next room too stays where it is, so that its land need not be drawn again.
        if (map != currentMap)
            CacheMap(currentMap);
        map.SetParent(GameNode.m_Room, keepWorld: false);
        map.Active = true;
        map.Name = path;
        return map;
    }

    /// <summary>The first chapter's room stands in for a style that does not exist.</summary>
    static Template LoadMapTemplate(string path, int resourcesid)
    {
        if (ResourceManager.TryLoad(path, out Template? template))
            return template!;
        SdkManager.Bugly_Report(
            nameof(RoomGenerateBase),
            $"CreateMapObject ResourceManager.Load[{path}] is invalid!!!"
        );
        return (Template)Resources.Need(typeof(Template), MapPath(FirstStyle, resourcesid));
    }
}
