/*
 * Answers from the run's active activity data, giving an empty array or 0 while that data is
 * missing.
 */
namespace Kilnheart;

/// <summary>Answers from the tables of the activity that is played.</summary>
public sealed class GameModeGold1 : GameModeBase
{
    public override string[] GetMonsterTmxAttributes() => Run.ActiveLevelData?.Attributes ?? [];

    public override string[] GetMapAttributes() => Run.ActiveLevelData?.MapAttributes ?? [];

    /// <summary>
    /// Looks up the room that was asked for, whereas the attribute getters read the level data
    /// already active; count has no effect here.
    /// </summary>
    public override string[] GetTmxIds(int room, int count) => Run.GetActiveLevelData(room)?.RoomIDs ?? [];

    public override int GetMaxLayer() => LocalModelManager.Instance.Stage_Level_activitylevel.GetMaxLayer();

    public override long GetMapStandardDefence() => Run.ActiveLevelData?.StandardDefence ?? 0;

    public override DropData GetDropData() => new() { EquipProb = Run.ActiveData?.EquipProb ?? 0 };

    public override int GetDropDataGold(Soldier_soldier row) => row.GoldDropGold2;
}
