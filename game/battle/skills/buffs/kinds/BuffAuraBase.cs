namespace Kilnheart;

/// <summary>With each tick it gives a buff to every opponent near its holder. Args: the range.</summary>
public abstract class BuffAuraBase(int spreadBuffId) : BuffAloneBase
{
    protected override void ExcuteBuff(in BuffRule.BuffData data) =>
        SkillObjects.BuffAround(m_Entity, buff_data.Args[0], m_Entity, spreadBuffId);
}

/// <summary>An aura of frost.</summary>
public sealed class BuffAlone1009() : BuffAuraBase(1010);

/// <summary>An aura of fire.</summary>
public sealed class BuffAlone1011() : BuffAuraBase(1012);

/// <summary>An aura of poison.</summary>
public sealed class BuffAlone1013() : BuffAuraBase(1014);

/// <summary>An aura of thunder.</summary>
public sealed class BuffAlone1039() : BuffAuraBase(1040);
