using System.Diagnostics;

namespace Workshop;

public sealed class SweepVerb : Verb
{
    public override string Help =>
        $"[{string.Join('|', Program.All<Sweep>().Select(sweep => sweep.Word))} [ID ...]] [--rounds 5] [--cores N]: tries every row in the real game, without a window. Each layout of a room is watched for so many rounds, in each with another kind of hero; --rounds 1 is a quick look at one";

    /// <summary>
    /// A process holds one game at a time, so many rows are dealt to several. The number is the same on all machines: so is
    /// then what each process does.
    /// </summary>
    const int RowsPerProcess = 12;
    const string AnswerOption = "answer";

    /// <summary>Far more than any row takes, also on a busy machine.</summary>
    static readonly TimeSpan patience = TimeSpan.FromMinutes(30);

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
            if (arguments.Has(AnswerOption))
                return SweepProcess.Answer(sweep);
            string[] rows = ids.Length > 0 ? [.. ids.SelectMany(id => Named(sweep, id))] : [.. sweep.Rows];
            int cores = arguments.Whole("cores", Environment.ProcessorCount);
            var clock = Stopwatch.StartNew();
            int failed = cores > 1 && rows.Length > RowsPerProcess ? Deal(sweep, rows, cores) : Try(sweep, rows);
            Console.WriteLine($"{sweep.Word}: {rows.Length} tried, {failed} failed, {clock.Elapsed.TotalSeconds:0} s");
            return failed == 0 && rows.Length > 0 ? 0 : 1;
        });
    }

    /// <summary>A room is found by its name alone, or all of a folder by that. Other rows may be tried unlisted.</summary>
    static string[] Named(Sweep sweep, string id)
    {
        string[] found = [.. sweep.Rows.Where(row => $"/{row}/".Contains($"/{id}/"))];
        return found.Length > 0 ? found : [id];
    }

    /// <summary>Answers how many have failed.</summary>
    static int Try(Sweep sweep, string[] rows) => rows.Select(sweep.Run).Count(HasFailed);

    static bool HasFailed(Sweep.Result result)
    {
        Console.WriteLine($"{result.Row, -10} {(result.Passed ? "ok    " : "FAILED")} {result.Text}");
        return !result.Passed;
    }

    static int Deal(Sweep sweep, string[] rows, int cores)
    {
        int failed = 0;
        var options = new ParallelOptions { MaxDegreeOfParallelism = cores };
        Parallel.ForEach(
            rows.Chunk(RowsPerProcess),
            options,
            part => Interlocked.Add(ref failed, TryBeside(sweep, part))
        );
        return failed;
    }

    /// <summary>Whoever ends a process fails alone: another one tries the rows that are left.</summary>
    static int TryBeside(Sweep sweep, string[] rows)
    {
        int failed = 0;
        for (int tried = 0; tried < rows.Length; )
        {
            var command = Program.Command("sweep", sweep.Word, $"--{AnswerOption}", "--rounds", $"{sweep.Rounds}");
            using var process = new SweepProcess(command, patience);
            while (tried < rows.Length && !process.HasEnded)
                if (HasFailed(process.Try(rows[tried++])))
                    failed++;
            if (!process.HasEnded && process.Finish() is { } trouble)
                failed += HasFailed(new(rows[^1], Passed: false, trouble)) ? 1 : 0;
        }
        return failed;
    }
}
