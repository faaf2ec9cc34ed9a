namespace Kilnheart;

/// <summary>The goal and the restrictions of a challenge run. An activity's first argument names the class.</summary>
// TODO: the modes themselves, with their conditions and rewards.
[FoundByName]
public abstract class ChallengeModeBase
{
    public const float UsualBombSeconds = .5f;

    public bool RecoverHP = true;
    public bool DropExp = true;
    public bool AttackEnable = true;
    public bool BombFieldEnable;
    public float BombFieldTime = UsualBombSeconds;

    public abstract void Init(Stage_Level_activity activity);

    public abstract void SetUIParent(Node parent);

    public abstract void Start();

    public abstract void DeInit();

    public abstract void SendEvent(string eventname, object? body);

    public abstract object? GetEvent(string eventname);

    public abstract string GetSuccessString();

    public abstract List<string> GetConditions();

    public abstract int GetUseTime();

    public abstract bool GetMonsterHide();

    public abstract float GetMonsterHideRange();

    public abstract void MonsterDead();

    public abstract void WaveOver();

    public abstract void GetRewards();

    public abstract void SetChallengeCondition(int usetime, int curwave);
}
