namespace Kilnheart;

/// <summary>What a run knows of itself: its mode, its finds, its counters and its outcome.</summary>
public sealed partial class BattleModuleData
{
    /// <summary>Every player finds this bow on the result of the first run.</summary>
    const int FirstGiftEquipID = 1010102;
    const int FirstShopOffers = 2;
    const int NoRewardLayer = -1;

    readonly List<LocalSave.EquipOne> mEquips = [];
    readonly List<LocalSave.TreasureCurrencyOne> mTreasures = [];
    readonly List<bool> mFirstShopBuy = [];
    GameMode mMode = GameMode.eLevel;
    int layer;
    long diamond;
    float gold;
    int mRebornCount;
    TurnTableType mRewardType;
    int reward_layer = NoRewardLayer;
    long BossMaxHP;
    long BossCurrentHP;
    double game_starttime;

    public BattleSource mEnterSource { get; set; }
    public GameModeBase mModeData { get; set; } = new GameModeLevel();
    public bool Win { get; private set; } = true;

    /// <summary>Rewarded videos watched in this run.</summary>
    public int battle_ad_use_count { get; private set; }

    /// <summary>Prepares a new run. Mode, source, activity and chapter stay as they were chosen.</summary>
    public void Reset()
    {
        battle_ad_use_count = 0;
        killmonsters.Clear();
        killboss.Clear();
        hittedcounts.Clear();
        game_starttime = Updater.AliveTime;
        Room = null;
        ResetGold();
        reset_reward();
        InitFirstShop();
        mEquips.Clear();
        mTreasures.Clear();
        pickups.Clear();
        BossHPClear();
        diamond = 0;
        Win = true;

        // A run that is taken up again may be lost before its hero reaches another door.
        var save = LocalSave.Instance;
        layer = save.BattleIn_GetIn() ? save.BattleIn_GetLayer() : 0;
        mRebornCount = mMode == GameMode.eLevel ? GameConfig.GetRebornCount() - save.BattleIn_GetRebornUI() : 0;
    }

    // ---- what the battle answers; it sets these at its start

    internal static Func<bool> IsRoomCleared { get; set; } = static () => false;
    internal static Func<bool> IsHeroDead { get; set; } = static () => false;
    internal static Func<bool> HasChallenge { get; set; } = static () => false;

    // ---- mode

    public void SetMode(GameMode mode, BattleSource source)
    {
        mMode = mode;
        mEnterSource = source;
        mModeData = mode == GameMode.eLevel || isEnterSourceMain() ? new GameModeLevel() : new GameModeGold1();
    }

    public GameMode GetMode() => mMode;

    /// <summary>A run through the rooms of a chapter. Trials are such runs too.</summary>
    public bool isEnterSourceMain() => mEnterSource == BattleSource.eWorld;

    public bool isEnterSourceMatch() => mEnterSource == BattleSource.eMatch;

    public bool isEnterSourceChallenge() => mEnterSource == BattleSource.eChallenge;

    // ---- progress

    /// <summary>The room that is played, as its generator says; 0 is the entry room, and none before it.</summary>
    public int? Room
    {
        get;
        set
        {
            field = value;
            looted.Clear();
            RecallHearts();
        }
    }

    /// <summary>The last room whose door the hero has reached.</summary>
    public int GetLayer() => layer;

    public void SetLayer(int room)
    {
        layer = room;
        LocalSave.Instance.BattleIn_UpdateLayer(room);
    }

    /// <summary>Whole seconds of game time since the run began.</summary>
    public int GetGameTime() => (int)Clock.Since(game_starttime);

    public void SetWin(bool value) => Win = value;

    public void Battle_ad_use() => battle_ad_use_count++;

    // ---- finds

    public float GetGold() => gold;

    public void AddGold(float amount)
    {
        gold += amount;
        LocalSave.Instance.BattleIn_UpdateGold(gold);
        Facade.Instance.SendNotification(NotifyConst.BATTLE_GET_GOLD, amount);
    }

    public void ResetGold() => gold = LocalSave.Instance.BattleIn_GetIn() ? LocalSave.Instance.BattleIn_GetGold() : 0;

    public long GetDiamond() => diamond;

    public void AddDiamond(long amount) => diamond += amount;

    public void AddEquip(LocalSave.EquipOne one)
    {
        AddEquipInternal(one);
        LocalSave.Instance.BattleIn_AddEquip(one);
    }

