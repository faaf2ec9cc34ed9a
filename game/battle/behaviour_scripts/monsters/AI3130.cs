namespace Kilnheart;

/// <summary>Bounces about, and leaves a second half beside the one that every shell leaves.</summary>
public sealed class AI3130 : AI3010
{
    protected override void OnDeadBefore() => Divide(3131, 1);
}
