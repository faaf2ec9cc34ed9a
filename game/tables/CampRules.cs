/*
 * Turns the list columns of camps and their people into arrays, and picks, reads and words the
 * tasks of a camp. The arrays are split anew at each read, so a loop should keep its own copy. A
 * task's Aims column holds its numbers, and its Type decides how they are worded.
 */
using Kilnheart;

namespace TableTool;

public sealed partial class Camp_camp { public string[] campFuntion => Column.Texts(CampFunTion); }

public sealed partial class CampRole_camprole
{
    public int[] talkCrit => Column.Numbers(TalkCrit);
    public int[] commonTalkAdd => Column.Numbers(CommonTalkAdd);
    public int[] favoriteUpValue => Column.Numbers(FavoriteUpValue);
    public string[] favoriteName => Column.Texts(FavoriteName);
    public string[] mailGift => Column.Texts(MailGift);
}

public sealed partial class CampTask_camptaskModel
{
    /// Any task of this camp and kind; 0 where there is none.
    public int GetRandomTaskID(int campType, int taskIndex)
    {
        var tasks = GetAllBeans().FindAll(row => row.CampID == campType && row.Type == taskIndex);
        // The empty case has to be caught first, as there would be no row to index.
        return tasks.Count == 0 ? 0 : tasks[GameLogic.Random(0, tasks.Count)].ID;
    }

    public List<Drop_DropModel.DropData> DropData(CampTask_camptask campTask) => LocalSave.Rewards(campTask.Rewards);

    /// <summary>
    /// "3_20" gives chapter 3 and count 20; with no "_" the item stays empty.
    /// </summary>
    public EnemyItem GetEnemy(CampTask_camptask camptask) => camptask.Aims.Split('_') is [var chapter, var count, ..]
        ? new() { Chapter = Drop_DropModel.Whole(chapter), Count = Drop_DropModel.Whole(count) } : new();

    /// What has to be done, as the player reads it.
    public string GetContentById(CampTask_camptask task)
    {
        var texts = GameLogic.Hold!.Language;
        // The first number whichever sign follows it: 3 for "3_20", 5 for "5".
        int first = Drop_DropModel.Whole(task.Aims.Split(',', '_')[0]);
        string Chapter() => texts.GetLanguageByTID("ChapterName_" + first);
        return task.Type switch
        {
            1 => Utils.FormatString(texts.GetLanguageByTID(task.Describtion), first),
            2 => Chapter() + Utils.FormatString(texts.GetLanguageByTID("击杀任务"), GetEnemy(task).Count),
            3 => texts.GetLanguageByTID("通过") + Chapter(),
            _ => ""
        };
    }
}
