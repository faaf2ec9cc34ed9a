namespace Kilnheart;

/// <summary>The gingerbread twins chase the hero, and split in two.</summary>
public sealed class AI3020 : AI3011
{
    protected override void OnDeadBefore() => Divide(3011, 2);
}
