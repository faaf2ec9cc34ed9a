namespace Kilnheart;

/// <summary>A quick, low bomb. At an enemy who is very near it is merely dropped.</summary>
public sealed class BulletBomb1010801 : Bullet1003
{
    const float DropWithin = 1.5f;
    const float FlatArcHeight = .2f;
    const float FullArcHeight = 2;

    protected override float SpeedGainPerFrame => .3f;

    protected override void AwakeInit() => ArcHeight = FullArcHeight;

    public override void SetTarget(EntityBase? entity, int size = 1)
    {
        const float ShortestFlight = 3;
        base.SetTarget(entity, size);
        Debugger.Log("targetdis  " + PosFromStart2Target);
        if (PosFromStart2Target >= ShortestFlight)
            return;
        Parabola_MaxHeight = PosFromStart2Target < DropWithin ? DropArcHeight : FlatArcHeight;
        SetPosFromTarget(ShortestFlight);
    }
}
