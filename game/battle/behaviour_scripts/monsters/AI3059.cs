namespace Kilnheart;

/// <summary>Half a pudding bounces about, and splits in two once more.</summary>
public sealed class AI3059 : AI3060
{
    protected override void OnDeadBefore() => Divide(3060, 2);
}
