using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>New players, up to their victory over the last chapter, beside what the design promises.</summary>
public sealed class EconomySimulation : Simulation
{
    const int MostDays = 120;

    public override string Options => "[--players 9] [--seed 1] [--on-time | --real]";

    public override void Run(Arguments arguments)
    {
        var design = new Design();
        int count = int.Parse(arguments.Option("players", "9"));
        var players = Enumerable
            .Range(int.Parse(arguments.Option("seed", "1")), count)
            .Select(seed => Victories(design, seed, arguments))
            .ToList();
        Console.WriteLine(
            $"{count} players, {design.Setting("promise", "runs")} runs a day. The middle one, when it wins:"
        );
        Console.WriteLine(
            "chapter  day (first-last) promised  runs  attack   curve  health   curve  level  gold earned      left  quality  piece  gems  corps  skills  trials"
        );
        foreach (var chapter in design.Chapters)
        {
            var winners = players
                .Select(all => all.ElementAtOrDefault(chapter.Number - 1))
                .OfType<Milestone>()
                .ToList();
            Console.WriteLine(
                winners.Count < count
                    ? $"{chapter.Number, 7}  only {winners.Count} have won it in {MostDays} days"
                    : Line(design, chapter.Number, winners)
            );
        }
    }

    static List<Milestone> Victories(Design design, int seed, Arguments arguments)
    {
        using var career = new Career(design, seed) { KeepsSchedule = arguments.Has("on-time") };
        while (!career.IsOver && career.Day <= MostDays)
            if (arguments.Has("real"))
                PlayRun(career);
            else
                career.SimulateRun();
        Console.WriteLine(
            $"Player {seed} wins in hero difficulty on days {string.Join(", ", career.HeroVictoryDays)}."
        );
        return career.Victories;
    }

    /// <summary>A whole career of real runs takes half an hour, so each one tells of itself.</summary>
    static void PlayRun(Career career)
    {
        string when = $"day {career.Day}, chapter {career.Chapter.Number}";
        var run = career.PlayRun();
        if (run.IsStuck)
            throw new InvalidOperationException($"The run of {when} got stuck.");
        Console.WriteLine($"{when}: {(run.Won ? "won" : $"room {run.Rooms[^1].Number}")}");
    }

    static string Line(Design design, int chapter, List<Milestone> all)
    {
        var curve = Strength.NeededAt(design, chapter + 1);
        double Of(Func<Milestone, double> value) => Median(all, value);
        string span = $"({all.Min(one => one.Day)}-{all.Max(one => one.Day)})";
        return $"{chapter, 7}{Of(one => one.Day), 5}{span, 13}{design.List("promise", "won")[chapter - 1], 9}{Of(one => one.Runs), 6}"
            + $"{Of(one => one.Strength.Attack), 8:0}{curve.Attack, 8:0}{Of(one => one.Strength.Health), 8:0}{curve.Health, 8:0}"
            + $"{Of(one => one.Level), 7}{Of(one => one.GoldEarned), 13:N0}{Of(one => one.GoldLeft), 10:N0}"
            + $"{Of(one => one.Quality), 9:0.0}{Of(one => one.PieceLevel), 7:0}{Of(one => one.GemStage), 6:0.0}"
            + $"{Of(one => one.CorpsLevel), 7}{Of(one => one.SkillLevels), 8}{Of(one => one.Trials), 8}";
    }
}
