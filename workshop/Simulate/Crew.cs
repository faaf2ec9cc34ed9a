using System.Collections.Concurrent;
using System.Text.Json;

namespace Workshop.Simulate;

/// <summary>Simulations side by side. A process holds one game only, so each has its own, which prints what it has found.</summary>
static class Crew
{
    const string Mark = "result ";

    public static void Report<T>(T result) => Console.WriteLine(Mark + JsonSerializer.Serialize(result));

    /// <param name="errands">What stands after "./kiln simulate" for each. They are answered in this order.</param>
    public static List<T> Send<T>(IEnumerable<string[]> errands, int cores)
    {
        var results = new ConcurrentDictionary<int, T>();
        var options = new ParallelOptions { MaxDegreeOfParallelism = cores };
        Parallel.ForEach(errands.Index(), options, errand => results[errand.Index] = Ask<T>(errand.Item));
        return [.. results.OrderBy(one => one.Key).Select(one => one.Value)];
    }

    static T Ask<T>(string[] errand)
    {
        using var process = System.Diagnostics.Process.Start(Program.Command(["simulate", .. errand]))!;
        string? answer = null;
        while (process.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith(Mark))
                answer = line[Mark.Length..];
        process.WaitForExit();
        return answer == null || process.ExitCode != 0
            ? throw new InvalidOperationException(
                $"\"{string.Join(' ', errand)}\" ended with status {process.ExitCode}{(answer == null ? ", and has found nothing" : "")}."
            )
            : JsonSerializer.Deserialize<T>(answer)!;
    }
}
