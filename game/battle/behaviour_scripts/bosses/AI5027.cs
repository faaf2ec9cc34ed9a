namespace Kilnheart;

/// <summary>The Reef darts about, and falls into six.</summary>
public sealed class AI5027 : AI3019
{
    protected override void OnDeadBefore() => Divide(3073, 6);
}
