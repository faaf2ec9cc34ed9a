namespace Kilnheart;

/// <summary>Drops from the sky onto a point, lies there for a moment, and bursts into four beams along the ground.</summary>
public sealed class BulletBombDodge : BulletSlopeBase
{
    const int BeamBullet = 3035;
    const float FallGainPerFrame = 1.05f;

    /// <summary>Seconds from the landing to the burst.</summary>
    public float DelayTime = 1;

    /// <summary>The aim lines that show where the beams will run.</summary>
    public Node lines = null!;

    BulletRedLineCtrl[] warnings = [];
    float addspeed;

    protected override bool bFlyCantHit => true;

    protected override void AwakeInit() => warnings = [.. lines.GetAllBelow<BulletRedLineCtrl>(inactiveToo: true)];

    protected override void OnInit()
    {
        base.OnInit();
        addspeed = 1;
        lines.Active = false;
    }

    protected override void OnUpdate()
    {
        addspeed *= MathF.Pow(FallGainPerFrame, FramesPassed);
        if (!Approach(FrameDistance * addspeed))
            return;
        Halt();
        lifeLimit = Age + DelayTime;
        lines.Active = true;
        foreach (var warning in warnings)
        {
            warning.UpdateLine(throughinsidewall: false, width: 0);
            warning.PlayLineWidth();
        }
    }

    protected override void OnOverDistance()
    {
        var from = Node.Position.AtHeight(0);
        for (int heading = 0; heading < 360; heading += 90)
            GameLogic
                .Release.Bullet.CreateBulletInternal(m_Entity, BeamBullet, from, heading, clear: true)
                ?.mBulletTransmit.SetAttack(mBulletTransmit.GetAttack());
    }
}
