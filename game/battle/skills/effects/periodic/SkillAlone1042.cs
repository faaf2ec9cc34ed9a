namespace Kilnheart;

/// <summary>Weather: lightning strikes the nearest opponent. Args: interval, hit ratio, range.</summary>
public sealed class SkillAlone1042() : SkillAloneStrikeBase("Effect/magic/thunder", rangeArg: 2)
{
    float hitratio;

    protected override void OnInstall()
    {
        hitratio = FloatArg(1);
        base.OnInstall();
    }

    protected override void Strike(EntityBase target) => GameLogic.SendHit_Skill(target, -ShareOfAttack(hitratio));
}
