namespace Kilnheart;

/// <summary>The sulky jelly bounces about, and splits in two once more.</summary>
public sealed class AI3009 : AI3010
{
    protected override void OnDeadBefore() => Divide(3010, 2);
}
