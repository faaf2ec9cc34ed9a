namespace Kilnheart;

/// <summary>Leads a run from room to room. Each game mode derives its own rules from it.</summary>
public abstract partial class RoomGenerateBase
{
    /// <summary>A room of the run, with the map that was chosen for it.</summary>
    public sealed class Room(int id, string tmxid)
    {
        public int RoomID { get; } = id;
        public string TMXID { get; } = tmxid;
        public RoomType RoomType { get; } = MapCreator.CheckTmxID(tmxid);
        public int RoomHeight { get; } = GameLogic.Map.GetRoomHeight("InitResource", tmxid);

        /// <summary>Which of the three sizes of room it has.</summary>
        public int ResourcesID { get; } = GameLogic.Map.GetRoomResourceID(tmxid);

        /// <summary>The depth at which the hero comes in.</summary>
        public float playery => -RoomHeight / 2f - 1;
        public bool IsBossRoom => RoomType == RoomType.eBoss;
    }

    /// <summary>Which window of a room event has closed, and with what result.</summary>
    public sealed class EventCloseTransfer
    {
        public WindowID windowid;
        public object? data;
    }

    public const string FirstRoomTmx = "firstroom";
    public const string EmptyRoomTmx = "emptyroom";

    protected readonly Dictionary<int, Room> roomList = [];

    /// <summary>Timers that end with the run.</summary>
    protected readonly SequencePool mSequencePool = new();
    protected Action? mGuidEndAction;
    protected int maxRoomID;
    protected RoomControlBase roomCtrl = null!;

    readonly List<string> mUsedMaps = [];
    double mCurrentRoomTime;

    /// <summary>0 is the entry room.</summary>
    public int currentRoomID
    {
        get;
        protected set
        {
            field = value;
            GameLogic.BattleData.Room = value;
            GameLogic.BattleData.BossHPClear();
        }
    }

    /// <summary>None before the first room, and where a mode counts waves as rooms.</summary>
    public Room? CurrentRoom => roomList.GetValueOrDefault(currentRoomID);

    protected static MapCreator Map => GameLogic.Map;
    protected static GameMode Mode => GameLogic.Release.Mode.GetMode();
    protected static bool NoEnemyLeft => GameLogic.Entities.GetActiveEntityCount() == 0;

    public int GetCurrentRoomID() => currentRoomID;

    /// <summary>The game time at which the current room began.</summary>
    public double GetCurrentRoomTime() => mCurrentRoomTime;

    // ---- the run's life

    public void Init()
    {
        mCurrentRoomTime = Updater.AliveTime;
        LocalSave.Instance.BattleIn_Init();
        OnInit();
    }

    public void SetGuideEndAction(Action? action) => mGuidEndAction = action;

    /// <summary>Builds the entry room, or the room in which a saved run goes on.</summary>
    public void StartGame()
    {
        var save = LocalSave.Instance;
        roomList.Clear();
        opendoorIndex = NoRoom;
        if (save.BattleIn_GetIn())
        {
            currentRoomID = save.BattleIn_GetRoomID();
            AddRoom(currentRoomID, save.BattleIn_GetTmxID());
            mUsedMaps.AddRange(save.BattleIn_GetUsedMaps());
            if (save.BattleIn_GetNextMap() is { } next && Map.HaveTmx(next))
                AddRoom(currentRoomID + 1, next);
        }
        else
        {
            currentRoomID = 0;
            AddRoom(0, MapCreator.GeneratorCallsWaves ? OnGetTmxID(0) : OnGetFirstRoomTMX());
            GameLogic.BattleData.SetLayer(0);
            UpdateBattleIn();
            PlayerPrefsMgr.Instance.gametime.value = 0;
            PlayerPrefsMgr.Instance.gametime.flush();
        }
        maxRoomID = GameLogic.BattleData.mModeData.GetMaxLayer();
        OnStartGame();
        GotoNextDoor();
        OnStartGameEnd();
    }

