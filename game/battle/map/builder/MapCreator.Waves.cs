namespace Kilnheart;

// Rooms whose monsters come in waves: one layer of the map is the room, every other one a wave.
public sealed partial class MapCreator
{
    const string BaseLayerName = "layer1";
    const int WavesReadAhead = 5;
    const int NoWave = -1;

    /// <summary>The layers that may still be drawn when those read ahead are used up.</summary>
    readonly List<int[,]> waveroom_nodelist = [];

    /// <summary>The first waves, in their order.</summary>
    readonly List<int[,]> tiledataArrary = [];
    readonly SequencePool waveroom_pool = new();
    readonly BattleLevelWaveData mWaveData = new();

    /// <summary>The wave last started, from 0.</summary>
    int waveroom_currentwave = NoWave;
    bool waveroom_currentwave_createend;
    bool waveroom_startwave;
    EntityHero? watchedHero;

    /// <summary>The index of the room's last wave; -1 without waves.</summary>
    public int get_max_wave { get; private set; } = NoWave;

    /// <summary>Seconds from the start of one wave to that of the next; -1 without a time.</summary>
    public int get_time { get; private set; } = NoWave;

    /// <summary>The wave in progress, from 1.</summary>
    public int CurrentWave => waveroom_currentwave + 1;

    /// <summary>In the guard fight and the idle battle the generator calls each wave.</summary>
    public static bool GeneratorCallsWaves => Mode is GameMode.eChallenge103 or GameMode.eChallengeHangUp;

    /// <summary>Whether the run goes through the rooms of a chapter of waves. Activities have maps of their own.</summary>
    public static bool InWaveChapter =>
        GameLogic.BattleData.mModeData is GameModeLevel
        && LocalModelManager.Instance.Stage_Level_stagechapter.is_wave_room();

    public static bool IsWaveRoom() => GeneratorCallsWaves || InWaveChapter;

    public bool waveroom_is_clear() => waveroom_currentwave_createend && waveroom_currentwave >= get_max_wave;

    /// <summary>Starts the first wave, unless that has happened.</summary>
    public void waveroom_startcreatewave()
    {
        if (waveroom_startwave || GameLogic.Self == null)
            return;
        waveroom_startwave = true;
        if (waveroom_currentwave < get_max_wave)
            waveroom_createnext_wave();
    }

    /// <summary>The wave is beaten, so the next one need not wait for its time.</summary>
    public void waveroom_currentwave_clear()
    {
        if (waveroom_currentwave >= get_max_wave || !waveroom_currentwave_createend)
            return;
        waveroom_killseq();
        waveroom_createnext_wave();
    }

    public void waveroom_createnext_wave()
    {
        waveroom_startwave = true;
        if (waveroom_nodelist.Count == 0 && CurrentWave >= tiledataArrary.Count)
        {
            EndWaves();
            GameLogic.Room?.CheckOpenDoor();
            return;
        }
        waveroom_currentwave++;
        tiledata = waveRoom_nextdata();
        send_ui(get_time);
        waveroom_currentwave_createend = false;
        WarnThenBuild(waveroom_pool, BuildWave);
        if (waveroom_currentwave < get_max_wave && !GeneratorCallsWaves)
            waveroom_pool.Get().Wait(get_time).Call(waveroom_createnext_wave);
    }

    public void waveroom_killseq() => waveroom_pool.Clear();

    /// <summary>Takes up the waves of a saved run. A chapter's room was saved when it was cleared.</summary>
    public void waveroom_battlecache_init()
    {
        if (!IsRestoring)
            return;
        if (GeneratorCallsWaves)
            waveroom_currentwave = Math.Max(0, LocalSave.Instance.BattleIn_GetWaveId()) - 1;
        else
            EndWaves();
    }

    void CreateWaveRoom()
    {
        waveroom_init();
        waveroom_create_good();
    }

    void waveroom_init()
    {
        waveroom_deinit();
        if (mRoomType is < RoomType.eNormal or > RoomType.eHangUp)
            SdkManager.Bugly_Report("MapCreator_WaveRoom", $"RoomType:{mRoomType} in wave type  is not a valid type.");
        ReadWaveRules();
        waveroom_startwave = false;
        waveroom_currentwave = NoWave;
        if (get_max_wave <= NoWave)
            EndWaves();
        watchedHero = GameLogic.Self;
        watchedHero?.Event_PositionBy += waveroom_playermove;
        waveroom_battlecache_init();
    }

