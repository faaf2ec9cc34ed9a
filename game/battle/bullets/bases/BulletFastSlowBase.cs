using Engine.Animation;

namespace Kilnheart;

/// <summary>Starts fast and slows down to its row's speed.</summary>
public class BulletFastSlowBase : BulletBase
{
    const int BoostCurveId = 100006;

    public float alltime = .7f;
    public float speedratio = 4;

    Curve boost = null!;

    protected override void AwakeInit() => boost = Ballistics.Curve(BoostCurveId);

    protected override void OnUpdate() => FlyStretched(FrameDistance * (1 + speedratio * boost.At(Age / alltime)));
}
