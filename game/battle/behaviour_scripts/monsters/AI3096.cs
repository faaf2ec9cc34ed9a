namespace Kilnheart;

/// <summary>
/// The vulture in a collar flies about, and shoots twice in one direction. An elite has a second weapon.
/// </summary>
public sealed class AI3096 : AIScript
{
    const int EliteWeapon = 1099;

    protected override void OnInit()
    {
        var choice = OneOf(
            (15, new AIMove1052(m_Entity, 3)),
            (
                10,
                Sequence(
                    GetActionAttack(WeaponID),
                    GetActionAttack(WeaponID, rotate: false),
                    GetActionWaitRandom(400, 600)
                )
            )
        );
        if (IsElite)
            choice.AddAction(10, GetActionAttackWait(EliteWeapon, 900));
        Add(choice);
    }
}
