namespace Kilnheart;

/// <summary>
/// The Cauldron: a spike that rises from the ground, then sheds crosses of curving bullets for a while.
/// </summary>
public sealed class Bullet5064 : BulletUpWaitBase
{
    const float BurstSeconds = 1.25f;
    const float ActiveSeconds = 3.9f;
    const float LargestHeadStart = .5f;

    float nextBurst;

    protected override void AwakeInit()
    {
        upHeight = .8f;
        waitTime = 0;
    }

    protected override void OnInit()
    {
        float start = upTime - GameLogic.Random(0, LargestHeadStart);
        nextBurst = start + BurstSeconds;
        lifeLimit = start + ActiveSeconds;
    }

    protected override void OnWait()
    {
        base.OnWait();
        ShowLandingMark(Node.Position, Age / upTime);
    }

    protected override void OnFrame()
    {
        mark?.Hide();
        if (Age <= nextBurst)
            return;
        nextBurst += BurstSeconds;
        SpawnRing(Bullet5062.ShedBulletId, 4, Node.Position, GameLogic.Random(0f, 360f));
    }
}
