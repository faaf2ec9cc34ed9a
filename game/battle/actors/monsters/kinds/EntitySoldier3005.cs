namespace Kilnheart;

/// <summary>The tablecloth holds the weapon of its row from the start.</summary>
public class EntitySoldier3005 : EntityMonsterBase
{
    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(m_Data.WeaponID);
    }
}
