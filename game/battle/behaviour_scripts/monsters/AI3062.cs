namespace Kilnheart;

/// <summary>The smallest doll, after a first pause: four hops, and a volley where it faces.</summary>
public class AI3062 : AIBase
{
    protected virtual int HopWeapon => 1040;

    // As a random wait at the head of the list, the pause is made only once.
    protected override void OnInit() =>
        Add(
            GetActionWaitRandom(1000, 1000),
            Times(4, () => new AIMove1034(m_Entity)),
            GetActionWait(500),
            GetActionAttackSpecial(HopWeapon, rotate: false)
        );
}
