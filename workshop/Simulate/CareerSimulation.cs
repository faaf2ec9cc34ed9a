using System.Text.Json;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>One player's career. Its real runs tell of themselves.</summary>
public sealed class CareerSimulation : Simulation
{
    public override string Options => "[--runs 2] [--days 60] [--seed 1] [--real | --on-time | --samples FILE]";

    public override void Run(Arguments arguments)
    {
        int seed = arguments.Whole("seed", 1);
        int days = arguments.Whole("days", 60);
        using var career = new Career(new Design(), seed, Career.HeroOf(seed))
        {
            RunsADay = arguments.Whole("runs", 2),
            KeepsSchedule = arguments.Has("on-time"),
            Samples = arguments.Option("samples") is { } file
                ? JsonSerializer.Deserialize<List<Sample>>(File.ReadAllText(file))!
                : [],
        };
        while (career.Day <= days)
            if (arguments.Has("real"))
                PlayRun(career);
            else
                career.SimulateRun();
        Crew.Report(CareerResult.Of(career));
    }

    static void PlayRun(Career career)
    {
        string when = $"day {career.Day}, chapter {career.Chapter.Number}";
        var run = career.PlayRun();
        if (run.IsStuck)
            throw new InvalidOperationException($"The run of {when} got stuck.");
        Console.WriteLine($"{when}: {(run.Won ? "won" : $"room {run.Rooms[^1].Number}")}");
    }
}
