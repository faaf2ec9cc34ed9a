using Engine.Animation;

namespace Kilnheart;

/// <summary>
/// The Hall Organ: a jet that shoots out over one second. It hits whoever stays in it as often as the hits of others
/// leave room for. It ends with its shooter.
/// </summary>
public sealed class Bullet5056 : BulletFireLineBase
{
    const int ReachCurveId = 100019;

    Curve reach = null!;

    protected override float RepeatHitSeconds => 0;
    protected override float Reach => reach.At(MathQel.Clamp01(Age));

    protected override void AwakeInit()
    {
        reach = Ballistics.Curve(ReachCurveId);
        MaxLength = 20;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (!m_Entity.IsAlive())
            lifeLimit = Age;
    }
}
