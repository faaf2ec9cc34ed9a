namespace Kilnheart;

/// <summary>Heals. Args: percent of the maximum health.</summary>
public sealed class SuperSkill1005 : SuperSpellBase
{
    float percent;

    protected override void OnInit() => percent = m_Data.Args[0];

    protected override void Cast() => m_Entity.m_EntityData.ExcuteAttributes("HPRecover%", (long)(percent * 100));
}
