namespace Kilnheart;

// The activity that is played.
public sealed partial class BattleModuleData
{
    const string ActivityReporter = "BattleModuleData_Active";

    /// <summary>The id of the activity's row; 0 in a chapter run.</summary>
    public int ActiveID { get; set; }

    public Stage_Level_activity? ActiveData
    {
        get
        {
            var row = LocalModelManager.Instance.Stage_Level_activity.GetBeanById(ActiveID);
            if (row == null)
                SdkManager.Bugly_Report(ActivityReporter, $"ActiveData [{ActiveID}] is null");
            return row;
        }
    }

    public Stage_Level_activitylevel? ActiveLevelData => GetActiveLevelData(Room ?? 0);

    /// <summary>The key of an activity's room.</summary>
    public string GetActiveLayer(string stageLevel, int room) => Stage_Level_activitylevelModel.GetID(stageLevel, room);

    public string GetActiveLayer(int room) => GetActiveLayer(ActiveData?.StageLevel ?? "", room);

    public string GetActiveLayer() => GetActiveLayer(Room ?? 0);

    public Stage_Level_activitylevel? GetActiveLevelData(int room)
    {
        string key = GetActiveLayer(room);
        var row = LocalModelManager.Instance.Stage_Level_activitylevel.GetBeanById(key);
        if (row == null)
            SdkManager.Bugly_Report(ActivityReporter, $"ActiveLevelData [{key}] is null");
        return row;
    }

    /// <summary>A challenge that was entered from the chapter map.</summary>
    public bool Challenge_ismainchallenge => HasChallenge() && isEnterSourceMain();
}