    /// <summary>Adds a find without writing it into the run's record.</summary>
    public void AddEquipInternal(LocalSave.EquipOne one)
    {
        if (!one.Overlying)
            mEquips.Add(one);
        else if (mEquips.Find(known => known.EquipID == one.EquipID) is { } stack)
            stack.Count += one.Count;
        else
            mEquips.Insert(0, one);
    }

    /// <summary>The equipment found. The first call of a player's life adds a gift.</summary>
    public List<LocalSave.EquipOne> GetEquips()
    {
        var extra = LocalSave.Instance.SaveExtra;
        if (extra.guideDeadProcess == 0)
        {
            extra.SetGuideDeadProcess(1);
            mEquips.Add(new() { EquipID = FirstGiftEquipID, Count = 1 });
        }
        return mEquips;
    }

    public void AddTreasureOne(LocalSave.TreasureCurrencyOne one)
    {
        AddTreasureOneInternal(one);
        LocalSave.Instance.BattleIn_AddTreasureOne(one);
    }

    /// <summary>Adds a find without writing it into the run's record.</summary>
    public void AddTreasureOneInternal(LocalSave.TreasureCurrencyOne one)
    {
        if (mTreasures.Find(known => known.Id == one.Id) is { } stack)
            stack.num += one.num;
        else
            mTreasures.Add(one);
    }

    public List<LocalSave.TreasureCurrencyOne> GetTreasures() => mTreasures;

    // ---- revives

    /// <summary>Revives that are left.</summary>
    public int GetRebornCount() => mRebornCount;

    public void SetRebornCount(int count) => mRebornCount = count;

    public bool GetCanReborn() => mRebornCount > 0;

    public void UseReborn() => mRebornCount--;

    // ---- the chapter's extra reward

    /// <summary>The multiplier that the result applies.</summary>
    public TurnTableType GetRewardType() => mRewardType;

    public void SetRewardType(TurnTableType type)
    {
        mRewardType = type;
        LocalSave.Instance.BattleIn_UpdateRewardType((int)type);
    }

    /// <summary>The room of the extra reward; -1 for none.</summary>
    public int GetRewardLayer() => reward_layer;

    public void reset_reward()
    {
        mRewardType = TurnTableType.eInvalid;
        reward_layer = NoRewardLayer;
        if (mMode != GameMode.eLevel)
            return;
        var chapter = LocalModelManager.Instance.Stage_Level_stagechapter.GetCurrentStageLevel();
        bool drawn = chapter.DropAddProb > 0 && GameLogic.Roll(chapter.DropAddProb / 100f);
        if (drawn && chapter.DropAddCond is [var first, var last])
            reward_layer = GameLogic.Random(first, last);
    }

    // ---- boss bar

    public void AddBossMaxHP(long hp)
    {
        BossMaxHP += hp;
        BossCurrentHP += hp;
        Facade.Instance.SendNotification(NotifyConst.BATTLE_UI_BOSSHP_UPDATE, GetBossHPPercent());
    }

    /// <summary>hp: negative for damage.</summary>
    public void BossChangeHP(long hp)
    {
        BossCurrentHP += hp;
        Facade.Instance.SendNotification(NotifyConst.BATTLE_UI_BOSSHP_UPDATE, GetBossHPPercent());
        if (BossCurrentHP <= 0)
            BossHPClear();
    }

    public float GetBossHPPercent() => BossMaxHP == 0 ? 0 : BossCurrentHP / (float)BossMaxHP;

    public void BossHPClear()
    {
        BossMaxHP = 0;
        BossCurrentHP = 0;
    }

    // ---- the shop at the start of a run

    public void InitFirstShop()
    {
        mFirstShopBuy.Clear();
        mFirstShopBuy.AddRange(new bool[FirstShopOffers]);
    }

    /// <summary>An offer that does not exist counts as bought.</summary>
    public bool GetFirstShopBuy(int index) => !HasOffer(index, nameof(GetFirstShopBuy)) || mFirstShopBuy[index];

    public void SetFirstShopBuy(int index)
    {
        if (HasOffer(index, nameof(SetFirstShopBuy)))
            mFirstShopBuy[index] = true;
    }

    bool HasOffer(int index, string caller)
    {
        if (index >= 0 && index < mFirstShopBuy.Count)
            return true;
        SdkManager.Bugly_Report(
            "BattleModuleData_Shop",
            $"{caller} index = {index} is out range. mFirstShopBuy.Count = {mFirstShopBuy.Count}"
        );
        return false;
    }
}
