namespace Kilnheart;

/// <summary>Its owner's bullets rebound off walls while he holds it.</summary>
public class Weapon1013 : WeaponBase
{
    internal const int ReboundSkillId = 1100003;

    protected override void OnInstall() => m_Entity.AddSkill(ReboundSkillId);

    protected override void OnUnInstall() => m_Entity.RemoveSkill(ReboundSkillId);
}

public sealed class Weapon5012 : Weapon1013;

public sealed class Weapon5013 : Weapon1013
{
    protected override void OnAttack() => FireFan(-45, 0, 45);
}

public sealed class Weapon5014 : Weapon1013
{
    protected override void OnAttack() => QueueBurst(3, interval: .3f, _ => CreateBulletOverride());
}
