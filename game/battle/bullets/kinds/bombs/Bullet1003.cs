namespace Kilnheart;

/// <summary>Yeti with a towel: a high lob that gets faster and faster, and hurts only where it lands.</summary>
public class Bullet1003 : BulletParabolaBase
{
    protected virtual float SpeedGainPerFrame => .1f;

    protected override bool bFlyCantHit => true;

    protected override void AwakeInit()
    {
        ArcHeight = 4;
        ShortestThrow = 3;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Speed += SpeedGainPerFrame * FramesPassed;
    }
}
