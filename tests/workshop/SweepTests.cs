using System.Diagnostics;
using Kilnheart;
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

    [Fact]
    public void A_row_fails_each_time_the_game_warns_of_something()
    {
        var sweep = new MissingWeapon();
        Assert.All(
            sweep.Rows.Select(sweep.Run),
            result => Assert.Equal("fine There is no weapon 99999.", result.Passed ? "" : result.Text)
        );
    }

    sealed class MissingWeapon : Sweep
    {
        public override IEnumerable<string> Rows => ["first", "second"];

        protected override string Try(string row)
        {
            using var arena = new Arena();
            new EntityAttack().Init(arena.SpawnDummy(), AttackID: 99999);
            return "fine";
        }
    }

    static async Task<string> FailuresOf(Sweep sweep)
    {
        using var process = Process.Start(Workshop.Program.Command("sweep", sweep.Word, "--rounds", "1"))!;
        string table = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        var unusual = table
            .Split('\n')
            .Where(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [_, "ok", ..]);
        return process.ExitCode == 0 ? "" : $"./kiln sweep {sweep.Word}\n{string.Join("\n", unusual)}\n";
    }
}
