namespace Kilnheart;

/// <summary>
/// Judges a run for one kind of achievement; the number behind "AchieveCondition" in a class's name is the kind. The
/// first argument of the achievement's row is the count that completes it.
/// </summary>
[FoundByName]
public abstract class AchieveConditionBase
{
    LocalSave.AchieveDataOne mData = null!;
    string[] mArgs = [];
    bool m_isfinish;

    protected static BattleModuleData Run => GameLogic.BattleData;

    /// <summary>How many arguments its row has; 0 where only the count matters.</summary>
    protected virtual int ArgumentCount => 0;

    /// <summary>What the run that has just ended adds to the achievement.</summary>
    protected abstract int Progress { get; }

    /// <summary>Whether the run so far meets the condition.</summary>
    protected virtual bool IsOnTrack => false;

    /// <summary>What is filled into its description.</summary>
    protected abstract object[] Values { get; }

    public void Init(LocalSave.AchieveDataOne data)
    {
        mData = data;
        mArgs = data.mData?.CondTypeArgs ?? [];
        if (ArgumentCount > 0 && mArgs.Length != ArgumentCount)
            SdkManager.Bugly_Report(GetType().Name, $"Args.Length:{mArgs.Length} != {ArgumentCount}   !!!");
        for (int i = 1; i < Math.Min(ArgumentCount, mArgs.Length); i++)
            if (!int.TryParse(mArgs[i], out _))
                SdkManager.Bugly_Report(GetType().Name, $"Args[{i}] is not a int type");
    }

    public int GetMax() => mData.maxcount;

    public int GetCurrent() => mData.currentcount;

    /// <summary>Books the run into the save.</summary>
    public void Excute() => LocalSave.Instance.Achieve_AddProgress(mData.achieveid, Progress);

    public bool IsFinish() => m_isfinish || IsOnTrack;

    public void SetFinish() => m_isfinish = true;

    /// <summary>The limit, as the HUD shows it beside the run's value.</summary>
    public virtual string GetBattleMaxString() => "";

    public string GetConditionString() => OnGetConditionString();

    protected virtual string OnGetConditionString() => Say($"成就_条件{mData.mData?.CondType}", Values);

    /// <summary>0 for one that is missing or no number.</summary>
    protected int Argument(int index) => int.TryParse(mArgs.ElementAtOrDefault(index), out int number) ? number : 0;
}
