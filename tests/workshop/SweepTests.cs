using Workshop;

namespace Tests;

public sealed class SweepTests
{
    [Fact]
    public void Every_row_of_every_sweep_holds_in_the_real_game()
    {
        var failures =
            from sweep in Workshop.Program.All<Sweep>()
            from result in sweep.Rows.ToList().Select(sweep.Run)
            where !result.Passed
            select $"./kiln sweep {sweep.Word} {result.Row}: {result.Text}";
        string all = string.Join("\n", failures);
        Assert.True(all == "", all);
    }
}
