using System.Text.Json;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>
/// Whole careers side by side: on which days chapters fall, what the players have by then, and what piles up. One real run
/// of each player through every chapter stands in for all others, unless "--real" plays each one.
/// </summary>
public sealed class CareersSimulation : Simulation
{
    static string SamplesFile => Program.InCheckout("artifacts/sample-runs.json");

    /// <summary>Four of each hero: with fewer, one lucky run would decide on which day a chapter falls.</summary>
    const int FewestSamples = 16;

    public override string Options =>
        "[--runs 2,6] [--players 6] [--days 60] [--seed 1] [--real | --on-time | --same-samples] [--cores N]";

    public override void Run(Arguments arguments)
    {
        int cores = arguments.Whole("cores", Environment.ProcessorCount);
        int firstSeed = arguments.Whole("seed", 1);
        int players = arguments.Whole("players", 6);
        string days = arguments.Option("days", "60");
        int[] runsADay = arguments.WholeNumbers("runs", [2, 6]);
        string[] manner =
            arguments.Has("real") ? ["--real"]
            : arguments.Has("on-time") ? ["--on-time"]
            : ["--samples", SamplesFile];
        if (manner.Length == 2 && !arguments.Has("same-samples"))
            PlaySamples(Enumerable.Range(firstSeed, Math.Max(players, FewestSamples)), cores);
        var errands =
            from runs in runsADay
            from seed in Enumerable.Range(firstSeed, players)
            select (string[])["career", "--runs", $"{runs}", "--seed", $"{seed}", "--days", days, .. manner];
        foreach (var careers in Crew.Send<CareerResult>(errands, cores).GroupBy(career => career.RunsADay))
            Tell([.. careers]);
    }

    static void PlaySamples(IEnumerable<int> seeds, int cores)
    {
        var errands = seeds.Select(seed => (string[])["sample", "--seed", $"{seed}"]);
        var samples = Crew.Send<List<Sample>>(errands, cores).SelectMany(all => all);
        File.WriteAllText(SamplesFile, JsonSerializer.Serialize(samples));
    }

    static void Tell(List<CareerResult> careers)
    {
        var design = new Design();
        Console.WriteLine($"{careers[0].RunsADay} runs a day, {careers.Count} players. The middle one:");
        Console.WriteLine(
            "chapter  won on day (middle half)  hero difficulty (middle half)  runs  attack   curve  health   curve  level  gold earned      left  quality  piece  gems  corps  skills  trials"
        );
        foreach (var chapter in design.Chapters)
        {
            int index = chapter.Number - 1;
            var winners = careers.Select(one => one.Victories.ElementAtOrDefault(index)).OfType<Milestone>().ToList();
            var days = careers.Select(one => one.Victories.ElementAtOrDefault(index)?.Day);
            var heroDays = careers.Select(one => one.HeroDays.Cast<int?>().ElementAtOrDefault(index));
            Console.WriteLine(
                $"{chapter.Number, 7}{Span(days), 26}{Span(heroDays), 31}"
                    + (winners.Count > 0 ? Possessions(design, chapter.Number, winners) : "")
            );
        }
        Console.WriteLine("All income, in percent:  gold  gear  gems");
        var all = careers.SelectMany(one => one.Sources).ToList();
        var total = all.Aggregate(default(Ledger.Gain), (sum, one) => sum + one.Value);
        foreach (var source in all.GroupBy(one => one.Key, one => one.Value))
        {
            var gain = source.Aggregate((a, b) => a + b);
            Console.WriteLine(
                $"{source.Key, 23}{100 * gain.Gold / total.Gold, 7:0}{100 * gain.Gear / total.Gear, 6:0}{100 * gain.Gems / total.Gems, 6:0}"
            );
        }
        var piles = careers.SelectMany(one => one.Piles.Keys).Distinct();
        Console.WriteLine(
            $"At the end: {string.Join(", ", piles.Select(pile => $"{Median(careers, one => one.Piles.GetValueOrDefault(pile)):N0} {pile}"))}"
        );
    }

    /// <summary>The middle day, and between which days half of all lie; none is later than all.</summary>
    static string Span(IEnumerable<int?> days)
    {
        int?[] sorted = [.. days.OrderBy(day => day ?? int.MaxValue)];
        static string Say(int? day) => day?.ToString() ?? "-";
        int quarter = sorted.Length / 4;
        return $"{Say(sorted[sorted.Length / 2])} ({Say(sorted[quarter])} to {Say(sorted[^(quarter + 1)])})";
    }

    static string Possessions(Design design, int chapter, List<Milestone> all)
    {
        var curve = Strength.NeededAt(design, chapter + 1);
        double Of(Func<Milestone, double> value) => Median(all, value);
        return $"{Of(one => one.Runs), 6}{Of(one => one.Strength.Attack), 8:0}{curve.Attack, 8:0}"
            + $"{Of(one => one.Strength.Health), 8:0}{curve.Health, 8:0}{Of(one => one.Level), 7}"
            + $"{Of(one => one.GoldEarned), 13:N0}{Of(one => one.GoldLeft), 10:N0}{Of(one => one.Quality), 9:0.0}"
            + $"{Of(one => one.PieceLevel), 7:0}{Of(one => one.GemStage), 6:0.0}{Of(one => one.CorpsLevel), 7}"
            + $"{Of(one => one.SkillLevels), 8}{Of(one => one.Trials), 8}";
    }
}
