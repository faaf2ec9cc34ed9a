using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

public sealed class AdWindowTests : MenuPlayer
{
    const string Link = "https://store.example/page";

    static bool MusicPlays => GameNode.BackgroundMusic.Playing && GameLogic.Sound!.GetMusic();

    [Theory]
    [InlineData("watched", 1)]
    [InlineData("broken off", 0)]
    [InlineData("throws", 0)]
    public void On_a_phone_energy_is_paid_for_a_watched_video_only_and_the_music_comes_back(string video, int rewards)
    {
        using var phone = new LocalLibrary().Register();
        phone.Ads.Config = AdModuleTests.Config(AdModuleTests.Pool(AdType.Video, "p|a||u|1|20|1"));
        phone.Ads.Plays = LocalAnswer.Silence;
        if (video == "throws")
            phone.Failing.Add("ShowAd");
        StartNamed(() => VyrSDK.Init(null));
        int keys = Save.GetKey();
        int videosLeft = Save.UserInfo_GetAdKeyCount();
        Tap("Button_Key");
        DoubleTap("Button_Ad");
        Assert.Equal(keys, Save.GetKey());
        if (video != "throws")
        {
            Assert.False(MusicPlays);
            phone.Ads.Finish(video == "watched");
        }
        game.Play(3);
        Assert.Equal(keys + rewards * GameConfig.GetAdKeyCount(), Save.GetKey());
        Assert.Equal(videosLeft - rewards, Save.UserInfo_GetAdKeyCount());
        Assert.True(MusicPlays);
    }

    [Theory]
    [InlineData(Link, "Button_ok", 1)]
    [InlineData(Link, "Button_Cancel", 0)]
    [InlineData("", null, 0)]
    [InlineData("", "Button_Cancel", 0, true)]
    public void The_question_for_a_rating_stands_before_the_result(
        string link,
        string? answer,
        int pagesOpened,
        bool isPhone = false
    )
    {
        using var library = isPhone ? new LocalLibrary().Register() : null;
        using var arena = new Arena();
        BuildSettings.Override("ReviewUrl", link);
        while (!GameConfig.GetCanOpenRateUI())
            Save.SaveExtra.overopencount++;
        int results = Save.SaveExtra.overopencount;
        Facade.Instance.SendNotification(NotifyConst.BATTLE_GAMEOVER);
        arena.Play(1);
        Assert.Equal(answer != null, IsOpen(WindowID.WindowID_Rate));
        if (answer != null)
            Assert.True(Finger.Tap(Finger.Find(answer)));
        arena.Play(1);
        Assert.False(IsOpen(WindowID.WindowID_Rate));
        Assert.True(IsOpen(WindowID.WindowID_GameOver));
        Assert.Equal(results + 1, Save.SaveExtra.overopencount);
        Assert.Equal(pagesOpened, arena.Game.Opened.Count);
    }

    [Fact]
    public void The_house_ad_counts_down_leads_to_the_store_and_ends_once_each_time()
    {
        StartNamed();
        BuildSettings.Override("PromotedAppUrl", Link);
        List<bool> openAtItsEnd = [];
        for (int showing = 1; showing <= 2; showing++)
        {
            WindowUI.ShowAdInsideUI(
                AdInsideProxy.EnterSource.eKey,
                () => openAtItsEnd.Add(IsOpen(WindowID.WindowID_AdInside))
            );
            var clock = Shown<AdInsideTimeCtrl>();
            Assert.Equal("8", clock.Text_Time.Text);
            game.Play(.5f);
            Assert.Equal("7", clock.Text_Time.Text);
            Assert.False(MusicPlays);
            Tap("Button_shadow");
            Assert.Equal(showing, game.Opened.Count);
            game.Play(6);
            Assert.True(IsOpen(WindowID.WindowID_AdInside));
            game.Play(2);
            Assert.Equal(0, clock.Image_Circle.Amount, tolerance: .01);
            Assert.True(MusicPlays);
        }
        Assert.Equal([false, false], openAtItsEnd);
    }

    [Fact]
    public void A_house_ad_that_cannot_play_does_not_hold_the_player()
    {
        StartNamed();
        game.ExpectError("AdInsideProxy is invalid.");
        Open(WindowID.WindowID_AdInside);
        Assert.False(IsOpen(WindowID.WindowID_AdInside));
        Assert.NotNull(Finger.Find("Button_Key"));

        int ends = 0;
        World.Get<VideoPlayer>(inactiveToo: true)!.Scene = "nothing/here";
        WindowUI.ShowAdInsideUI(AdInsideProxy.EnterSource.eKey, () => ends++);
        game.Play(.5f);
        Assert.Equal(1, ends);
        Assert.NotNull(Finger.Find("Button_Key"));
        Assert.True(MusicPlays);
    }
}
