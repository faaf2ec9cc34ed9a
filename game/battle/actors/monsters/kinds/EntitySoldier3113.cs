namespace Kilnheart;

/// <summary>The armoury owl, a strengthened boomerang thrower.</summary>
public sealed class EntitySoldier3113 : EntityMonsterStrenghBase
{
    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(m_Data.WeaponID);
    }
}
