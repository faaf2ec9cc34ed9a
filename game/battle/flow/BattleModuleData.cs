namespace Kilnheart;

/// What a run knows of itself: its mode, its chapter and its counters.
public sealed partial class BattleModuleData
{
    int mRebornCount;
    /// The chapter that the player has chosen.
    public static int Level_CurrentStage { get; set; } = 1;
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
