namespace Kilnheart;

/// <summary>The bow that a skill hands to any hero.</summary>
public sealed class Weapon8004 : Weapon1001
{
    const int AttackPercent = -15;

    protected override void OnInstall()
    {
        base.OnInstall();
        HeroWeapon.ModifyAttack(m_Entity, AttackPercent);
    }

    protected override void OnUnInstall() => HeroWeapon.ModifyAttack(m_Entity, -AttackPercent);
}
