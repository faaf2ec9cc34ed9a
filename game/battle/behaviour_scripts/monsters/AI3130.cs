namespace Kilnheart;

/// <summary>The walnut bounces about, and breaks into its two halves.</summary>
public sealed class AI3130 : AI3010
{
    protected override void OnDeadBefore() => Divide(3131, 2);
}
