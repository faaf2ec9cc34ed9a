namespace Kilnheart;

/// <summary>Holds its blade from the start.</summary>
public sealed class EntityBoss5008 : EntityBossBase
{
    const int Blade = 5016;

    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(Blade);
    }
}
