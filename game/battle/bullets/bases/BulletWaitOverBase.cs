namespace Kilnheart;

/// <summary>Hits for one moment soon after it appears, and ends after a fixed time.</summary>
public class BulletWaitOverBase : BulletBase
{
    const float HitDelaySeconds = .3f;

    public float waitTime = .5f;

    protected override void OnInit()
    {
        SetBoxEnableOnce(HitDelaySeconds);
        lifeLimit = waitTime;
    }
}
