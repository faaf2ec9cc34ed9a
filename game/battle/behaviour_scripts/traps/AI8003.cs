namespace Kilnheart;

/// <summary>A stone face that spits to the right.</summary>
public sealed class AI8003 : AI8002
{
    protected override float BulletAngle => 90;
}
