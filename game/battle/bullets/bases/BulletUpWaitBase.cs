namespace Kilnheart;

/// <summary>Rises to a height, hangs there, then flies. It is harmless until then.</summary>
public class BulletUpWaitBase : BulletBase
{
    public float upTime = 1;
    public float upHeight = 1;
    public float waitTime = .5f;

    protected override bool IsWaiting => !HasReached(upTime + waitTime);

    protected override void OnWait()
    {
        float left = 1 - MathQel.Clamp01(Age / upTime);
        Node.Position = Node.Position.AtHeight(float.Lerp(upHeight, StartPositionY, left * left));
    }
}
