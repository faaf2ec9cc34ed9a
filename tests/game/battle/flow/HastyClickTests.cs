using System.Numerics;
using Engine.Input;
using Kilnheart;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Clicks that fall on a window before the player has had time to see it.</summary>
public sealed class HastyClickTests : RunPlayer
{
    const int Plenty = 100_000;
    const int FramesOfHaste = 6;

    static Vector2 SpotOf(string button) => Finger.SpotOf(Finger.Find(button)!)!.Value;

    void StartRich()
    {
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.UserInfo_SetDiamond(Plenty);
        });
        OfferNoVideos();
    }

    void OpenInFight(WindowID window)
    {
        if (window == WindowID_ChooseSkill)
            ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eFirst);
        else
            WindowUI.ShowWindow(window);
        game.Step();
    }

    [Theory]
    [InlineData(WindowID_ChooseSkill, "btn_refresh")]
    [InlineData(WindowID_EventDemon, "buttonok")]
    [InlineData(WindowID_EventBlackShop, "btn_buy")]
    [InlineData(WindowID_BattleReborn, "Button_Buy")]
    [InlineData(WindowID_BattleReborn, "Button_Close")]
    public void A_click_into_the_fight_decides_nothing_in_a_window_that_has_just_opened(WindowID window, string button)
    {
        StartRich();
        OpenInFight(window);
        game.Play(5);
        var spot = SpotOf(button);
        WindowUI.CloseWindow(window);
        game.Play(1);

        OpenInFight(window);
        game.Step(FramesOfHaste);
        Controls.Tap(spot);
        game.Play(.5f);
        Assert.True(IsOpen(window));
        Assert.Equal(Plenty, Save.GetDiamond());
        Assert.Equal(0, Save.GetSkillRefreshCount());
    }

    [Fact]
    public void Who_steers_into_an_offer_by_a_flick_and_clicks_on_takes_and_loses_nothing()
    {
        StartRich();
        OpenInFight(WindowID_EventDemon);
        game.Play(1);
        var spot = SpotOf("buttonok");
        WindowUI.CloseWindow(WindowID_EventDemon);
        game.Play(1);

        Controls.Drag(spot, spot + new Vector2(90, 0), FramesOfHaste);
        game.Step(2 * FramesOfHaste);
        OpenInFight(WindowID_EventDemon);
        for (int click = 0; click < 8; click++)
        {
            Controls.Tap(spot);
            game.Play(.25f);
        }
        Assert.True(IsOpen(WindowID_EventDemon));
    }

    [Fact]
    public void A_double_click_at_the_pool_takes_no_skill_unseen()
    {
        StartRich();
        Hero.AddSkill(Hero.GetSkill9()[0]);
        Open(WindowID_EventPoorUI);
        Tap(Shown<PauseUISkillIconCtrl>().btnSelect);
        var spot = SpotOf("buttonok1");
        Controls.Tap(spot);
        Controls.Wait(FramesOfHaste);
        Controls.Tap(spot);
        game.Play(1);

        Assert.True(IsOpen(WindowID_ChooseSkill));
    }

    [Fact]
    public void A_tap_on_spinning_reels_lets_them_land_and_only_the_next_one_takes_a_skill()
    {
        StartRich();
        OpenInFight(WindowID_ChooseSkill);
        game.Play(5);
        var spot = SpotOf("btn_sure");
        WindowUI.CloseWindow(WindowID_ChooseSkill);

        OpenInFight(WindowID_ChooseSkill);
        game.Play(.6f);
        Controls.Tap(spot);
        game.Play(.2f);
        Assert.False(Shown<ChooseSkillUICtrl>().cantclickObj.Running);
        game.Play(.3f);
        Assert.True(IsOpen(WindowID_ChooseSkill));

        Controls.Tap(spot);
        game.Play(.2f);
        Assert.False(IsOpen(WindowID_ChooseSkill));
    }

    [Fact]
    public void A_revive_waits_for_a_hand_that_clicks_on_and_on()
    {
        const int Countdown = 5;
        StartRich();
        OpenInFight(WindowID_BattleReborn);
        game.Play(1);
        var spot = SpotOf("Button_Buy");
        WindowUI.CloseWindow(WindowID_BattleReborn);
        game.Play(1);
        Controls.Tap(spot);
        game.Step(FramesOfHaste);
        OpenInFight(WindowID_BattleReborn);
        for (int click = 0; click < 8 * Countdown; click++)
        {
            Controls.Tap(spot);
            game.Play(.2f);
        }
        Assert.True(IsOpen(WindowID_BattleReborn));
        Assert.Equal(Plenty, Save.GetDiamond());

        game.Play(Countdown + 2);
        Assert.False(IsOpen(WindowID_BattleReborn));
    }

    [Fact]
    public void Only_its_button_and_its_countdown_decline_a_revive()
    {
        StartRich();
        Fall();
        WaitFor(WindowID_BattleReborn);
        Controls.Tap(new(20, 20));
        game.Play(.5f);
        Assert.True(IsOpen(WindowID_BattleReborn));

        Tap("Button_Close");
        WaitFor(WindowID_GameOver);
    }
}
