namespace Kilnheart;

/// <summary>The garden-bed carrot shoots, and burrows away. An elite fires two volleys, and does not wait.</summary>
public sealed class AI3044 : AIGroundBase
{
    const int EliteWeapon = 1098;

    protected override void OnInit() =>
        Add(
            IsElite
                ? Sequence(GetActionAttack(WeaponID), GetActionAttack(EliteWeapon))
                : GetActionAttackWait(WeaponID, 1000),
            new AIMove1026(m_Entity, 4)
        );
}
