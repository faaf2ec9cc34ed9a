using Engine.Steps;
using Workshop.Derive;
using Workshop.Simulate;

namespace Workshop;

public sealed class SimulateVerb : Verb
{
    public override string Help =>
        "economy [--players 1000]: new players through drops, chests and rewards, beside what the design promises";

    public override int Run(Arguments arguments)
    {
        if (arguments.Words is not ["economy"])
        {
            Console.Error.WriteLine("Which one? economy");
            return 2;
        }
        int count = int.Parse(arguments.Option("players", "1000"));
        var design = new Design();
        int runs = (int)design.List("promise", "runs")[0];
        float[] days = design.List("promise", "days"),
            promised = design.List("promise", "chapter");
        Chance.Seed = 1;
        var players = Enumerable.Range(0, count).Select(_ => new Newcomer(design)).ToList();
        Console.WriteLine($"{count} players, {runs} runs a day. Half of them have at least:");
        Console.WriteLine(
            $"{"day", 4}{"chapter", 9}{"promised", 10}{"attack", 8}{"needed", 8}{"level", 7}{"gold earned", 13}{"left", 8}{"diamonds", 10}{"found", 7}{"quality", 9}{"weapon", 8}{"talents", 9}"
        );
        int day = 0;
        for (int i = 0; i < days.Length; i++)
        {
            for (; day < days[i]; )
            {
                day++;
                foreach (var player in players)
                    player.Day(day, runs);
            }
            double Half(Func<Newcomer, double> of) => players.Select(of).Order().ElementAt(count / 2);
            double chapter = Half(p => p.Progress);
            Console.WriteLine(
                FormattableString.Invariant(
                    $"{day, 4}{chapter, 9:0.0}{promised[i], 10:0.0}{Half(p => p.Attack), 8:0}{design.At("attack", chapter), 8:0}{Half(p => p.Level), 7:0}{Half(p => p.Earned), 13:0}{Half(p => p.Gold), 8:0}{Half(p => p.Diamonds), 10:0}{Half(p => p.Found), 7:0}{Half(p => p.BestQuality), 9:0}{Half(p => p.WeaponLevel), 8:0}{Half(p => p.Talents), 9:0}"
                )
            );
        }
        return 0;
    }
}
