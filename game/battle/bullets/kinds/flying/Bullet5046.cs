using Engine.Animation;

namespace Kilnheart;

/// <summary>The Lobster Emperor: weaves from side to side along a straight way.</summary>
/// <param name="onetime">Seconds for one swing to both sides.</param>
/// <param name="movedis">How far it swings to each side.</param>
public class Bullet5046(float onetime, float movedis) : BulletBase
{
    public const int WeaveCurveId = 100011;
    public const int MirroredWeaveCurveId = 100012;

    Curve curve = null!;
    float offset;

    public Bullet5046()
        : this(onetime: 1, movedis: .6f) { }

    protected override void OnInit()
    {
        curve = Ballistics.Curve(WeaveCurveId);
        offset = 0;
    }

    /// <summary>The first argument is the id of the curve to weave along.</summary>
    protected override void OnSetArgs(ReadOnlySpan<float> args) => curve = Ballistics.Curve((int)args[0]);

    protected override void OnUpdate()
    {
        float before = offset;
        offset = movedis * curve.At(Age % onetime / onetime);
        Node.Position += Leftward * (offset - before);
        FlyStretched(FrameDistance);
    }
}

/// <summary>Moth in furs: weaves widely.</summary>
public sealed class Bullet1063() : Bullet5046(onetime: 2, movedis: 2);

/// <summary>The Lobster Emperor: weaves slowly and widely.</summary>
public class Bullet5047() : Bullet5046(onetime: 2.4f, movedis: 2.5f);

/// <summary>The Lobster Emperor: weaves as widely.</summary>
public sealed class Bullet5049 : Bullet5047;
