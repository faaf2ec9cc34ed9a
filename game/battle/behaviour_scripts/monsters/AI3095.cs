namespace Kilnheart;

/// <summary>The paper crane flies about, and now and then shoots.</summary>
public class AI3095 : AIScript
{
    const int EliteWeapon = 1093;

    protected override void OnInit() =>
        Add(
            OneOf(
                (15, new AIMove1052(m_Entity, 3)),
                (10, GetActionAttackWait(IsElite ? EliteWeapon : WeaponID, 400, 600))
            )
        );
}
