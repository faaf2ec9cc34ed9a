using System.Diagnostics;
using Workshop;

namespace Tests;

public sealed class SweepTests
{
    /// <summary>One process holds one game at a time, so each sweep gets a process of its own.</summary>
    [Fact]
    public async Task Every_row_of_every_sweep_holds_in_the_real_game()
    {
        string[] failures = await Task.WhenAll(Workshop.Program.All<Sweep>().Select(FailuresOf));
        string all = string.Concat(failures);
        Assert.True(all == "", all);
    }

    static async Task<string> FailuresOf(Sweep sweep)
    {
        using var process = Process.Start(Workshop.Program.Command("sweep", sweep.Word))!;
        string table = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        var unusual = table
            .Split('\n')
            .Where(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [_, "ok", ..]);
        return process.ExitCode == 0 ? "" : $"./kiln sweep {sweep.Word}\n{string.Join("\n", unusual)}\n";
    }
}
