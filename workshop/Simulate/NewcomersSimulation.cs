/*
 * Lets each seed's player repeat real runs in a career of its own until a victory, a stuck run or
 * the limit of --runs, then prints one line from the records kept.
 */
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>Real runs from the very first one until the first chapter falls, with all three revives. The first two are clumsy.</summary>
public sealed class NewcomersSimulation : Simulation
{
    public override string Options => "[--players 5] [--seed 1] [--runs 15]";

    public override void Run(Arguments arguments)
    {
        var design = new Design();
        int mostRuns = arguments.Whole("runs", 15);
        int firstSeed = arguments.Whole("seed", 1);
        foreach (int seed in Enumerable.Range(firstSeed, arguments.Whole("players", 5)))
        {
            using var career = new Career(design, seed);
            List<RunRecord> runs = [];
            while (career.Victories.Count == 0 && runs.Count < mostRuns && !runs.Exists(run => run.IsStuck))
                runs.Add(career.PlayRun());
            // Needs at least one run, so --runs must be 1 or more. The room of the first fall
            // stays blank if the first run had none.
            var last = runs[^1];
            Console.WriteLine(
                $"player {seed}: first fall in room {runs[0].RoomOfFall(1)}; runs end in {string.Join(", ", runs.Select(run => run.Rooms[^1].Number))}; "
                    + $"{(last.Won ? "won" : last.IsStuck ? "stuck" : "not won")} after {runs.Sum(run => run.Minutes):0} minutes of fighting, "
                    + $"with attack {last.Strength.Attack:0} and health {last.Strength.Health:0}"
            );
        }
    }
}