    void waveroom_deinit()
    {
        watchedHero?.Event_PositionBy -= waveroom_playermove;
        watchedHero = null;
        waveroom_currentwave_createend = false;
        waveroom_killseq();
    }

    void ReadWaveRules()
    {
        var activity = LocalModelManager.Instance.Stage_Level_activitylevel;
        var chapter = LocalModelManager.Instance.Stage_Level_stagechapter;
        var (waves, seconds) = (Mode, mRoomType) switch
        {
            (GameMode.eChallenge103, RoomType.eNormal) => (
                activity.waveroom_get_monsterwave(),
                activity.waveroom_get_monsterwave_time()
            ),
            (GameMode.eChallengeHangUp, RoomType.eHangUp) => (activity.waveroom_get_monsterwave(), NoWave),
            (GameMode.eChallenge103 or GameMode.eChallengeHangUp, _) => (0, NoWave),
            (_, RoomType.eNormal) => (chapter.waveroom_get_monsterwave(), chapter.waveroom_get_monsterwave_time()),
            (_, RoomType.eBoss) => (chapter.waveroom_get_bosswave(), chapter.waveroom_get_bosswave_time()),
            _ => (0, NoWave),
        };
        get_max_wave = waves - 1;
        get_time = seconds;
    }

    void waveroom_create_good()
    {
        var layers = LoadMap().Layers;
        var ground = layers.LastOrDefault(layer => layer.Name == BaseLayerName) ?? layers[0];
        waveroom_nodelist.Clear();
        waveroom_nodelist.AddRange(layers.Where(layer => layer != ground).Select(layer => layer.Tiles));
        SetLayout(ground.Tiles);
        InitHeroMode();
        CreateAllGoods();
        CacheWaveMonster();
    }

    /// <summary>Chooses the first waves and loads their actors, so that no wave stalls the fight.</summary>
    void CacheWaveMonster()
    {
        tiledataArrary.Clear();
        if (GeneratorCallsWaves)
            tiledataArrary.AddRange(waveroom_nodelist);
        else
            while (tiledataArrary.Count < WavesReadAhead && waveroom_nodelist.Count > 0)
                tiledataArrary.Add(waveroom_random_node());
        ResourceManager.ClearCacheLoad();
        foreach (int gid in tiledataArrary.SelectMany(wave => wave.Cast<int>()).Distinct())
            if (IsMonster(GetGoodID(gid)))
                ResourceManager.CacheLoad(GetEntityPath(GetGoodID(gid)));
    }

    void waveroom_playermove(Vector3 offset) => waveroom_startcreatewave();

    int[,] waveRoom_nextdata()
    {
        if (Mode == GameMode.eChallengeHangUp && waveroom_currentwave >= tiledataArrary.Count)
            waveroom_currentwave = 0;
        return waveroom_currentwave < tiledataArrary.Count
            ? tiledataArrary[waveroom_currentwave]
            : waveroom_random_node();
    }

    int[,] waveroom_random_node()
    {
        var layer = Draw(waveroom_nodelist);
        waveroom_nodelist.Remove(layer);
        return layer;
    }

    /// <summary>Of a wave's layer only the actors count.</summary>
    void BuildWave()
    {
        foreach (var cell in GetCreatePositionList())
            CreatePlacedEntity(GetGoodID(cell.x, cell.y), cell);
        waveroom_currentwave_createend = true;
        // In a wave without monsters no death will ever ask for the next one.
        if (GameLogic.Entities.GetActiveEntityCount() == 0)
            GameLogic.Room?.CheckOpenDoor();
    }

    void EndWaves()
    {
        waveroom_currentwave_createend = true;
        waveroom_currentwave = get_max_wave;
    }

    void send_ui(int seconds)
    {
        mWaveData.maxwave = get_max_wave + 1;
        mWaveData.currentwave = CurrentWave;
        mWaveData.showui = mWaveData.maxwave >= 2 && mWaveData.currentwave < mWaveData.maxwave;
        mWaveData.lasttime = seconds;
        Facade.Instance.SendNotification(NotifyConst.BattleUI.level_wave_update, mWaveData);
    }
}
