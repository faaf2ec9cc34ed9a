using Engine.App;
using Engine.Input;
using Engine.Steps;
using Kilnheart;

namespace Tests;

/// <summary>The whole game from its first moment, without a window.</summary>
public sealed class StartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("start").FullName;
    readonly List<string> said = [];
    Rehearsal? game;

    public StartTests() => Log.Written += Hear;

    public void Dispose()
    {
        Log.Written -= Hear;
        End();
        Directory.Delete(folder, true);
    }

    void Hear(string text, string stack, LogKind kind)
    {
        lock (said)
            said.Add(text);
    }

    Rehearsal Start(SystemLanguage language = SystemLanguage.English, int width = 720, int height = 1280)
    {
        End();
        said.Clear();
        game = App.Headless(
            Game.MakeScene,
            new()
            {
                Data = folder,
                Language = language,
                Width = width,
                Height = height,
            }
        );
        game.Step(2);
        return game;
    }

    void End()
    {
        if (game == null)
            return;
        game.Close();
        WindowUI.DeInit();
        game.Dispose();
        game = null;
    }

    [Fact]
    public void The_services_start_in_their_order_and_a_second_start_knows_the_first()
    {
        Start();
        string[] steps = ["game start", "game start1", "game start2", "game start3", "game start4", "game start5"];
        Assert.Equal(
            steps,
            said.Select(line => line.Replace("Tolvane:", "")).Where(line => line.StartsWith("game start"))
        );
        Assert.IsType<AppFacade>(Facade.Instance);
        Assert.DoesNotContain("Tolvane:app InitializeView", said);
        long first = SdkManager.get_first_setup_time();
        Start();
        Assert.Contains("Tolvane:app InitializeView", said); // no intro any more
        Assert.Equal(first, SdkManager.get_first_setup_time());
    }

    [Fact]
    public void The_game_speaks_the_language_of_the_device_until_the_player_chooses_one()
    {
        Start(SystemLanguage.Chinese);
        Assert.Equal(
            (SystemLanguage.ChineseSimplified, "CN_s"),
            (GameLogic.Hold!.Language.GetLanguage(), GameLogic.Hold.Language.GetLanguageString())
        );
        GameLogic.Hold.Language.ChangeLanguage("RU");
        Start(SystemLanguage.Chinese);
        Assert.Equal(
            (SystemLanguage.Belarusian, "RU"),
            (GameLogic.Hold!.Language.GetLanguage(), GameLogic.Hold.Language.GetLanguageString())
        );
        Start(SystemLanguage.Swedish);
        Assert.Equal("RU", GameLogic.Hold!.Language.GetLanguageString());
    }

    [Theory, InlineData(1080, 2340, 1560, 1.21875f, .8205f, 590.77f), InlineData(1536, 2048, 960, .75f, 1, 720)]
    public void Pages_know_the_shape_of_the_screen(
        int width,
        int height,
        int expected,
        float scale,
        float all,
        float real
    )
    {
        GameLogic.SetScreen(width, height);
        Assert.Equal((expected, scale), (GameLogic.Height, GameLogic.HeightScale));
        Assert.Equal(all, GameLogic.WidthScaleAll, .0001);
        Assert.Equal(real, GameLogic.WidthReal, .01);
        GameLogic.SetScreen(720, 1280);
    }

    [Fact]
    public void The_back_key_leaves_when_it_is_pressed_twice_in_a_row()
    {
        var run = Start();
        Back();
        Assert.False(App.Ending);
        run.Play(2.5f);
        Back();
        run.Play(1.5f);
        Assert.False(App.Ending);
        Back();
        Assert.True(App.Ending);

        void Back()
        {
            Controls.PressKey(Keys.Escape);
            run.Step();
            Controls.ReleaseKey(Keys.Escape);
            run.Step();
        }
    }

    [
        Theory,
        InlineData(GameMode.eLevel, 0, true),
        InlineData(GameMode.eLevel, 1, false),
        InlineData(GameMode.eMatchDefenceTime, 0, false),
        InlineData(GameMode.eChallengeHangUp, 0, false)
    ]
    public void Whoever_comes_back_to_a_standing_fight_is_asked_first(GameMode mode, float timeScale, bool asked)
    {
        var run = Start();
        run.ExpectError("PauseModuleMediator");
        var heard = new List<bool>();
        var opened = new List<WindowID>();
        void Pause(bool away) => heard.Add(away);
        void Open(WindowID id, List<WindowID> all) => opened.Add(id);
        ApplicationEvent.OnAppPause += Pause;
        WindowUI.OnInGameWindowOpen += Open;
        try
        {
            GameLogic.SetInGame(true);
            GameLogic.BattleData.SetMode(mode, BattleSource.eWorld);
            GameLogic.Release!.Game.SetGameState(GameManager.GameState.eGaming);
            Clock.Scale = timeScale;
            run.Leave();
            run.Return();
            Assert.Equal([true, false], heard); // the report at the start was none for the game
            Assert.Equal(asked ? [WindowID.WindowID_Pause] : [], opened);
        }
        finally
        {
            ApplicationEvent.OnAppPause -= Pause;
            WindowUI.OnInGameWindowOpen -= Open;
            GameLogic.SetInGame(false);
        }
    }

    [Fact]
    public void Seconds_of_play_are_counted_in_runs_only_and_kept()
    {
        var run = Start();
        int before = PlayerPrefsMgr.Instance.gametime.value;
        run.Play(3);
        Assert.Equal(before, PlayerPrefsMgr.Instance.gametime.value);
        WindowUI.CloseAllWindows(); // the intro would open the menu, which ends the run
        GameLogic.SetInGame(true);
        run.Play(5);
        Assert.InRange(PlayerPrefsMgr.Instance.gametime.value - before, 5, 6);
        run.Leave();
        Assert.Equal(PlayerPrefsMgr.Instance.gametime.value, PlayerPrefsEncrypt.GetInt("PlayerPrefsMgr_gametime"));
        GameLogic.SetInGame(false);
    }

    [
        Theory,
        InlineData("{\"sysTime2\":\"1970-01-02 00:00:10\"}", 86410L),
        InlineData("{\"sysTime2\":\"soon\"}", null),
        InlineData("{\"sysTime2\":5}", null),
        InlineData("[1]", null),
        InlineData("<html>", null),
        InlineData("", null)
    ]
    public void A_wrong_answer_of_the_time_server_is_none(string reply, long? second) =>
        Assert.Equal(second, GameStart.ReadTime(reply));
}
