namespace Kilnheart;

// The activity that is played, and its challenge. Without a challenge the ordinary rules answer.
public sealed partial class BattleModuleData
{
    const string ActivityReporter = "BattleModuleData_Active";

    ChallengeModeBase? mChallenge;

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

    // ---- the challenge's life

    /// <summary>A challenge that was entered from the chapter map.</summary>
    public bool Challenge_ismainchallenge => mChallenge != null && isEnterSourceMain();

    /// <summary>Ends the present challenge and builds that of the activity; 0 builds none.</summary>
    public void Challenge_Init(int id)
    {
        Challenge_DeInit();
        if (id == 0)
            return;
        ActiveID = id;
        if (ActiveData is not { } activity)
            return;
        if (activity.Args.Length == 0)
        {
            SdkManager.Bugly_Report(nameof(BattleModuleData), "InitChallengeData args length == 0.");
            return;
        }
        string className = "ChallengeMode" + activity.Args[0].Split(':')[0];
        mChallenge = Names.Make<ChallengeModeBase>(className);
        if (mChallenge == null)
            SdkManager.Bugly_Report(
                nameof(BattleModuleData),
                $"Activity {id} asks for {className}, which does not exist."
            );
        mChallenge?.Init(activity);
    }

    public void Challenge_UpdateMode(int id, BattleSource source = BattleSource.eActivity)
    {
        Challenge_Init(id);
        if (ActiveData is { } activity)
            SetMode(activity.GetMode(), source);
    }

    public void Challenge_MainUpdateMode(int id) => Challenge_UpdateMode(id, BattleSource.eWorld);

    public void Challenge_Start() => mChallenge?.Start();

    public void Challenge_DeInit()
    {
        mChallenge?.DeInit();
        mChallenge = null;
    }

    // ---- what the run tells it

    public void Challenge_SetUIParent(Node parent) => mChallenge?.SetUIParent(parent);

    public void Challenge_SendEvent(string name, object? body = null) => mChallenge?.SendEvent(name, body);

    public void Challenge_MonsterDead() => mChallenge?.MonsterDead();

    public void Challenge_WaveOver() => mChallenge?.WaveOver();

    public int Challenge_GetRewardGold() => mChallenge?.GetRewardGold() ?? 0;

    public void SetChallengeCondition(int useTime, int curWave) => mChallenge?.SetChallengeCondition(useTime, curWave);

    // ---- what the run asks it

    public object? Challenge_GetEvent(string name) => mChallenge?.GetEvent(name);

    public string Challenge_GetSuccessString() => mChallenge?.GetSuccessString() ?? "";

    public List<string> Challenge_GetConditions() => mChallenge?.GetConditions() ?? [];

    public bool Challenge_RecoverHP() => mChallenge?.RecoverHP ?? true;

    public bool Challenge_DropExp() => mChallenge?.DropExp ?? true;

    public bool Challenge_AttackEnable() => mChallenge?.AttackEnable ?? true;

    public int Challenge_UseTime() => mChallenge?.GetUseTime() ?? 0;

    public bool Challenge_BombFieldEnable() => mChallenge?.BombFieldEnable ?? false;

    public float Challenge_BombFieldTime() => mChallenge?.BombFieldTime ?? ChallengeModeBase.UsualBombSeconds;

    public bool Challenge_MonsterHide() => mChallenge?.GetMonsterHide() ?? false;

    public float Challenge_MonsterHideRange() => mChallenge?.GetMonsterHideRange() ?? float.MaxValue;
}
