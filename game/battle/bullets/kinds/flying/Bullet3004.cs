namespace Kilnheart;

/// <summary>Flies along its own forward axis, into which its creator has tilted it, until it meets the ground.</summary>
public sealed class Bullet3004 : BulletBase
{
    const float LongestWay = 100;

    protected override void AwakeInit() => bFlyRotate = false;

    protected override void OnUpdate()
    {
        float step = Speed * Updater.delta;
        moveDirection = Node.Forward;
        OnMove(step);
        if (Node.Position.Y < 0 || CurrentDistance > LongestWay)
            overDistance();
    }
}
