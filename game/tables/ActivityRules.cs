namespace TableTool;

public sealed partial class Stage_Level_activityModel
{
    /// Activities of one kind, by id.
    public sealed class ActivityTypeData(int type, List<Stage_Level_activity> rows)
    {
        public readonly int type = type;
        public Stage_Level_activity GetData(int index) => rows[index];
        public int GetCount(int index) => GetData(index).Number;
    }

    List<ActivityTypeData>? kinds;
    /// By type; challenges, whose ids begin at 2000, are not among them.
    public List<ActivityTypeData> GetDifficults() => kinds ??= [.. GetAllBeans().Where(row => row.ID < 2000).GroupBy(row => row.Type).OrderBy(kind => kind.Key)
        .Select(kind => new ActivityTypeData(kind.Key, [.. kind.OrderBy(row => row.ID)]))];
}

public sealed partial class Achieve_AchieveModel
{
    /// The achievements of a chapter, with or without those of the whole game.
    public List<int> GetStageList(int stageid, bool haveglobal) =>
        [.. GetAllBeans().Where(row => row.Stage == stageid && (haveglobal || row.GlobalType == 0)).Select(row => row.ID)];
}
