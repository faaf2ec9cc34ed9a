namespace Kilnheart;

/// <summary>Evil eye: a debuff for the nearest opponent. Args: interval, range, the debuff.</summary>
public sealed class SkillAlone1065() : SkillAloneStrikeBase(EffectPath, rangeArg: 1)
{
    public const string EffectPath = "Game/SkillPrefab/SkillAlone1065_Effect";

    int debuffid;

    protected override void OnInstall()
    {
        debuffid = IntArg(2);
        base.OnInstall();
    }

    protected override void Strike(EntityBase target) => GameLogic.SendBuff(target, m_Entity, debuffid);
}
