using System.Diagnostics;

namespace Tests;

/// <summary>The sweeps take every core, and all other tests only one: so they run beside those, and are judged at the end.</summary>
public sealed class AllSweepTests
{
    static readonly Lazy<(Process Process, Task<string> Table)> sweeps = new(static () =>
    {
        var process = Process.Start(Workshop.Program.Command("sweep", "--rounds", "1"))!;
        return (process, process.StandardOutput.ReadToEndAsync());
    });

    /// <summary>Called before the first test, if this one is wanted.</summary>
    internal static void Begin() => _ = sweeps.Value;

    [Fact]
    public async Task Every_row_of_every_sweep_holds_in_the_real_game()
    {
        var (process, running) = sweeps.Value;
        string table = await running;
        await process.WaitForExitAsync();
        var unusual = table
            .Split('\n')
            .Where(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [_, "ok", ..]);
        Assert.True(process.ExitCode == 0, "./kiln sweep\n" + string.Join("\n", unusual));
    }
}
