namespace Kilnheart;

/// <summary>The caramel pudding bounces about, and splits in two.</summary>
public sealed class AI3058 : AI3060
{
    protected override void OnDeadBefore() => Divide(3059, 2);
}
