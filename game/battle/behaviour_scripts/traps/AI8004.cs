namespace Kilnheart;

/// <summary>A stone face that spits down the room.</summary>
public sealed class AI8004 : AI8002
{
    protected override float BulletAngle => 180;
}
