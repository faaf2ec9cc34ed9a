namespace Kilnheart;

/// <summary>
/// The Thing in the Drain shoots and burrows by turns. A ring of shots leaves it as it goes down, and as it comes up.
/// </summary>
public sealed class AI5045 : AIGroundBossBase
{
    const int RingBullet = 5122;

    readonly WeightRandomCount patterns = new(1, 2);

    protected override void OnInit()
    {
        var burrow = Burrow();
        burrow.onDown = ShootRing;
        burrow.onUp = ShootRing;
        Add(patterns.GetRandom() == 0 ? GetActionAttackWait(5121, 100) : burrow);
    }

    void ShootRing() => m_Entity.ShootRing(RingBullet, m_Entity.position.AtHeight(1), 6, GameLogic.Random(0f, 360f));
}
