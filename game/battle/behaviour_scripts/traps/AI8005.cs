namespace Kilnheart;

/// <summary>A stone face that spits up the room.</summary>
public sealed class AI8005 : AI8002
{
    protected override float BulletAngle => 0;
}
