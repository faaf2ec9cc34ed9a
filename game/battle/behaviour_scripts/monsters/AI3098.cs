/*
 * Fires from a repeating timer instead of an action list, with heading kept between shots.
 */
namespace Kilnheart;

/// <summary>The patient candle fires a slow spiral, one shot after another.</summary>
public sealed class AI3098() : AICandleBase("3097_blue")
{
    const float ShotSeconds = .5f;
    const float TurnDegrees = 45;
    const float MuzzleRadius = .5f;

    float heading;

    protected override void OnInit()
    {
        // Starts at a random multiple of 45, from 0 to 315.
        heading = TurnDegrees * GameLogic.Random(0, 8);
        // Taking ShotSeconds off leaves a pause of 1 to 1.5 seconds before the timer is set up.
        mSeqPool.Get().Wait(GameLogic.Random(1.5f, 2f) - ShotSeconds).Call(() => ShootEvery(ShotSeconds, Shoot));
    }

    void Shoot()
    {
        m_Entity.Shoot(WeaponID, Muzzle + Utils.GetDirection(heading) * MuzzleRadius, heading);
        // Eight shots make a full circle.
        heading = (heading + TurnDegrees) % 360;
    }
}
