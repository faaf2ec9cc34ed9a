/*
 * Measures chapters by really playing them, one run for each seed. Play first simulates a career
 * up to the wanted day, then plays a single real run with what that career has gathered. Run
 * collects the records of a chapter and hands the same list to the Tell methods, which print it as
 * a whole, by boss, by map and by monster. Culprits adds up harm by its source for the last two.
 */
using Kilnheart;
using TableTool;
using Workshop.Derive;

namespace Workshop.Simulate;

/// <summary>
/// Real runs through whole chapters, by players who have what the promised day of victory brings (or, with "--early",
/// the day of arrival); "--hero" plays the hero difficulty. Harm is counted in full health bars.
/// </summary>
public sealed class RoomsSimulation : Simulation
{
    const int WorstShown = 6;
    const int NeighbourRooms = 5;

    public override string Options =>
        "[--chapter 2,3] [--runs 8] [--seed 1] [--early] [--hero] [--reflexes practised] [--maps 6]";

    public override void Run(Arguments arguments)
    {
        var design = new Design();
        var seeds = Enumerable.Range(arguments.Whole("seed", 1), arguments.Whole("runs", 8));
        foreach (int number in arguments.WholeNumbers("chapter", design.Chapters.Select(chapter => chapter.Number)))
        {
            var runs = seeds.Select(seed => Play(design, number, seed, arguments)).ToList();
            TellRuns(design, design.Chapters[number - 1], runs, withElites: arguments.Has("hero"));
            TellBosses(runs);
            TellMaps(runs, arguments.Whole("maps", WorstShown));
            TellMonsters(runs);
        }
    }

    static RunRecord Play(Design design, int chapter, int seed, Arguments arguments)
    {
        using var career = new Career(design, seed, Career.HeroOf(seed)) { KeepsSchedule = true };
        // Without "--early" both must hold before it stops: the chapter is reached and its victory
        // is due. With it, reaching the chapter is enough.
        while (career.Chapter.Number < chapter || !arguments.Has("early") && !career.IsVictoryDue)
            career.SimulateRun();
        if (arguments.Has("hero"))
        {
            // Switched only after the simulated career, so that just the real run is set to it.
            GameLauncher.Instance.curLevelModel = LevelModel.Hero;
            SamplePlayer.OpenChapter(chapter);
        }
        var reflexes = Reflexes.Named(arguments.Option("reflexes", "practised"));
        return career.Play(career.Chapter, reflexes, safe: true);
    }

    static void TellRuns(Design design, Design.Chapter chapter, List<RunRecord> runs, bool withElites)
    {
        int lives = 1 + GameConfig.GetRebornCount();
        // Falls reads no samples, so an empty list will do.
        var model = new RunModel(design, []);
        double expected = runs.Average(run =>
            Enumerable.Range(1, chapter.Rooms).Sum(room => model.Falls(chapter, room, run.Strength, withElites))
        );
        // A victory counts only if the revives would have sufficed: with 3 of them lives is 4, and
        // a run won with 4 falls is not counted.
        Console.WriteLine(
            $"Chapter {chapter.Number}: {runs.Count(run => run.Won && run.Falls < lives)} of {runs.Count} won; {Mean(runs, run => run.Falls)} falls (the model says {expected:0.0}), "
                + $"{Totals(runs)}, level {runs.Average(run => run.Level):0}, {runs.Average(run => run.Gold):0} gold"
        );
        Console.WriteLine(
            $"  the last life ends in: {string.Join(' ', runs.Select(run => run.RoomOfFall(lives)?.ToString() ?? "-"))}"
        );
        foreach (var hero in runs.GroupBy(run => run.HeroId).OrderBy(hero => hero.Key))
            Console.WriteLine($"  hero {hero.Key}: {Mean(hero, run => run.Falls)} falls, {Totals([.. hero])}");
    }

    static string Totals(List<RunRecord> runs) =>
        $"{runs.Average(run => run.Rooms.Sum(room => room.AllHarm)):0.0} harm, "
        + $"{runs.Average(run => run.Rooms.Sum(room => room.Hits)):0} hits, {runs.Average(run => run.Minutes):0.0} minutes";

