namespace TableTool;

/// <summary>Activities of one type each in several difficulties, and challenges one after another.</summary>
public sealed partial class Stage_Level_activityModel
{
    const int FirstOther = 2000,
        FirstChallenge = 2101;

    /// <summary>Activities of one type, by id.</summary>
    public sealed class ActivityTypeData(int type, int index, List<Stage_Level_activity> rows)
    {
        public int type { get; } = type;

        /// <summary>Its place in the list; what the player has left of it is kept by that.</summary>
        public int index { get; } = index;
        public List<int> mIds { get; } = [.. rows.Select(row => row.ID)];

        public Stage_Level_activity GetData(int index) => rows[index];

        public int GetCount(int index) => GetData(index).Number;
    }

    List<ActivityTypeData>? mList;
    List<Stage_Level_activity>? mChallengeList;

    public override void Init() => (mList, mChallengeList) = (Types(), [.. Challenges()]);

    /// <summary>By type; challenges are not among them.</summary>
    public List<ActivityTypeData> GetDifficults() => mList ??= Types();

    public List<Stage_Level_activity> GetChallengeList() => mChallengeList ??= [.. Challenges()];

    List<ActivityTypeData> Types() =>
        [
            .. GetAllBeans()
                .Where(row => row.ID < FirstOther)
                .GroupBy(row => row.Type)
                .OrderBy(rows => rows.Key)
                .Select((rows, index) => new ActivityTypeData(rows.Key, index, [.. rows.OrderBy(row => row.ID)])),
        ];

    // The first gap ends them.
    IEnumerable<Stage_Level_activity> Challenges()
    {
        for (int id = FirstChallenge; GetBeanById(id) is { } row; id++)
            yield return row;
    }
}
