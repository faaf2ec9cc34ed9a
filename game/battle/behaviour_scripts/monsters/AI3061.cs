namespace Kilnheart;

/// <summary>The nesting doll hops, fires, and holds three small dolls.</summary>
public sealed class AI3061 : AI3062
{
    protected override int HopWeapon => 5038;

    protected override void OnDeadBefore() => Divide(3062, 3);
}
