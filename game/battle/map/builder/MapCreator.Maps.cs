using System.Text;
using System.Xml.Linq;

namespace Kilnheart;

// Where the map of a room is found, and what its tile numbers stand for.
public sealed partial class MapCreator
{
    public enum MapGoodType
    {
        Empty,
        Goods,
        Soldier,
        Boss,
        Event,
        Tower,
    }

    const string MapFolder = MapText.Folder;
    const string DownloadFolder = "data/tiledmap";
    const int TilesPerSet = 10000;
    const int NoGoods = -1;
    const int FallbackHeight = 11;

    /// <summary>The place in a map's id of the letter that tells the kind of its room.</summary>
    const int KindLetter = 6;

    static readonly string[] tileSets = ["map_boss", "map_monster", "map_good"];

    readonly Dictionary<int, int> TileMap2Goods = [];
    readonly Dictionary<string, string> mMapStrings = [];

    /// <summary>By their text; none for a broken one.</summary>
    readonly Dictionary<string, TileMap?> parsedMaps = [];

    static int Chapter => BattleModuleData.Level_CurrentStage;
    static int MapSet => LocalModelManager.Instance.Stage_Level_stagechapter.GetTiledID(Chapter);
    static GameMode Mode => GameLogic.Release.Mode.GetMode();

    /// <summary>With the first map comes the reader of XML, which takes far longer than the map itself.</summary>
    public static TileMap? ReadEntryRoom() =>
        ReadBuiltIn($"{MapFolder}/{RoomGenerateBase.FirstRoomTmx}") is { } text ? TileMap.Parse(text) : null;

    public static MapGoodType GetGoodType(int goodsId) =>
        goodsId switch
        {
            (>= 1 and <= 1999) or (>= 2009 and <= 2015) => MapGoodType.Goods,
            >= 3000 and <= 4999 => MapGoodType.Soldier,
            >= 5000 and <= 5999 => MapGoodType.Boss,
            >= 8000 and <= 8999 => MapGoodType.Tower,
            >= 9001 => MapGoodType.Event,
            _ => MapGoodType.Empty,
        };

    public static bool IsMonster(int goodsId) =>
        GetGoodType(goodsId) is MapGoodType.Soldier or MapGoodType.Boss or MapGoodType.Tower;

    public static RoomType CheckTmxID(string tmxid) =>
        tmxid.ElementAtOrDefault(KindLetter) switch
        {
            'B' => RoomType.eBoss,
            'E' => RoomType.eEvent,
            'H' => RoomType.eHangUp,
            _ => RoomType.eNormal,
        };

    public string GetTmxPath(string tmxid)
    {
        Debugger.Log("tmxid==" + tmxid);
        if (tmxid == "")
            SdkManager.Bugly_Report(
                "MapCreator.GetTmxPath",
                $"stage:{Chapter} mode:{Mode} roomid:{GameLogic.Release.Mode.GetCurrentRoomID()} random a empty tmxid!!!"
            );
        if (tmxid == RoomGenerateBase.FirstRoomTmx || tmxid.Contains(RoomGenerateBase.EmptyRoomTmx))
            return $"{MapFolder}/{tmxid}";
        int set = RoomGenerateLevelGuide.IsMapOf(tmxid) ? RoomGenerateLevelGuide.MapSet : MapSet;
        string ofChapter = $"{MapFolder}/{GameMode.eLevel}/Main{set}/{tmxid}";
        string ofMode = $"{MapFolder}/{Mode}/1/{tmxid}";
        return Mode switch
        {
            GameMode.eLevel => ofChapter,
            GameMode.eGold1 or GameMode.eChest1 =>
                $"{MapFolder}/{Mode}/{GameLogic.BattleData.ActiveData?.Difficult}/{tmxid}",
            GameMode.eChallenge101 or GameMode.eChallenge102 or GameMode.eChallenge103 or GameMode.eChallengeHangUp =>
                ofMode,
            _ => GameLogic.BattleData.Challenge_ismainchallenge ? ofChapter : ofMode,
        };
    }

    /// <summary>A sound downloaded map goes before the built-in one. Empty when there is neither.</summary>
    public string GetTmxString(string tmxid)
    {
        string path = GetTmxPath(tmxid);
        Debugger.Log("tmxPath=" + path);
        if (mMapStrings.TryGetValue(path, out string? known))
            return known;
        if ((ReadDownload(tmxid) ?? ReadBuiltIn(path)) is { Length: > 0 } text)
            return mMapStrings[path] = text;
        SdkManager.Bugly_Report("MapCreator_GetTmxString", $"ResourceManager.Load[{path}] is null!");
        return "";
    }

    public bool HaveTmx(string tmxid) => GetTmxString(tmxid) != "";

