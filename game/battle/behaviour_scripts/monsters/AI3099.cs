/*
 * Alternates a timed ring with a rest. Each ring starts at a random angle, so its gaps fall
 * elsewhere every time.
 */
namespace Kilnheart;

/// <summary>The hot-headed candle fires rings of nine.</summary>
public sealed class AI3099() : AICandleBase("3097_red")
{
    const int EliteBullet = 1094;

    protected override void OnInit() => Add(GetActionWaitShot(2000, ShootRing), GetActionWait(1000));

    void ShootRing() =>
        m_Entity.ShootRing(IsElite ? EliteBullet : WeaponID, Muzzle, count: 9, GameLogic.Random(0f, 360f));
}
