namespace Kilnheart;

/// <summary>A jet that grows forward from where it starts, up to the outer wall, stays for a moment, and is gone.</summary>
public class BulletFireLineBase : BulletBase
{
    public float maxtime = .3f;
    public float endtime = .8f;
    public float MaxLength = 7;

    LineStrip? strip;

    /// <summary>The share of its full length that it has now.</summary>
    protected virtual float Reach => Age < endtime ? MathQel.Clamp01(Age / maxtime) : 0;

    protected override void OnInit()
    {
        strip ??= mBulletModel?.GetBelow<LineStrip>();
        Node.Position = Node.Position.AtFlightHeight();
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        float length = MathF.Min(MaxLength * Reach, DistanceToWall(passesStones: true));
        strip?.SetLength(length / m_Data.ModelScale);
        if (boxList.Length > 0)
            SetBoxLength(length);
    }
}
