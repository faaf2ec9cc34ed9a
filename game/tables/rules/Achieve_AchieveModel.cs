/*
 * Looks up achievements by chapter through two indexes of ids, one with all rows and one without
 * those of the whole game. Init builds both from the table, and GetStageList calls it on first
 * use.
 */
namespace TableTool;

public sealed partial class Achieve_AchieveModel
{
    Dictionary<int, List<int>>? mList,
        mLocalList;

    public override void Init() =>
        (mList, mLocalList) = (ByChapter(GetAllBeans()), ByChapter(GetAllBeans().Where(row => !row.IsGlobal)));

    /// <summary>
    /// Ids keep the order of the rows within their chapter.
    /// </summary>
    static Dictionary<int, List<int>> ByChapter(IEnumerable<Achieve_Achieve> rows) =>
        rows.GroupBy(row => row.Stage)
            .ToDictionary(chapter => chapter.Key, chapter => chapter.Select(row => row.ID).ToList());

    /// <summary>The achievements of a chapter, with or without those of the whole game.</summary>
    public List<int> GetStageList(int stageid, bool haveglobal)
    {
        if (mList == null)
            Init();
        // An unknown chapter gives a new empty list; a known one gives the stored list itself, so
        // changes to it would last.
        return (haveglobal ? mList : mLocalList)!.GetValueOrDefault(stageid) ?? [];
    }

    public int GetStage(int id) => GetBeanById(id)?.Stage ?? 0;
}
