namespace Kilnheart;

/// <summary>The plum jelly bounces about, and splits in two.</summary>
public sealed class AI3008 : AI3010
{
    protected override void OnDeadBefore() => Divide(3009, 2);
}
