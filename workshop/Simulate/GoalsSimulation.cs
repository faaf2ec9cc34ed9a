using Kilnheart;
using TableTool;

namespace Workshop.Simulate;

/// <summary>How often the goals that need a run of their own are met, by the strongest heroes in practised hands.</summary>
public sealed class GoalsSimulation : Simulation
{
    /// <param name="Hits">All that a run took, and its seconds.</param>
    public sealed record Attempt(int Goal, bool IsMet, int Hits, int Seconds);

    public override string Options => "[--runs 10] [--seed 1] [--ids ID,ID] [--cores N]";

    public override void Run(Arguments arguments)
    {
        if (arguments.Has("goal"))
        {
            Crew.Report(Try(arguments.Whole("goal", 1), arguments.Whole("seed", 1)));
            return;
        }
        int firstSeed = arguments.Whole("seed", 1);
        var rows = LocalModelManager.Instance.Achieve_Achieve.GetAllBeans().FindAll(row => !row.IsGlobal);
        var errands =
            from id in arguments.WholeNumbers("ids", rows.Select(row => row.ID))
            from seed in Enumerable.Range(firstSeed, arguments.Whole("runs", 10))
            select (string[])["goals", "--goal", $"{id}", "--seed", $"{seed}"];
        int cores = arguments.Whole("cores", Environment.ProcessorCount);
        foreach (var attempts in Crew.Send<Attempt>(errands, cores).GroupBy(one => one.Goal))
        {
            var row = rows.Find(row => row.ID == attempts.Key)!;
            Console.WriteLine(
                $"chapter {row.Stage}, goal {row.Index} ({string.Join(' ', row.CondTypeArgs)}): met in {attempts.Count(one => one.IsMet)} of {attempts.Count()}; "
                    + $"hits {Sorted(attempts, one => one.Hits)}; seconds {Sorted(attempts, one => one.Seconds)}"
            );
        }
    }

    static Attempt Try(int goal, int seed)
    {
        var setup = new RunSetup
        {
            Activity = goal,
            Player = SamplePlayer.Rich,
            Hero = Career.HeroOf(seed),
            Seed = seed,
            Reflexes = Reflexes.Practised,
            Revives = GameConfig.GetRebornCount(),
        };
        using var run = new ScriptedRun(setup);
        int seconds = 0;
        run.Play(() =>
        {
            if (GameLogic.InGame)
                seconds = GameLogic.BattleData.GetGameTime();
            return false;
        });
        return new(goal, LocalSave.Instance.Achieve_IsFinish(goal), run.Player.Hits, seconds);
    }

    static string Sorted(IEnumerable<Attempt> attempts, Func<Attempt, int> value) =>
        string.Join(' ', attempts.Select(value).Order());
}
