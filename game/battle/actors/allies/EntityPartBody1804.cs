namespace Kilnheart;

/// <summary>An ally that holds its weapon from the start.</summary>
public sealed class EntityPartBody1804 : EntityPartBodyBase
{
    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(m_Data.WeaponID);
    }
}
