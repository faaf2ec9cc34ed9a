using Workshop.Simulate;

namespace Workshop;

public sealed class SimulateVerb : Verb
{
    public override string Help =>
        string.Join(" | ", Program.All<Simulation>().Select(one => $"{one.Word} {one.Options}"))
        + ": how hard, how long and how fair the game is, careers if nothing is named; content/design.md tells how to read it";

    public override string MoreHelp => "--goal ID: a single one of the goals, for a process that asks.";

    public override int Run(Arguments arguments)
    {
        var all = Program.All<Simulation>().ToList();
        string wanted = arguments.Words.FirstOrDefault() ?? new CareersSimulation().Word;
        if (all.Find(one => one.Word == wanted) is not { } simulation)
        {
            Console.Error.WriteLine($"Which one? {string.Join(", ", all.Select(one => one.Word))}");
            return 2;
        }
        simulation.Run(arguments);
        return 0;
    }
}
