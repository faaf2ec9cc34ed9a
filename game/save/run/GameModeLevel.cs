/*
 * Looks its answers up in the chapter tables by the chosen chapter and, for attributes and
 * defence, by the room the run is in. Until there is such a room, those getters give an empty
 * array or 0.
 */
namespace Kilnheart;

/// <summary>Answers from the tables of the chosen chapter.</summary>
public class GameModeLevel : GameModeBase
{
    static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;
    static int Chapter => BattleModuleData.Level_CurrentStage;

    /// <summary>None before the run has a room generator.</summary>
    static int? CurrentRoom => Run.Room;

    public override string[] GetMonsterTmxAttributes() =>
        CurrentRoom is { } room ? Chapters.GetStageLevelAttributes(Chapter, room) : [];

    public override string[] GetMapAttributes() =>
        CurrentRoom is { } room ? Chapters.GetStageLevelMapAttributes(Chapter, room) : [];

    public override string[] GetTmxIds(int room, int count) =>
        LocalModelManager.Instance.Stage_Level_chapter1.GetStageLevel_RoomIds(Chapter, room, count);

    /// <summary>
    /// Both conditions are needed for the activity's own length: a main challenge without active
    /// data still gets the chapter's number of rooms.
    /// </summary>
    public override int GetMaxLayer() =>
        Run.Challenge_ismainchallenge && Run.ActiveData is { } activity
            ? activity.MaxLayer
            : Chapters.GetCurrentMaxLevel(Chapter);

    public override long GetMapStandardDefence() =>
        CurrentRoom is { } room ? Chapters.GetStageLevelStandardDefence(Chapter, room) : 0;

    /// <summary>
    /// Chapter isn't passed here; the model itself picks the current stage level.
    /// </summary>
    public override DropData GetDropData() => new() { EquipProb = Chapters.GetCurrentStageLevel().EquipProb };

    public override int GetDropDataGold(Soldier_soldier row) => row.GoldDropLevel;
}
