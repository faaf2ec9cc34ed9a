namespace Kilnheart;

/// <summary>Grows out of nothing, hangs, then flies. It is harmless and has no trail until then.</summary>
public class BulletFlySwordBase : BulletBase
{
    public float scaleTime = .5f;
    public float waitTime = .6f;

    protected override bool IsWaiting => !HasReached(scaleTime + waitTime);

    protected override void OnInit() => OnWait();

    protected override void OnSetBulletAttribute() => TrailShow(false);

    protected override void OnWait() => Node.LocalScale = new(MathQel.Clamp01(Age / scaleTime), 1, 1);

    protected override void OnUpdate()
    {
        TrailShow(true);
        base.OnUpdate();
    }
}

/// <summary>A flying sword whose debuff strikes at full strength.</summary>
public sealed class Bullet3018 : BulletFlySwordBase
{
    static readonly float[] fullStrength = [1];

    protected override float[] OnGetBuffArg() => fullStrength;
}
