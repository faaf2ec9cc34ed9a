namespace Kilnheart;

/// <summary>A super skill that gives the hero a buff.</summary>
public abstract class SuperSkillBoonBase(int buffId) : SuperSpellBase
{
    protected override void Cast() => GameLogic.SendBuff(m_Entity, null, buffId);
}

public sealed class SuperSkill1002() : SuperSkillBoonBase(1001);

public sealed class SuperSkill1006() : SuperSkillBoonBase(1025);

public sealed class SuperSkill1007() : SuperSkillBoonBase(1026);

public sealed class SuperSkill1008() : SuperSkillBoonBase(1027);

public sealed class SuperSkill1010() : SuperSkillBoonBase(1028);
