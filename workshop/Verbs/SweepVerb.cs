using System.Collections.Concurrent;
using System.Diagnostics;

namespace Workshop;

public sealed class SweepVerb : Verb
{
    public override string Help =>
        $"[{string.Join('|', Program.All<Sweep>().Select(sweep => sweep.Word))} [ID ...]] [--rounds 5] [--cores N]: tries every row in the real game, without a window. Each layout of a room is watched for so many rounds, in each with another kind of hero; --rounds 1 is a quick look at one";

    public override string MoreHelp => $"--{AnswerOption}: tries the rows that another process names.";

    const string AnswerOption = "answer";

    /// <summary>A few rows are tried sooner than another process has started.</summary>
    const int FewRows = 3;

    /// <summary>Far more than any row takes, also on a busy machine.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(30);

    /// <summary>A process holds one game at a time, so many rows are dealt to several. These wait for their next one.</summary>
    readonly ConcurrentBag<SweepProcess> idle = [];
    int rounds;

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
        rounds = arguments.Whole("rounds", RoomFight.HeroPlans);
        sweeps.ForEach(sweep => sweep.Rounds = rounds);
        if (arguments.Has(AnswerOption))
            return SweepProcess.Answer(sweeps);
        int cores = arguments.Whole("cores", Environment.ProcessorCount);
        bool hasPassed = true;
        foreach (var sweep in sweeps)
        {
            string[] rows = ids.Length > 0 ? [.. ids.SelectMany(id => Named(sweep, id))] : [.. sweep.Rows];
            var clock = Stopwatch.StartNew();
            int failed =
                cores > 1 && rows.Length > FewRows ? Deal(sweep, rows, cores) : rows.Select(sweep.Run).Count(HasFailed);
            Console.WriteLine($"{sweep.Word}: {rows.Length} tried, {failed} failed, {clock.Elapsed.TotalSeconds:0} s");
            hasPassed &= failed == 0 && rows.Length > 0;
        }
        return EndAll() && hasPassed ? 0 : 1;
    }

    /// <summary>A room is found by its name alone, or all of a folder by that. Other rows may be tried unlisted.</summary>
    static string[] Named(Sweep sweep, string id)
    {
        string[] found = [.. sweep.Rows.Where(row => $"/{row}/".Contains($"/{id}/"))];
        return found.Length > 0 ? found : [id];
    }

    static bool HasFailed(Sweep.Result result)
    {
        Console.WriteLine($"{result.Row, -10} {(result.Passed ? "ok    " : "FAILED")} {result.Text}");
        return !result.Passed;
    }

    /// <summary>Answers how many have failed.</summary>
    int Deal(Sweep sweep, string[] rows, int cores)
    {
        int failed = 0;
        Parallel.ForEach(
            Partitioner.Create(rows, EnumerablePartitionerOptions.NoBuffering),
            new() { MaxDegreeOfParallelism = cores },
            row =>
            {
                if (HasFailed(TryBeside(sweep, row)))
                    Interlocked.Increment(ref failed);
            }
        );
        return failed;
    }

    Sweep.Result TryBeside(Sweep sweep, string row)
    {
        if (!idle.TryTake(out var process))
            process = new(Program.Command("sweep", $"--{AnswerOption}", "--rounds", $"{rounds}"), patience);
        var result = process.Try(sweep, row);
        if (process.HasEnded)
            process.Dispose();
        else
            idle.Add(process);
        return result;
    }

    /// <summary>Answers whether nothing went wrong even then.</summary>
    bool EndAll()
    {
        string[] troubles = [.. idle.Select(process => process.Finish()).OfType<string>()];
        Array.ForEach(troubles, Console.WriteLine);
        return troubles.Length == 0;
    }
}
