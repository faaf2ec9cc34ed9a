namespace Kilnheart;

/// <summary>
/// The gargoyle off duty flies to a spot and throws, without a rest. An elite throws three at a time.
/// </summary>
public sealed class AI3054 : AIScript
{
    const int EliteWeapon = 1096;

    protected override void OnInit() =>
        Add(new AIMove1052(m_Entity, 4), GetActionAttack(IsElite ? EliteWeapon : WeaponID));
}
