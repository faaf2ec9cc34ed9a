namespace Kilnheart;

/// <summary>The Grand Pudding bounces from wall to wall, and splits in two.</summary>
public sealed class AI5014 : AI3010
{
    protected override void OnDeadBefore() => Divide(3058, 2);
}
