namespace Kilnheart;

/// <summary>The pie tortoise wanders and shoots. An elite has a second weapon.</summary>
public sealed class AI3065 : AIScript
{
    const int EliteWeapon = 1101;

    protected override void OnInit() =>
        Add(
            new AIMove1002(m_Entity, 1000),
            IsElite
                ? OneOf((10, GetActionAttack(WeaponID)), (10, GetActionAttack(EliteWeapon)))
                : GetActionAttack(WeaponID)
        );
}
