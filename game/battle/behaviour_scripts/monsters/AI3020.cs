namespace Kilnheart;

/// <summary>Chases the hero, and splits in two.</summary>
public sealed class AI3020 : AI3011
{
    protected override void OnDeadBefore() => Divide(3011, 2);
}
