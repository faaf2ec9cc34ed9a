/*
 * Swings the child mesh about the vertical by a sine of the lingering time, which an exponential
 * shrinks from 22 degrees toward rest.
 */
namespace Kilnheart;

/// <summary>An arrow: it quivers in whatever stops it.</summary>
public class Bullet1001 : BulletBase
{
    const float QuiverDegrees = 22;
    const float QuiverRadiansPerSecond = 60;
    const float QuiverDamping = 10;

    protected override void OnLinger(float seconds) =>
        childMesh?.LocalRotation = Ballistics.Yaw(
            QuiverDegrees * MathF.Sin(QuiverRadiansPerSecond * seconds) * MathF.Exp(-QuiverDamping * seconds)
        );
}
