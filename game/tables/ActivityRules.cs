using Kilnheart;

namespace TableTool;

public sealed partial class Stage_Level_activity
{
    public bool Unlock => LocalSave.Instance.GetLevel() >= LevelCondition;

    public GameMode GetMode() => (GameMode)Type;
}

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

/// <summary>The rooms of activities.</summary>
public sealed partial class Stage_Level_activitylevelModel
{
    const int Most = 999;

    readonly Dictionary<int, int> maxLayers = [];

    static BattleModuleData? Run => GameLogic.Hold?.BattleData;

    /// <summary>The key of a room: what its activity's keys begin with, and three digits.</summary>
    public static string GetID(string stagelevel, int layer) => Utils.FormatString("{0}{1:D3}", stagelevel, layer);

    /// <summary>How many rooms an activity has.</summary>
    public int GetMaxLayer(int activityid)
    {
        if (maxLayers.TryGetValue(activityid, out int layers))
            return layers;
        if (LocalModelManager.Instance.Stage_Level_activity.GetBeanById(activityid) is { } activity)
            while (layers < Most && GetBeanById(GetID(activity.StageLevel, layers + 1)) != null)
                layers++;
        return maxLayers[activityid] = layers;
    }

    public int GetMaxLayer() => GetMaxLayer(Run?.ActiveID ?? 0);

    int Arg(int place) =>
        GetBeanById(Run?.GetActiveLayer() ?? "")?.Args.ElementAtOrDefault(place) is { } text ? Column.Whole(text) : 0;

    public int waveroom_get_monsterwave() => Arg(1);

    public int waveroom_get_monsterwave_time() => Arg(0);
}
