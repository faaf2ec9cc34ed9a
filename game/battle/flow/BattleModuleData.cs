namespace Kilnheart;

/// <summary>What a run knows of itself: its mode, its chapter and its counters.</summary>
public sealed partial class BattleModuleData
{
    int mRebornCount;

    /// <summary>The chapter that the player has chosen.</summary>
    public static int Level_CurrentStage { get; set; } = 1;

    /// <summary>The same for the harder difficulty.</summary>
    public static int HardLevel_CurrentStage { get; set; } = 1;

    public void InitState() { }

    /// <summary>The next player begins with his own chapter.</summary>
    public static void RemoveStageLocal() => Level_CurrentStage = HardLevel_CurrentStage = 1;

    GameMode mode = GameMode.eNone;
    public BattleSource Source { get; private set; }

    /// <summary>The activity that is played.</summary>
    public int ActiveID { get; set; }
    public bool Challenge_ismainchallenge { get; set; }

    public GameMode GetMode() => mode;

    /// <summary>The room that the run has reached.</summary>
    public int GetLayer() => GameLogic.Release?.Mode?.RoomGenerate?.GetCurrentRoomID() ?? 0;

    /// <summary>The key of the activity's room.</summary>
    public string GetActiveLayer() =>
        Stage_Level_activitylevelModel.GetID(
            LocalModelManager.Instance.Stage_Level_activity.GetBeanById(ActiveID)?.StageLevel ?? "",
            GetLayer()
        );

    public static bool IsHeroMode(int stageid) => stageid > GameConfig.HeroModeStage;

    public void SetMode(GameMode mode, BattleSource source)
    {
        this.mode = mode;
        Source = source;
    }

    public void SetChallengeCondition(int useTime, int curWave) { }

    /// <summary>What the run has found; these two write nothing down.</summary>
    public void AddEquipInternal(LocalSave.EquipOne one) { }

    public void AddTreasureOneInternal(LocalSave.TreasureCurrencyOne one) { }

    public void Battle_ad_use() { }

    public GameModeBase? mModeData { get; set; }

    /// <summary>Revives that are left.</summary>
    public int GetRebornCount() => mRebornCount;

    public void SetRebornCount(int count) => mRebornCount = count;

    public void Reset() => mRebornCount = GameConfig.GetRebornCount();
}

public abstract partial class GameModeBase
{
    public virtual string[] GetMapAttributes() => [];

    public virtual long GetMapStandardDefence() => 0;
}

/// <summary>The drops of a run.</summary>
public sealed partial class DropManager
{
    public void Reset() { }
}
