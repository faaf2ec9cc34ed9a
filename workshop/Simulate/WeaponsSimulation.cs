using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>Each family of weapons in the <see cref="Gauntlet"/>, in the hands of its hero: plain, and at its first level.</summary>
public sealed class WeaponsSimulation : Simulation
{
    public override string Options => "[--passes 3] [--seed 1]";

    public override void Run(Arguments arguments)
    {
        int passes = arguments.Whole("passes", 3);
        int seed = arguments.Whole("seed", 1);
        Console.WriteLine("hero   weapon  seconds  harm");
        foreach (var family in Equipment.Families().Where(family => family.Position == 1))
        {
            int hero = family.Source.Whole("hero");
            var setup = new ArenaSetup
            {
                Hero = hero,
                Weapon = family.Piece(1),
                Seed = seed,
            };
            var result = Gauntlet.Play(setup, passes);
            Console.WriteLine($"{hero}{family.Piece(1), 9}{result.Seconds, 9:0}{result.Harm, 6:0.0}");
        }
    }
}
