namespace Kilnheart;

/// What a run knows of itself: its mode, its chapter and its counters.
public sealed partial class BattleModuleData
{
    int mRebornCount;
    /// The chapter that the player has chosen.
    public static int Level_CurrentStage { get; set; } = 1;
    /// The same for the harder difficulty.
    public static int HardLevel_CurrentStage { get; set; } = 1;
    public void InitState() { }
    /// The next player begins with his own chapter.
    public static void RemoveStageLocal() => Level_CurrentStage = HardLevel_CurrentStage = 1;

    GameMode mode = GameMode.eNone;
    public BattleSource Source { get; private set; }
    /// The activity that is played.
    public int ActiveID { get; set; }
    public bool Challenge_ismainchallenge { get; set; }
    public GameMode GetMode() => mode;
    /// The room that the run has reached.
    public int GetLayer() => GameLogic.Release?.Mode?.RoomGenerate?.GetCurrentRoomID() ?? 0;
    /// The key of the activity's room.
    public string GetActiveLayer() => Stage_Level_activitylevelModel.GetID(LocalModelManager.Instance.Stage_Level_activity.GetBeanById(ActiveID)?.StageLevel ?? "", GetLayer());
    public static bool IsHeroMode(int stageid) => stageid > GameConfig.HeroModeStage;
    public void SetMode(GameMode mode, BattleSource source) => (this.mode, Source) = (mode, source);
    public void SetChallengeCondition(int useTime, int curWave) { }
    /// What the run has found; these two write nothing down.
    public void AddEquipInternal(LocalSave.EquipOne one) { }
    public void AddTreasureOneInternal(LocalSave.TreasureCurrencyOne one) { }
    public void Battle_ad_use() { }
    public GameModeBase? mModeData { get; set; }

    /// Revives that are left.
    public int GetRebornCount() => mRebornCount;
    public void SetRebornCount(int count) => mRebornCount = count;
    public void Reset() => mRebornCount = GameConfig.GetRebornCount();
}

public abstract partial class GameModeBase
{
    public virtual string[] GetMapAttributes() => [];
    public virtual long GetMapStandardDefence() => 0;
}

/// The drops of a run.
public sealed partial class DropManager { public void Reset() { } }
