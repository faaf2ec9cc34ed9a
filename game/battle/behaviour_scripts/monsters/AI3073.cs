namespace Kilnheart;

/// <summary>The landlady urchin rolls with hardly a rest, and splits into two urchins.</summary>
public sealed class AI3073 : AI3019
{
    protected override void OnDeadBefore() => Divide(3074, 2);
}
