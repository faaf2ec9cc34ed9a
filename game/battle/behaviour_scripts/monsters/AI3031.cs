namespace Kilnheart;

/// <summary>The ladybird flies to a spot nearby, and shoots. An elite has a second weapon.</summary>
public sealed class AI3031 : AIScript
{
    const int EliteWeapon = 1100;

    protected override void OnInit() =>
        Add(
            new AIMove1052(m_Entity, 3),
            IsElite
                ? OneOf((10, GetActionAttackWait(WeaponID, 1000)), (10, GetActionAttackWait(EliteWeapon, 1000)))
                : GetActionAttackWait(WeaponID, 1500)
        );
}
