using Kilnheart;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>What a hero brings into a run, in the units of the curves.</summary>
/// <param name="Attack">A shot, with critical hits and attack speed counted in.</param>
/// <param name="Health">With resistance and dodges counted in.</param>
public readonly record struct Strength(double Attack, double Health)
{
    /// <summary>Twice as much lets a hero stand in a fight for twice as many blows.</summary>
    public double Worth => Attack * Health;

    /// <summary>The chosen hero, as the game adds it up.</summary>
    public static Strength OfPlayer()
    {
        var hero = new SelfAttributeData();
        hero.Init();
        var cells = hero.attribute;
        double crits = 1 + cells.CritRate.Value * (cells.CritValue.Value - 1);
        double harm = (1 - cells.Damage_Resistance.Value) * (1 - cells.MissRate.Value);
        return new(cells.AttackValue.Value * crits * (1 + cells.AttackSpeed.Value), cells.HPValue.Value / harm);
    }

    /// <summary>What a place is made for; 1.5 lies halfway through the first chapter.</summary>
    public static Strength NeededAt(Design design, double place) =>
        new(design.At("attack", place), design.At("health", place));
}
