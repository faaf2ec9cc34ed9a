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

/// <summary>Old-school radish: curves to the left.</summary>
public sealed class Bullet1006() : CurvingBullet(-1.1f);

/// <summary>Praying mantis: curves to the left.</summary>
public sealed class Bullet1012() : CurvingBullet(-1.1f);

/// <summary>Unused so far: curves to the right, a little.</summary>
public sealed class Bullet1030() : CurvingBullet(.5f);

/// <summary>Waving crab: turns on a small circle to the left.</summary>
public sealed class Bullet1053() : CurvingBullet(-4.5f);

/// <summary>Dame Rose: curves to the right.</summary>
public sealed class Bullet5026() : CurvingBullet(.75f);

/// <summary>Grumpy hare and The Cauldron: curves to the right.</summary>
public sealed class Bullet5063() : CurvingBullet(1.1f);
