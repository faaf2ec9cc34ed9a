using System.Diagnostics;
using Kilnheart;
using Workshop;

namespace Tests;

public sealed class SweepTests
{
    /// <summary>One after the other: each already gives every core a game.</summary>
    [Fact]
    public async Task Every_row_of_every_sweep_holds_in_the_real_game()
    {
        using var process = Process.Start(Workshop.Program.Command("sweep", "--rounds", "1"))!;
        string table = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        var unusual = table
            .Split('\n')
            .Where(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not [_, "ok", ..]);
        Assert.True(process.ExitCode == 0, "./kiln sweep\n" + string.Join("\n", unusual));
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
}
