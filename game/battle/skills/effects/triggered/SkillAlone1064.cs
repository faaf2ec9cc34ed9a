namespace Kilnheart;

/// <summary>Wildfire: a debuff for all monsters near a killed one. Args: range, the debuff.</summary>
public sealed class SkillAlone1064 : SkillAloneKillBase
{
    float range;
    int debuffid;

    protected override void OnInstall()
    {
        range = FloatArg(0);
        debuffid = IntArg(1);
        base.OnInstall();
    }

    protected override void DeadAction(EntityBase dead) => SkillObjects.BuffAround(dead, range, m_Entity, debuffid);
}
