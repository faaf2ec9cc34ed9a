namespace Kilnheart;

/// <summary>The gargoyle off duty holds its boomerang from the start.</summary>
public sealed class EntitySoldier3054 : EntityMonsterBase
{
    const int BoomerangWeapon = 1043;

    protected override void StartInit()
    {
        base.StartInit();
        InitWeapon(BoomerangWeapon);
    }
}