    /// <summary>
    /// Goes through the visits several times and averages them, so there must be at least one.
    /// </summary>
    static string Visits(IEnumerable<RunRecord.Room> visits) =>
        $"{Mean(visits, room => room.AllHarm)} harm, {visits.Average(room => room.Falls):0.0} falls, "
        + $"{visits.Average(room => room.Hits):0} hits, {visits.Average(room => room.Seconds):0} s ({visits.Count()}x)";

    static void TellBosses(List<RunRecord> runs)
    {
        var fights = runs.SelectMany(run => run.Rooms).Where(room => room.Boss != 0);
        // The key is room and boss together, so a boss met in two rooms gets two lines, in order
        // of rooms.
        foreach (var boss in fights.GroupBy(room => (room.Number, room.Boss)).OrderBy(boss => boss.Key))
            Console.WriteLine($"  boss {boss.Key.Boss} in {boss.Key.Number}: {Visits(boss)}");
    }

    /// <summary>The maps that harm most against the ordinary rooms around them.</summary>
    static void TellMaps(List<RunRecord> runs, int shown)
    {
        var rooms = runs.SelectMany(run => run.Rooms).Where(room => room.Boss == 0 && room.Map.Contains("_M")).ToList();
        // The map's own visits are left out, or a harmful map would raise the measure it is held
        // against.
        double Around(RunRecord.Room room) =>
            rooms
                .Where(other => other.Map != room.Map && Math.Abs(other.Number - room.Number) <= NeighbourRooms)
                .Average(other => other.AllHarm);
        // Divides sums rather than averaging ratios: visits with .3 and .5 harm among neighbours
        // of .2 each give .8 / .4, or 2.0 times.
        var maps = rooms
            .GroupBy(room => room.Map)
            .Select(map => (Visits: map, Times: map.Sum(room => room.AllHarm) / map.Sum(Around)));
        Console.WriteLine($"  ordinary rooms: {Visits(rooms)}");
        foreach (var (map, times) in maps.OrderByDescending(map => map.Times).Take(shown))
            Console.WriteLine(
                $"  {map.Key}: {times:0.0} times its neighbours, {Visits(map)}, most by {Culprits(map).First().Id}"
            );
    }

    static void TellMonsters(List<RunRecord> runs)
    {
        var rooms = runs.SelectMany(run => run.Rooms).Where(room => room.Boss == 0).ToList();
        var heads = rooms.SelectMany(room => room.Foes).ToLookup(foes => foes.Key, foes => foes.Value);
        var culprits = Culprits(rooms).ToDictionary(one => one.Id, one => one.Harm);
        Console.WriteLine(
            $"  traps and lasting harm: {culprits.GetValueOrDefault(RunRecord.Nobody) / runs.Count:0.00} a run"
        );
        // Starts from those that appeared, so a harmless kind is listed with 0. Eight heads that
        // did 2 bars of harm in 10 runs show as 25 % each and 0.20 bars a run.
        var monsters = heads.Select(one => (Id: one.Key, Heads: one.Sum(), Harm: culprits.GetValueOrDefault(one.Key)));
        foreach (var (id, count, harm) in monsters.OrderByDescending(one => one.Harm / one.Heads))
            Console.WriteLine(
                $"  monster {id}: {100 * harm / count:0.0} % of a health bar each, {harm / runs.Count:0.00} bars a run ({count}x)"
            );
    }

    /// <summary>
    /// Largest harm first. Without any harm it yields the default pair, id 0 with 0 harm, which
    /// reads as Nobody and lets TellMaps take the first one without a check.
    /// </summary>
    static IEnumerable<(int Id, double Harm)> Culprits(IEnumerable<RunRecord.Room> rooms) =>
        rooms
            .SelectMany(room => room.Harm)
            .GroupBy(harm => harm.Key, (id, all) => (Id: id, Harm: all.Sum(harm => harm.Value)))
            .OrderByDescending(one => one.Harm)
            .DefaultIfEmpty();
}
