/*
 * Alternates a timed volley of nine shots with a rest, while startangle carries the turn over to
 * the next volley.
 */
namespace Kilnheart;

/// <summary>The moody totem, a turret, fires three fans, turned a little further each time.</summary>
public sealed class AI3052 : AIScript
{
    const int Fans = 3;
    const int ShotsInFan = 3;
    const float FanDegrees = 60;
    const float TurnDegrees = 30;

    float startangle;

    protected override void OnInit() => Add(GetActionWaitShot(2000, ShootFans), GetActionWait(2000));

    void ShootFans()
    {
        for (int fan = 0; fan < Fans; fan++)
        for (int shot = 0; shot < ShotsInFan; shot++)
        {
            // The fans are centred 120 degrees apart: at startangle 30 they face 30, 150 and 270.
            float heading = startangle + fan * 360f / Fans + Utils.GetBulletAngle(shot, ShotsInFan, FanDegrees);
            m_Entity.Shoot(WeaponID, m_Entity.m_Body.LeftBullet.Position + Utils.GetDirection(heading), heading);
        }
        // Twelve volleys bring it from 0 back to 0.
        startangle = (startangle + TurnDegrees) % 360;
    }
}
