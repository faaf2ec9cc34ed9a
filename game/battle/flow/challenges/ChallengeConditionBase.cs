namespace Kilnheart;

/// <summary>A rule that a challenge adds to its goal. The number behind "ChallengeCondition" is its id.</summary>
[FoundByName]
public abstract class ChallengeConditionBase
{
    protected ChallengeModeBase mChallenge = null!;

    /// <summary>What stands behind the colon.</summary>
    protected string mArg = "";

    int ID;

    public bool Holds { get; private set; } = true;

    public void Init(int id, string arg, ChallengeModeBase challenge)
    {
        ID = id;
        mArg = arg;
        mChallenge = challenge;
        OnInit();
    }

    public virtual void Start() { }

    public virtual void DeInit() { }

    public string GetConditionString() => Say($"Challenge_Condition{ID}");

    protected virtual void OnInit() { }

    /// <summary>Wins the run, unless another rule is broken.</summary>
    protected void OnSuccess()
    {
        Holds = true;
        mChallenge.CheckCondition();
    }

    /// <summary>Loses the run.</summary>
    protected void OnFailure()
    {
        Holds = false;
        mChallenge.CheckCondition();
    }
}