    /// <summary>source: who asks, for the report of a missing or broken map.</summary>
    public int GetRoomHeight(string source, string tmxid)
    {
        string text = GetTmxString(tmxid);
        if (text == "")
            SdkManager.Bugly_Report("GetRoomHeight", $"source : [{source}] the tmxpath:[{tmxid}] is not found!");
        else if (Parsed(text) is { } map)
            return map.Height;
        else
            ReportBroken(source, tmxid);
        return FallbackHeight;
    }

    public int GetRoomResourceID(string tmxid) => SizeOf(GetRoomHeight(nameof(GetRoomResourceID), tmxid));

    /// <summary>Which of the three sizes of room a map of so many rows needs.</summary>
    public static int SizeOf(int rows) =>
        rows switch
        {
            11 => 3,
            15 => 2,
            _ => 1,
        };

    /// <summary>-1 for an empty cell, and for a tile that no set knows.</summary>
    public int GetGoodID(int x, int y) => GetGoodID(tiledata[x, y]);

    public int GetGoodID(int gid) => TileMap2Goods.GetValueOrDefault(gid % TilesPerSet - 1, NoGoods);

    /// <summary>A copy of the tile numbers in the first layer of the current map.</summary>
    public int[,] GetTileData() => (int[,])LoadMap().Layers[0].Tiles.Clone();

    public void InitTiledMap2Goods()
    {
        if (TileMap2Goods.Count > 1)
            return;
        foreach (string set in tileSets)
            ReadTiledMapTSX(set);
    }

    void ReadTiledMapTSX(string name)
    {
        if (ReadBuiltIn($"{MapFolder}/{name}") is not { } text)
            return;
        foreach (XElement terrain in TileMap.ReadXml(text).Elements("terraintypes").Elements("terrain"))
            TileMap2Goods.TryAdd((int)terrain.Attribute("tile")!, (int)terrain.Attribute("name")!);
    }

    /// <summary>The map of the room that is being built. The entry room stands in for a missing or broken one.</summary>
    TileMap LoadMap()
    {
        var map = Parsed(GetTmxString(MapID));
        if (map == null)
        {
            SdkManager.Bugly_Report(
                "MapCreator_Init",
                $"readTileMap [{MapID}] mode:{GameLogic.BattleData.GetMode()} stage:{Chapter} is not found!!!"
            );
            MapID = RoomGenerateBase.FirstRoomTmx;
            map = Parsed(GetTmxString(MapID)) ?? throw new InvalidOperationException("The entry room has no map.");
        }
        width = map.Width;
        height = map.Height;
        return map;
    }

    TileMap? Parsed(string text)
    {
        if (!parsedMaps.TryGetValue(text, out var map))
            parsedMaps[text] = map = TileMap.Parse(text);
        return map;
    }

    string? ReadDownload(string tmxid)
    {
        // An id may come from a saved run or a replaced table, and must not lead out of the folder.
        if (!tmxid.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
            return null;
        if (
            FileUtils.GetFileBytes($"{DownloadFolder}/{Mode}/Main{Chapter}", tmxid + ".txt")
            is not { Length: > 0 } bytes
        )
            return null;
        string text = Encoding.UTF8.GetString(bytes);
        if (Parsed(text) is { } map && map.Layers.All(LeadsToDoor))
            return text;
        ReportBroken(DownloadFolder, tmxid);
        return null;
    }

    /// <summary>Whether a walker gets from the entry to the door, through portals if need be.</summary>
    bool LeadsToDoor(TileMap.Layer layout)
    {
        InitTiledMap2Goods();
        int columns = layout.Tiles.GetLength(0);
        int rows = layout.Tiles.GetLength(1);
        int Thing(int x, int y) => GetGoodID(layout.Tiles[x, y]);
        bool[,] From(params (int, int)[] cells) =>
            Flood.Reach(columns, rows, (x, y) => !GoodsId.Blocks(Thing(x, y)), cells);

        int middle = columns / 2;
        var walked = From((middle, rows - 1));
        var portals = (
            from x in Enumerable.Range(0, columns)
            from y in Enumerable.Range(0, rows)
            where Thing(x, y) == GoodsId.Portal
            select (X: x, Y: y)
        ).ToArray();
        return walked[middle, 0] || portals.Any(portal => walked[portal.X, portal.Y]) && From(portals)[middle, 0];
    }

    static string? ReadBuiltIn(string path) => MapText.Load(path)?.text;

    static void ReportBroken(string source, string tmxid) =>
        SdkManager.Bugly_Report(
            "GetRoomHeight",
            $"source : {source} GetTmxString try the tmxpath:[{tmxid}] stage:{Chapter} is error!"
        );
}
