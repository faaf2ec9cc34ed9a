namespace Kilnheart;

/// <summary>A bomb with a fuse: it bursts after a fixed time, landed or not.</summary>
public class BulletBombBase : CrossBomb
{
    /// <summary>Seconds until it bursts.</summary>
    public float DelayTime = 1;

    protected override void ParabolaOver() => Halt();

    protected override void OnFrame()
    {
        if (!IsBursting && HasReached(DelayTime))
            Burst();
        base.OnFrame();
    }
}
