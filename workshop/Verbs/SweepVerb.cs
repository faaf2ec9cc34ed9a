using System.Diagnostics;

namespace Workshop;

public sealed class SweepVerb : Verb
{
    public override string Help =>
        "[creatures|spoils|weapons|marks|skills|powers|rooms [ID ...]] [--rounds 5]: tries every row in the real game, without a window. Rooms are watched for so many rounds, in each with another kind of hero";

    public override int Run(Arguments arguments)
    {
        string? kind = arguments.Words.FirstOrDefault();
        string[] ids = [.. arguments.Words.Skip(1)];
        var sweeps = Program.All<Sweep>().Where(sweep => kind == null || sweep.Word == kind).ToList();
        if (sweeps.Count == 0)
        {
            Console.Error.WriteLine($"Take one of {string.Join(", ", Program.All<Sweep>().Select(one => one.Word))}.");
            return 1;
        }
        return sweeps.Max(sweep =>
        {
            sweep.Rounds = arguments.Whole("rounds", RoomFight.HeroPlans);
            return Print(sweep, ids.Length > 0 ? [.. ids.SelectMany(id => Named(sweep, id))] : [.. sweep.Rows]);
        });
    }

    /// <summary>A room is found by its name alone, or all of a folder by that. Other rows may be tried unlisted.</summary>
    static string[] Named(Sweep sweep, string id)
    {
        string[] found = [.. sweep.Rows.Where(row => $"/{row}/".Contains($"/{id}/"))];
        return found.Length > 0 ? found : [id];
    }

    static int Print(Sweep sweep, string[] rows)
    {
        var clock = Stopwatch.StartNew();
        int failed = 0;
        foreach (var result in rows.Select(sweep.Run))
        {
            Console.WriteLine($"{result.Row, -10} {(result.Passed ? "ok    " : "FAILED")} {result.Text}");
            if (!result.Passed)
                failed++;
        }
        Console.WriteLine($"{sweep.Word}: {rows.Length} tried, {failed} failed, {clock.Elapsed.TotalSeconds:0} s");
        return failed == 0 && rows.Length > 0 ? 0 : 1;
    }
}
