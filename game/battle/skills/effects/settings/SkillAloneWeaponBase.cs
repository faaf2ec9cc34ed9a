namespace Kilnheart;

/// <summary>The actor takes up another weapon, for good. Whoever threw a blade that pierces goes on piercing.</summary>
public abstract class SkillAloneWeaponBase(int weaponId) : SkillAloneBase
{
    protected override void OnInstall()
    {
        bool pierces = m_Entity.m_Weapon is Weapon8001;
        m_Entity.ChangeWeapon(weaponId);
        if (pierces)
            Weapon8001.GrantPiercing(m_Entity);
    }
}

/// <summary>Grandpa's bow: quick arrows.</summary>
public sealed class SkillAlone1020() : SkillAloneWeaponBase(8004);

/// <summary>Boomerang: a blade that pierces and returns.</summary>
public sealed class SkillAlone1024() : SkillAloneWeaponBase(8001);

/// <summary>Cutlery: light, quick knives.</summary>
public sealed class SkillAlone1025() : SkillAloneWeaponBase(8002);

/// <summary>Loose sword: slow, but heavy.</summary>
public sealed class SkillAlone1026() : SkillAloneWeaponBase(8003);
