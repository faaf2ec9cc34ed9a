namespace Kilnheart;

/// <summary>Baby dragon: a beam to the first wall. It opens and closes within its row's AliveTime.</summary>
public class Bullet1024 : BulletBase
{
    const float OpenSeconds = .2f;

    LineStrip strip = null!;

    /// <summary>As a share of the full one.</summary>
    protected virtual float Width => MathQel.Clamp01(MathF.Min(Age, lifeLimit - Age) / OpenSeconds);

    protected override void OnInit()
    {
        strip ??= mBulletModel!.GetBelow<LineStrip>()!;
        Node.Position = Node.Position.AtFlightHeight();
        Fit();
    }

    protected override void OnUpdate() => Fit();

    protected virtual float MeasureLength() => DistanceToWall(m_Data.bThroughInsideWall || m_Data.bThroughWall);

    void Fit()
    {
        float length = MeasureLength();
        SetBoxLength(length);
        strip.SetLength(length / m_Data.ModelScale);
        strip.SetWidth(Width);
    }
}

/// <summary>A beam that turns slowly about its start.</summary>
public sealed class Bullet1027 : Bullet1024
{
    const float DegreesPerFrame = .5f;

    protected override void OnUpdate()
    {
        Head(bulletAngle + DegreesPerFrame * FramesPassed);
        base.OnUpdate();
    }
}
