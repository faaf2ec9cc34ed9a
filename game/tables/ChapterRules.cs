namespace TableTool;

public sealed partial class Stage_Level_stagechapterModel
{
    const int Most = 7;

    public Stage_Level_stagechapter? GetBeanByChapter(int chapter) => GetBeanById(chapter + 100);
    /// Chapters that can be played: those without a gap before them, seven at most.
    public int GetMaxChapter()
    {
        int chapter = 1;
        while (chapter < Most && GetBeanByChapter(chapter + 1) != null) chapter++;
        return chapter;
    }
    public int GetEquipDropID(int chapterid) => GetBeanByChapter(chapterid)?.EquipDropID ?? 0;

    /// Levels of one chapter, and of all up to it.
    public int GetCurrentMaxLevel(int chapter)
    {
        var all = LocalModelManager.Instance;
        return chapter switch
        {
            1 => all.Stage_Level_chapter1.GetAllBeans().Count, 2 => all.Stage_Level_chapter2.GetAllBeans().Count,
            3 => all.Stage_Level_chapter3.GetAllBeans().Count, 4 => all.Stage_Level_chapter4.GetAllBeans().Count,
            5 => all.Stage_Level_chapter5.GetAllBeans().Count, 6 => all.Stage_Level_chapter6.GetAllBeans().Count,
            7 => all.Stage_Level_chapter7.GetAllBeans().Count, _ => 0
        };
    }
    public int GetAllMaxLevel(int chapterId) => Enumerable.Range(1, Math.Max(0, chapterId)).Sum(GetCurrentMaxLevel);
}
