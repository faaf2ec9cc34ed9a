namespace Kilnheart;

/// <summary>The grumpy hare hops toward the hero cell by cell, and shoots. An elite has a second weapon.</summary>
public class AI3015 : AIScript
{
    const int EliteWeapon = 5062;

    protected virtual ActionBase Hop() => Sequence(new AIMove1015(m_Entity), GetActionWaitRandom(300, 600));

    protected virtual ActionBase Shoot() => GetActionAttackWait(WeaponID, 600, 1000);

    protected virtual int EliteRestMs => 1350;

    protected override void OnInit() =>
        Add(
            IsElite
                ? OneOf((10, Hop()), (15, Shoot()), (5, GetActionAttackWait(EliteWeapon, EliteRestMs)))
                : OneOf((10, Hop()), (20, Shoot()))
        );
}