    public void DeInit()
    {
        CacheMap(currentMap);
        mSequencePool.Clear();
        HoldMagnet(false);
        OnDeInit();
    }

    /// <summary>The hero has touched the open door. True when a room lies behind it; otherwise the run ends.</summary>
    public bool IsBattleLoad()
    {
        CountRoom();
        if (currentRoomID < maxRoomID)
            return true;
        TakePickupsAlong();
        OnEnd();
        return false;
    }

    /// <summary>Leaves the room and builds the next. Behind the last door there is none.</summary>
    public void EnterDoor()
    {
        if (currentRoomID >= maxRoomID)
            return;
        OnEnterDoorBefore();
        TakePickupsAlong();
        LeaveRoom();
        currentRoomID++;
        mDemonRatio = LocalSave.Instance.BattleIn_GetDemonRatio(currentRoomID) ?? DemonInitRatio;
        mCurrentRoomTime = Updater.AliveTime;
        GotoNextDoor();
        OnEnterDoorAfter();
    }

    /// <summary>Puts the hero into any map at once, as the room of this number. For tools and tests.</summary>
    public void GoToSelectDoor(int level, string tmxid)
    {
        LeaveRoom();
        currentRoomID = level;
        opendoorIndex = NoRoom;
        mSequencePool.Clear();
        AddRoom(level, tmxid);
        BuildRoom();
    }

    // ---- what the run tells it

    public void MonsterDead(EntityBase entity) => OnMonsterDead(entity);

    /// <summary>A hero who sets off at once does not have to wait out the room's first second.</summary>
    public void PlayerMove()
    {
        if (Clock.Since(mCurrentRoomTime) < 1)
            mCurrentRoomTime -= 1;
    }

    public void EventClose(EventCloseTransfer data) => OnEventClose(data);

    public void SendEvent(string eventName, object? data = null) => OnReceiveEvent(eventName, data);

    public object? GetEvent(string eventName, object? data = null) => OnGetEvent(eventName, data);

    public virtual void PlayerDead() { }

    public virtual bool IsLastRoom() => true;

    // ---- the rules of a mode

    protected virtual void OnInit() { }

    protected virtual void OnDeInit() { }

    protected virtual void OnStartGame() { }

    protected virtual void OnStartGameEnd() { }

    protected virtual string OnGetFirstRoomTMX() => FirstRoomTmx;

    /// <summary>The map of a room. It is asked for one room ahead.</summary>
    protected virtual string OnGetTmxID(int roomid)
    {
        SdkManager.Bugly_Report("RoomGenerateBase.OnGetTmxID", $"{GetType().Name} {roomid} is not found.");
        return "";
    }

    protected virtual void OnEnterDoorBefore() { }

    protected virtual void OnEnterDoorAfter() { }

    protected virtual void OnEventClose(EventCloseTransfer data) { }

    protected virtual void OnMonsterDead(EntityBase entity) { }

    protected virtual void OnPlayerHitted(long changehp) { }

    protected virtual void OnReceiveEvent(string eventName, object? data) { }

    protected virtual object? OnGetEvent(string eventName, object? data) => null;

    /// <summary>The hero has gone through the last door.</summary>
    protected virtual void OnEnd()
    {
        WindowUI.ShowWindow(WindowID.WindowID_GameOver);
    }

    protected InvalidOperationException Unexpected(string eventName) =>
        new($"{GetType().Name}.OnReceiveEvent Receive [{eventName}] is not expected!");

    // ---- choosing maps

