using System.Numerics;
using Engine.Input;
using Engine.Steps;
using Kilnheart;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Nobody waits for what he has seen a hundred times: a tap anywhere ends the show.</summary>
public sealed class HurryTests : RunPlayer
{
    const float SecondsToSee = .5f;

    static readonly Vector2 anywhere = new(360, 640);

    void TapAfter(float seconds)
    {
        game.Play(seconds);
        Controls.Tap(anywhere);
        game.Play(.6f);
    }

    [Fact]
    public void A_tap_shows_all_that_a_chest_holds()
    {
        StartNamed(static () => { });
        new BoxOpenSingleExample().Open();
        TapAfter(SecondsToSee);
        Assert.NotNull(Finger.Find("Button_Close"));
        Assert.True(IsOpen(WindowID_BoxOpenSingle));
    }

    [Fact]
    public void A_tap_shows_all_that_a_run_brought()
    {
        StartInRun();
        Hero.Reborn_DeadEnd();
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID_GameOver), 15));
        TapAfter(1);
        Assert.NotNull(Finger.Find("Button_Close"));
        Assert.True(IsOpen(WindowID_GameOver));
    }

    [Fact]
    public void A_wheel_that_is_tapped_stops_where_it_would_have_stopped_by_itself()
    {
        StartInRun();
        float tapped = Spin(() => Controls.Tap(anywhere), patienceSeconds: .2f);
        WaitUntilClosed(WindowID_EventFirstGold);
        if (IsOpen(WindowID_RewardSimple))
            CloseRewards(); // a wheel waits beneath it
        Assert.Equal(tapped, Spin(static () => { }, patienceSeconds: 10), tolerance: .1f);

        float Spin(Action meanwhile, float patienceSeconds)
        {
            Open(WindowID_EventFirstGold);
            var wheel = Shown<GameTurnTableCtrl>();
            wheel.InitGood([.. wheel.mList.Select(static slot => slot.mData)], seed: 1);
            wheel.Spin();
            game.Play(SecondsToSee);
            meanwhile();
            Assert.True(game.PlayUntil(() => !wheel.Button_Hurry.Node.Active, patienceSeconds));
            game.Play(.35f);
            return wheel.child.LocalAngles.Z;
        }
    }
}
