namespace Kilnheart;

/// <summary>The numbers of a run's rooms, whether they come from the chapters' tables or from an activity's.</summary>
public abstract class GameModeBase
{
    /// <summary>What the chapter or activity says about drops.</summary>
    public sealed class DropData
    {
        public int EquipProb;
    }

    protected static BattleModuleData Run => GameLogic.BattleData;

    /// <summary>The attribute texts that every monster of the current room gets.</summary>
    public abstract string[] GetMonsterTmxAttributes();

    public abstract string[] GetMapAttributes();

    /// <summary>The maps that a room is drawn from. count: how often the player has been there.</summary>
    public abstract string[] GetTmxIds(int room, int count);

    /// <summary>The number of rooms.</summary>
    public abstract int GetMaxLayer();

    public abstract long GetMapStandardDefence();

    public abstract DropData GetDropData();

    public abstract int GetDropDataGold(Soldier_soldier row);

    public int GetDropDataEquipExp(Soldier_soldier row) => row.ScrollDropLevel;
}
