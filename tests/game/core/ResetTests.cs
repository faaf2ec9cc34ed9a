using Engine.App;
using Engine.Steps;
using Kilnheart;
using Qel.Util;

namespace Tests;

public sealed class ResetTests
{
    [Fact]
    public void A_game_leaves_nothing_to_the_next()
    {
        using (App.Headless(WindowTests.MakeScene))
        {
            GameLogic.SetInGame(true);
            NetManager.SetNetTime(5);
            Assert.NotNull(VortelAssetBundleManager.Instance);
        }
        using var next = App.Headless(WindowTests.MakeScene);
        Assert.False(GameLogic.InGame);
        Assert.Equal(0, NetManager.NetTime);
        Assert.NotNull(VortelAssetBundleManager.Instance);
    }

    [Fact]
    public void An_error_line_fails_a_game_unless_it_is_expected()
    {
        using var game = App.Headless(WindowTests.MakeScene);
        game.ExpectError("known");
        SdkManager.Bugly_Report("test", "known");
        game.Step();
        SdkManager.Bugly_Report("test", "a surprise");
        Assert.Throws<InvalidOperationException>(() => game.Step());
    }

    [Fact]
    public void A_step_that_throws_is_told_once_and_the_queue_goes_on()
    {
        using var game = App.Headless(WindowTests.MakeScene, new() { Forgiving = true });
        int thrown = 0;
        bool wentOn = false;
        var queue = new ActionBasic();
        queue.Init();
        queue.AddActionDelegate(() => throw new InvalidOperationException($"throw {++thrown}"));
        queue.AddActionDelegate(() => wentOn = true);
        game.Step(5);
        Assert.Equal(1, thrown);
        Assert.True(wentOn);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(77)]
    [InlineData(5e7)]
    public void A_tenth_of_a_second_is_six_frames_however_long_the_game_has_run(double age)
    {
        for (int first = 0; first < 60; first++)
        {
            double At(int frame) => age + (first + frame) * (double)Clock.FrameLength;
            Assert.False(Clock.HasPassed(.1f, At(0), At(5)));
            Assert.True(Clock.HasPassed(.1f, At(0), At(6)));
        }
    }

    [Fact]
    public void An_argument_may_format_too() => Assert.Equal("a [b] c", Utils.FormatString("a {0} c", new Nested()));

    sealed class Nested
    {
        public override string ToString() => Utils.FormatString("[{0}]", "b");
    }

    [Fact]
    public void A_draw_of_more_numbers_than_there_are_gives_those_there_are() =>
        Assert.Equal([2, 3, 4], GameLogic.RandomIntArray(5, 2, 5).Order());
}
