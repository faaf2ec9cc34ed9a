namespace TableTool;

/// <summary>The kinds of tasks: one takes time, one takes kills, one takes a chapter.</summary>
public enum CampTaskType
{
    HangUp = 1,
    KillEnmey,
    PassChapter,
}
