using static TableTool.Drop_DropModel;

namespace Kilnheart;

/// <summary>The chests along the way, each to be taken once in each difficulty. They are counted from 0.</summary>
public static class ChapterBoxes
{
    static LocalSave Save => LocalSave.Instance;
    static Box_ChapterBoxModel Table => LocalModelManager.Instance.Box_ChapterBox;

    public static int Count => Table.GetCurrentList().Count;

    /// <summary>The room at which it opens, counted over all chapters.</summary>
    public static int LevelOf(int index) => Table.GetNextLevel(index + 1);

    public static (int Chapter, int Room) PlaceOf(int index) => Save.mStage.GetLayerBoxStageLayer(LevelOf(index));

    public static List<int> OfChapter(int chapter) =>
        [.. Enumerable.Range(0, Count).Where(index => PlaceOf(index).Chapter == chapter)];

    public static List<DropData> RewardsOf(int index) => Table.GetDrops(index + 1);

    public static bool IsOpen(int index) =>
        PlaceOf(index).Chapter < Chapters.Progress.CurrentStage || LevelOf(index) <= Chapters.Progress.MaxLevel;

    public static bool IsTaken(int index) => Save.GetBoxIsGet(index);

    public static bool IsReady(int index) => IsOpen(index) && !IsTaken(index);

    public static int ReadyCount => Enumerable.Range(0, Count).Count(IsReady);

    /// <summary><see cref="Count"/> when all are taken.</summary>
    public static int FirstUntaken => Enumerable.Range(0, Count).FirstOrDefault(static index => !IsTaken(index), Count);

    /// <summary>Grants what is in it and shows that.</summary>
    public static void Take(int index)
    {
        if (!IsReady(index))
            return;
        MarkTaken(index);
        Pay(RewardsOf(index));
    }

    public static void MarkTaken(int index) => Save.SetBoxGet(index, 1);

    /// <summary>The second half of taking a chest, in the same step as <see cref="MarkTaken"/>.</summary>
    public static void Pay(List<DropData> rewards)
    {
        Save.Stage_GetNextEnd();
        Rewards.GrantAndShow(rewards);
        Facade.Instance.SendNotification(NotifyConst.MainUI.LayerUpdate);
    }
}