    /// <summary>A map that exists and that the run has not seen; empty when none is left.</summary>
    protected string RandomTmx(string[] tmxids, XRandom? random = null)
    {
        while (true)
        {
            string[] fresh = Array.FindAll(tmxids, CanRandomTmx);
            string pick = "";
            if (fresh.Length > 0)
            {
                pick = fresh[random?.nextInt(fresh.Length) ?? GameLogic.Random(0, fresh.Length)];
                AddUsedTmx(pick);
                if (Map.HaveTmx(pick))
                    return pick;
            }
            SdkManager.Bugly_Report(
                nameof(RoomGenerateBase),
                $"stage:{BattleModuleData.Level_CurrentStage} RandomTmx[{pick}] is dont have!!!"
            );
            if (fresh.Length == 0)
                return pick;
            random = null;
        }
    }

    protected bool CanRandomTmx(string tmxid) => !mUsedMaps.Contains(tmxid);

    protected void AddUsedTmx(string tmxid) => mUsedMaps.Add(tmxid);

    protected void ForgetUsedMaps() => mUsedMaps.Clear();

    /// <summary>Writes how far the run has come into the record from which it can be taken up again.</summary>
    protected void UpdateBattleIn()
    {
        var save = LocalSave.Instance;
        if (MapCreator.GeneratorCallsWaves)
            save.BattleIn_UpdateWaveId(Map.CurrentWave);
        else
            save.BattleIn_UpdateRoomID(currentRoomID);
        if (Mode != GameMode.eLevel)
            save.BattleIn_UpdateUseTime(GameLogic.BattleData.Challenge_UseTime());
        save.BattleIn_UpdatePlayedTime(GameLogic.BattleData.GetGameTime());
        if (CurrentRoom is { } room)
        {
            save.BattleIn_UpdateTmxID(room.TMXID);
            save.BattleIn_UpdateResourcesID(room.ResourcesID);
            save.BattleIn_UpdateLayout(Map.Layout);
        }
        save.BattleIn_UpdateMaps(mUsedMaps, roomList.GetValueOrDefault(currentRoomID + 1)?.TMXID);
        save.BattleIn_UpdateEvents(Map.GetWaitingEvents());
        save.BattleIn_SetHaveBattle(true);
        save.BattleIn_UpdateGold(GameLogic.BattleData.GetGold());
        GameLogic.BattleData.RecordRoom();
        if (GameLogic.Self is not { } hero)
            return;
        save.BattleIn_UpdateExp(hero.m_EntityData.GetCurrentExp());
        save.BattleIn_UpdateLevel(hero.m_EntityData.GetLevel());
        GameLogic.BattleData.RecordEnergy(hero.m_EntityData.CurrentMp);
        save.BattleIn_UpdateSuperSkill(hero.mSuperSkill?.SecondsToRecharge ?? 0);
    }

    void AddRoom(int id, string tmxid) => roomList[id] = new(id, tmxid);

    /// <summary>The next room is chosen with this one, since the sign over the door tells of a boss.</summary>
    void RandomNextRoom()
    {
        if (!roomList.ContainsKey(currentRoomID))
            AddRoom(currentRoomID, currentRoomID == 0 ? EmptyRoomTmx : OnGetTmxID(currentRoomID));
        if (maxRoomID == 0)
            SdkManager.Bugly_Report(GetType().Name, "maxRoomID is 0");
        int next = currentRoomID + 1;
        if (next <= maxRoomID && !roomList.ContainsKey(next))
            AddRoom(next, OnGetTmxID(next));
    }

    /// <summary>For the result, and for the first piece of gear, which is due after so many rooms.</summary>
    protected virtual void CountRoom()
    {
        GameLogic.BattleData.SetLayer(currentRoomID);
        if (Mode != GameMode.eLevel)
            return;
        var save = LocalSave.Instance;
        if (!save.mGuideData.HasFoundEquipment && currentRoomID >= save.BattleIn_GetRoomsLeft())
            save.SaveExtra.AddEquipAllLayer();
        save.BattleIn_UpdateRoomsLeft(currentRoomID + 1);
        save.SaveExtra.AddLayerCount(BattleModuleData.Level_CurrentStage, currentRoomID);
    }
}
