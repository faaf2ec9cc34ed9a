using Workshop.Torture;

namespace Tests;

public sealed class SaveTortureTests
{
    /// <summary>The long round is "./kiln torture saves".</summary>
    [Fact]
    public void A_game_that_is_killed_while_it_writes_finds_a_whole_state_again()
    {
        var folder = Directory.CreateTempSubdirectory("torture").FullName;
        var torture = new SaveTorture(folder, 3);
        torture.Run(12, small: false);
        Directory.Delete(folder, true);
        Assert.Empty(torture.Troubles);
        Assert.True(torture.States > 10);
    }

    [Fact]
    public void The_real_game_is_killed_in_a_merge_two_purchases_and_a_run_and_loses_no_half_of_them()
    {
        var folder = Directory.CreateTempSubdirectory("torture").FullName;
        var torture = new GameTorture(folder, 1);
        torture.Run(5);
        Directory.Delete(folder, true);
        Assert.Empty(torture.Troubles);
    }
}
