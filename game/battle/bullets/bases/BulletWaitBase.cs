namespace Kilnheart;

/// <summary>Hangs harmlessly where it appears, then flies.</summary>
public class BulletWaitBase : BulletBase
{
    public float waitTime = .5f;

    protected override bool IsWaiting => !HasReached(waitTime);
}
