namespace Kilnheart;

/// <summary>The guard fight: its waves are as strong as the first room of the highest open chapter.</summary>
public sealed class GameModeGuard : GameModeGold1
{
    const int FirstRoom = 1;

    static Stage_Level_stagechapterModel Chapters => LocalModelManager.Instance.Stage_Level_stagechapter;
    static int Chapter => LocalSave.Instance.ChapterReached;

    public override string[] GetMonsterTmxAttributes() => Chapters.GetStageLevelAttributes(Chapter, FirstRoom);

    public override long GetMapStandardDefence() => Chapters.GetStageLevelStandardDefence(Chapter, FirstRoom);
}
