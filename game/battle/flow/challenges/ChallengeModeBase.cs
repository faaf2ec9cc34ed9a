using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// The goal and the rules of a challenge run. An activity's first argument names the class and its parameter, such as
/// "101:180"; each further one names a condition.
/// </summary>
[FoundByName]
public abstract class ChallengeModeBase
{
    public const float UsualBombSeconds = .5f;

    public bool RecoverHP = true;
    public bool DropExp = true;
    public bool AttackEnable = true;
    public bool BombFieldEnable;
    public float BombFieldTime = UsualBombSeconds;

    /// <summary>Timers that end with the challenge.</summary>
    protected readonly SequencePool timers = new();

    /// <summary>What stands behind the colon of the first argument.</summary>
    protected string mData = "";

    /// <summary>The node of the HUD that holds its texts.</summary>
    protected Node? mParent;

    readonly List<ChallengeConditionBase> mConditions = [];
    Stage_Level_activity mActivity = null!;
    float mHideRange = float.MaxValue;

    /// <summary>The number in its class's name; 0 for the idle battle.</summary>
    public int ID { get; private set; }

    /// <summary>The goal as it was agreed, for the result.</summary>
    public string Goal { get; private set; } = "";

    /// <summary>The name under which it reports bad arguments and missing texts.</summary>
    protected virtual string Reporter => GetType().Name;

    public void Init(Stage_Level_activity activity)
    {
        mActivity = activity;
        ID = int.TryParse(activity.Args.FirstOrDefault()?.Split(':')[0], out int id) ? id : 0;
        if (activity.Args is [])
            SdkManager.Bugly_Report(GetType().Name, $"Stage_Level_activity[{activity.ID}] args.length == 0");
        else if (activity.Args[0].Split(':') is [_, var parameter])
            mData = parameter;
        foreach (string argument in activity.Args.Skip(1))
            AddCondition(argument.Split(':'));
        OnInit();
        Goal = GetSuccessString();
    }

    public void SetUIParent(Node parent) => mParent = parent;

    public void Start()
    {
        OnStart();
        foreach (var condition in mConditions)
            condition.Start();
    }

    public void DeInit()
    {
        foreach (var condition in mConditions)
            condition.DeInit();
        mConditions.Clear();
        timers.Clear();
    }

    /// <summary>The goal as the player reads it. One of time names what is left of it.</summary>
    public abstract string GetSuccessString();

    /// <summary>The rules, as the player reads them.</summary>
    public List<string> GetConditions() => mConditions.ConvertAll(condition => condition.GetConditionString());

    /// <summary>Ends the run: as lost when a condition has failed, else as won.</summary>
    public void CheckCondition()
    {
        if (mConditions.Count > 0)
            End(won: mConditions.TrueForAll(condition => condition.Holds));
    }

    public bool GetMonsterHide() => mHideRange < float.MaxValue;

    public float GetMonsterHideRange() => mHideRange;

    /// <summary>Monsters and their shots farther from the hero than this are not seen.</summary>
    public void SetMonsterHide(float range) => mHideRange = range;

    /// <summary>The gold for passing it. Other rewards are not given.</summary>
    public int GetRewardGold() =>
        mActivity.Reward is [(int)PropType.eCurrency, (int)CurrencyType.Gold, var gold] ? gold : 0;

    /// <summary>Pays that gold. The result's window does so by itself.</summary>
    public void GetRewards() => LocalSave.Instance.Modify_Gold(GetRewardGold(), updateui: true);

    public virtual void SendEvent(string eventname, object? body) { }

    public virtual object? GetEvent(string eventname) => null;

    public virtual void MonsterDead() { }

    public virtual void WaveOver() { }

    /// <summary>In seconds.</summary>
    public virtual int GetUseTime() => 0;

    /// <summary>Takes up a saved run.</summary>
    public virtual void SetChallengeCondition(int usetime, int curwave) { }

    protected virtual void OnInit() { }

    protected virtual void OnStart() { }

    protected void OnSuccess() => End(won: true);

    protected void OnFailure() => End(won: false);

    /// <summary>A run that has its result already keeps it.</summary>
    protected void End(bool won)
    {
        timers.Clear();
        if (WindowUI.IsWindowOpened(WindowID.WindowID_GameOver))
            return;
        GameLogic.BattleData.SetWin(won);
        WindowUI.ShowWindow(WindowID.WindowID_GameOver);
    }

    /// <summary>0, and a report, for what is no number.</summary>
    /// <param name="part">Which part of the parameter it is, for the report.</param>
    protected int Number(string text, string part = "")
    {
        if (!int.TryParse(text, out int number))
            SdkManager.Bugly_Report(Reporter, $"{part}[{text}] is not a int value.");
        return number;
    }

    /// <summary>Shows a plate of the HUD and answers its text; none, and a report, when it is missing.</summary>
    protected Label? FindText(string path)
    {
        var text = mParent?.Find(path)?.Get<Label>();
        if (text == null)
            SdkManager.Bugly_Report(Reporter, $"{path} is not found.");
        text?.Node.Parent!.Active = true;
        return text;
    }

    void AddCondition(string[] parts)
    {
        if (!int.TryParse(parts[0], out int id))
            return;
        if (Names.Make<ChallengeConditionBase>($"ChallengeCondition{id}") is not { } condition)
        {
            SdkManager.Bugly_Report(GetType().Name, $"There is no ChallengeCondition{id}.");
            return;
        }
        condition.Init(id, parts.ElementAtOrDefault(1) ?? "", this);
        mConditions.Add(condition);
    }
}
