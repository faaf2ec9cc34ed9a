namespace Kilnheart;

/// <summary>The actor takes up another weapon, for good.</summary>
public abstract class SkillAloneWeaponBase(int weaponId) : SkillAloneBase
{
    protected override void OnInstall() => m_Entity.ChangeWeapon(weaponId);
}

/// <summary>Grandpa's bow: quick arrows.</summary>
public sealed class SkillAlone1020() : SkillAloneWeaponBase(8004);

/// <summary>Boomerang: a blade that pierces and returns.</summary>
public sealed class SkillAlone1024() : SkillAloneWeaponBase(8001);

/// <summary>Cutlery: light, quick knives.</summary>
public sealed class SkillAlone1025() : SkillAloneWeaponBase(8002);

/// <summary>Loose sword: slow, but heavy.</summary>
public sealed class SkillAlone1026() : SkillAloneWeaponBase(8003);
