namespace Kilnheart;

/// <summary>Cannon snail: its owner's bullets rebound off walls while he holds it.</summary>
public class Weapon1013 : WeaponBase
{
    internal const int ReboundSkillId = 1100003;

    protected override void OnInstall() => m_Entity.AddSkill(ReboundSkillId);

    protected override void OnUnInstall() => m_Entity.RemoveSkill(ReboundSkillId);
}

/// <summary>Admiral Walrus: one shot that rebounds.</summary>
public sealed class Weapon5012 : Weapon1013;

/// <summary>Admiral Walrus: three shots that rebound, 45 degrees apart.</summary>
public sealed class Weapon5013 : Weapon1013
{
    protected override void OnAttack() => FireFan(-45, 0, 45);
}

/// <summary>Admiral Walrus: three shots that rebound, one after another.</summary>
public sealed class Weapon5014 : Weapon1013
{
    protected override void OnAttack() => QueueBurst(3, interval: .3f, _ => CreateBulletOverride());
}
