namespace Kilnheart;

/// <summary>The daytime owl flies to a spot, and throws. An elite throws three at a time.</summary>
public class AI3032 : AIScript
{
    const int EliteWeapon = 1096;

    protected override void OnInit() =>
        Add(
            new AIMove1052(m_Entity, 4),
            GetActionWait(100),
            GetActionAttackWait(IsElite ? EliteWeapon : WeaponID, 400)
        );
}
