namespace Kilnheart;

/// <summary>Lightning strikes the nearest opponent. Args: interval, hit ratio, range.</summary>
public sealed class SkillAlone1042 : SkillAloneBase
{
    public const string BoltPath = "Game/SkillPrefab/SkillAlone1042_One";

    float hitratio;
    float range;

    protected override void OnInstall()
    {
        hitratio = FloatArg(1);
        range = FloatArg(2);
        Every(IntervalArg(0), OnAttack);
    }

    void OnAttack()
    {
        if (NearestOpponent(range) is not { } target)
            return;
        GameLogic.PlayEffect("Effect/magic/thunder", target.position);
        GameLogic.SendHit_Skill(target, -ShareOfAttack(hitratio));
    }
}
