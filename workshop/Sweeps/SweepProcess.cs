using System.Diagnostics;
using System.Text.Json;

namespace Workshop;

/// <summary>
/// Tries rows in a process of its own. One that says nothing of its row before it ends, or for longer than the patience
/// lasts, has failed it.
/// </summary>
public sealed class SweepProcess(ProcessStartInfo command, TimeSpan patience) : IDisposable
{
    const string Mark = "result ";

    readonly Process process = Process.Start(command)!;
    bool isStuck;

    /// <summary>It has failed its last row, and takes no other.</summary>
    public bool HasEnded { get; private set; }

    string End =>
        isStuck ? $"got stuck for {patience.TotalMinutes:0.##} minutes" : $"ended with status {process.ExitCode}";

    /// <summary>What the process does: it answers each row that it reads, until there are no more.</summary>
    public static int Answer(List<Sweep> sweeps)
    {
        while (Console.ReadLine()?.Split(' ') is [var word, var row])
        {
            var result = sweeps.Find(sweep => sweep.Word == word)!.Run(row);
            Console.WriteLine(Mark + JsonSerializer.Serialize(result));
        }
        return 0;
    }

    public Sweep.Result Try(Sweep sweep, string row)
    {
        using var limit = LimitTime();
        try
        {
            process.StandardInput.WriteLine($"{sweep.Word} {row}");
        }
        catch (IOException) { } // it has ended since its last row
        while (process.StandardOutput.ReadLine() is { } line)
            if (ResultIn(line) is { } result && result.Row == row)
                return result;
            else
                Console.WriteLine(line);
        process.WaitForExit();
        HasEnded = true;
        return new(row, Passed: false, $"The process that tried it {End}.");
    }

    /// <summary>Lets it end after its last row. Answers what went wrong then, if anything did.</summary>
    public string? Finish()
    {
        using var limit = LimitTime();
        process.StandardInput.Close();
        process.WaitForExit();
        return isStuck || process.ExitCode != 0 ? $"After its last row a process {End}." : null;
    }

    public void Dispose()
    {
        process.Kill(entireProcessTree: true);
        process.Dispose();
    }

    Timer LimitTime() =>
        new(
            _ =>
            {
                isStuck = true;
                process.Kill(entireProcessTree: true);
            },
            null,
            patience,
            Timeout.InfiniteTimeSpan
        );

    /// <summary>None in another line, nor in one that it was writing when it ended.</summary>
    static Sweep.Result? ResultIn(string line)
    {
        try
        {
            return line.StartsWith(Mark) ? JsonSerializer.Deserialize<Sweep.Result>(line[Mark.Length..]) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
