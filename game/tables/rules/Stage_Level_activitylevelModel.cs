using Kilnheart;

namespace TableTool;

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
