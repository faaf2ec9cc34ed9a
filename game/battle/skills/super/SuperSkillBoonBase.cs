namespace Kilnheart;

/// <summary>A super skill that gives the hero a buff.</summary>
public abstract class SuperSkillBoonBase(int buffId) : SuperSpellBase
{
    protected override void Cast() => GameLogic.SendBuff(m_Entity, null, buffId);
}

/// <summary>Anger: the hero hits harder.</summary>
public sealed class SuperSkill1002() : SuperSkillBoonBase(1001);

/// <summary>Haste: the hero shoots and runs faster.</summary>
public sealed class SuperSkill1006() : SuperSkillBoonBase(1025);

/// <summary>Light feet: the hero runs faster.</summary>
public sealed class SuperSkill1007() : SuperSkillBoonBase(1026);

/// <summary>Thick skin: the hero takes less damage.</summary>
public sealed class SuperSkill1008() : SuperSkillBoonBase(1027);

/// <summary>Luck: the hero's damage is more often a lucky one.</summary>
public sealed class SuperSkill1010() : SuperSkillBoonBase(1028);
