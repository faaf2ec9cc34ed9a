namespace Kilnheart;

/// <summary>A thrown blade that pierces and comes back.</summary>
public class Weapon8001() : HeroWeapon(attackPercent: -25, leavesHand: true)
{
    const int PierceSkillId = 1200001;
    const float DamageKeptPerPierce = .55f;

    SkillBase? pierce;

    protected override void OnInstall()
    {
        base.OnInstall();
        pierce = m_Entity.AddSkillAttribute(PierceSkillId, DamageKeptPerPierce);
    }

    protected override void OnUnInstall()
    {
        base.OnUnInstall();
        m_Entity.RemoveSkillAttribute(pierce);
        pierce = null;
    }
}

/// <summary>Wood axe: a blade that returns.</summary>
public sealed class Weapon1010401 : Weapon8001;

/// <summary>Homecomer: a blade that returns.</summary>
public sealed class Weapon1010402 : Weapon8001;

/// <summary>Toothed ring: a blade that returns.</summary>
public sealed class Weapon1010403 : Weapon8001;

/// <summary>Hothead: a blade that returns.</summary>
public sealed class Weapon1010404 : Weapon8001;

/// <summary>Unused so far: a blade that returns.</summary>
public sealed class Weapon1010405 : Weapon8001;
