namespace Kilnheart;

/// <summary>Mother Jelly bounces from wall to wall, and splits in two.</summary>
public sealed class AI5004 : AI3010
{
    protected override void OnDeadBefore() => Divide(3008, 2);
}
