namespace Kilnheart;

/// <summary>The Butcher holds his blade from the start.</summary>
public sealed class EntityBoss5008 : EntityBossBase
{
    const int BladeWeapon = 5016;

    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(BladeWeapon);
    }
}
