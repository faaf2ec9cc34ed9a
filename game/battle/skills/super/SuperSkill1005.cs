namespace Kilnheart;

/// <summary>Heals. Args: percent of the maximum health.</summary>
public sealed class SuperSkill1005 : SuperSkillBase
{
    protected override void OnUseSkill() =>
        m_Entity.m_EntityData.ExcuteAttributes("HPRecover%", (long)(m_Data.Args[0] * 100));
}
