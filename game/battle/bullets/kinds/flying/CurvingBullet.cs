namespace Kilnheart;

/// <summary>Flies on a circle.</summary>
/// <param name="degreesPerFrame">Positive turns to the right.</param>
public abstract class CurvingBullet(float degreesPerFrame) : BulletBase
{
    protected override void OnUpdate()
    {
        Head(bulletAngle + degreesPerFrame * FramesPassed);
        FlyStretched(FrameDistance);
    }
}

public sealed class Bullet1006() : CurvingBullet(-1.1f);

public sealed class Bullet1012() : CurvingBullet(-1.1f);

public sealed class Bullet1030() : CurvingBullet(.5f);

public sealed class Bullet1053() : CurvingBullet(-4.5f);

public sealed class Bullet5026() : CurvingBullet(.75f);

public sealed class Bullet5063() : CurvingBullet(1.1f);
