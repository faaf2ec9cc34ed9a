/*
 * Plays whole runs with a scripted player and judges them by their summary. Each test describes a
 * run in a RunSetup and passes it to Play, which also fails on errors, on a run that doesn't
 * return to the menu and on a pause left held.
 */
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>The scripted player, from the menu back to the menu.</summary>
public sealed class WholeRunTests
{
    static string Play(RunSetup setup)
    {
        using var run = new ScriptedRun(setup);
        run.Play();
        Assert.Empty(run.Errors);
        // The summary serves as the failure message, so it shows how far the run came.
        Assert.True(run.Player.IsBackInMenu, run.Summary);
        Assert.False(GameLogic.IsPauseHeld);
        return run.Summary;
    }

    [Fact]
    public void A_newcomer_plays_the_same_run_from_the_same_seed() =>
        Assert.Equal(Play(new RunSetup { Seed = 7 }), Play(new RunSetup { Seed = 7 }));

    [Fact]
    public void A_newcomer_who_is_sent_into_a_later_chapter_plays_it() => Play(new RunSetup { Chapter = 2 });

    /// <summary>
    /// The rich player and the Safe setting apply to all chapters here, so this shows that a
    /// chapter can be finished, not that it is balanced.
    /// </summary>
    [Theory]
    [InlineData(1, 1001)]
    [InlineData(2, 1002)]
    [InlineData(3, 1003)]
    [InlineData(4, 1004)]
    [InlineData(5, 1002)]
    [InlineData(6, 1003)]
    [InlineData(7, 1004)]
    public void Every_chapter_can_be_won(int chapter, int hero) =>
        Assert.StartsWith(
            "won",
            Play(
                new RunSetup
                {
                    Chapter = chapter,
                    Hero = hero,
                    Player = SamplePlayer.Rich,
                    Safe = true,
                }
            )
        );
}
