using System.Numerics;
using Engine.Input;
using Engine.Steps;
using Kilnheart;
using Workshop;
using Workshop.Soaking;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>A short soak, and faults that long ones have found. The long one is "./kiln soak".</summary>
public sealed class SoakTests : RunPlayer
{
    [Fact]
    public void Minutes_of_random_taps_kills_and_restarts_bring_nothing_down()
    {
        using var soak = new Soak(seed: 1) { SittingMinutes = 1 };
        soak.Play(hours: .06);
        Assert.True(soak.Faults.Count == 0, string.Join('\n', soak.Faults));
        Assert.True(soak.Taps > 50);
    }

    /// <param name="planted">Changes the record of a run that waits to be taken up.</param>
    /// <param name="found">What the soak's books say about it; null for nothing.</param>
    [Theory]
    [MemberData(nameof(Records))]
    public void The_soak_sees_that_a_run_goes_on_as_another(Action<LocalSave.BattleInBase> planted, string? found)
    {
        var books = new RunBooks();
        StartInRun(() => SamplePlayer.Mid.Become(chapter: 3));
        game.Play(1);
        Assert.Null(books.Look());
        LocalSave.Instance.SaveNow();
        books.Restart(isKilled: false);
        Start();
        WaitFor(WindowID_CheckBattleIn);
        planted(Save.BattleIn!);
        game.ExpectError("Level_M3_"); // another chapter lacks the room's map
        Tap("Button_Sure");

        string? trouble = null;
        game.PlayUntil(() => (trouble ??= books.Look()) != null, seconds: 2);
        Assert.Equal(found, trouble?.Split(" (")[0]);
    }

    public static TheoryData<Action<LocalSave.BattleInBase>, string?> Records =>
        new()
        {
            { static _ => { }, null },
            { static run => run.stage = 2, "A restart changes the chapter of a run from 3 to 2" },
            { static run => run.hero = Heroes.Mage, "A restart changes the hero of a run from 1001 to 1003" },
            {
                static run => run.levelmodel = (int)LevelModel.Hero,
                "A restart changes the difficulty of a run from Normal to Hero"
            },
        };

    [Fact]
    public void The_soak_notes_a_skill_that_comes_while_the_hero_passes_a_door()
    {
        var books = new RunBooks();
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        Assert.Null(books.Look());
        Hero.TriggerDoor();
        Hero.AddSkill(Hero.GetSkill9()[0]);
        Assert.Null(books.Look());
        Save.SaveNow();
        books.Restart(isKilled: false);

        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        string? trouble = null;
        game.PlayUntil(() => (trouble ??= books.Look()) != null, seconds: 2);
        Assert.Null(trouble);
    }

    [Fact]
    public void Two_fingers_that_lift_together_open_one_window()
    {
        StartNamed();
        Controls.Press(SpotOf("Button_Key"), id: 1);
        Controls.Press(SpotOf("Button_7Days"), id: 2);
        Controls.Wait();
        Controls.Release(id: 1);
        Controls.Release(id: 2);
        game.Play(1);

        Assert.Single(WindowUI.OtherOpenPanels());
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.5f)]
    [InlineData(.42f)]
    [InlineData(1.5f)]
    public void A_swipe_that_ends_while_a_run_starts_does_not_turn_to_the_idle_page(float secondsLater)
    {
        StartNamed(() => SamplePlayer.Mid.Become());
        HoldSwipeToIdlePage();
        Chapters.OnClickPlay();
        game.Play(secondsLater);
        Controls.Release();
        game.Play(3);

        Assert.True(IsOpen(WindowID_Battle));
        Assert.Equal(GameMode.eLevel, Run.GetMode());
    }

    [Fact]
    public void A_swipe_that_ends_under_a_window_turns_no_page()
    {
        StartNamed(() => SamplePlayer.Mid.Become());
        HoldSwipeToIdlePage();
        Open(WindowID_SelectChapter);
        Controls.Release();
        game.Play(1);

        Assert.Equal(MainPage.Battle, Shown<MainUICtrl>().CurrentPage);
    }

    [Fact]
    public void A_page_that_is_turned_during_a_swipe_over_its_list_comes_to_rest()
    {
        StartNamed();
        var menu = Shown<MainUICtrl>();
        menu.TouchPage(MainPage.Shop);
        game.Play(2);
        Controls.Press(new(650, 600));
        Controls.Wait();
        Controls.Move(new(550, 600));
        game.Play(.2f);
        menu.TouchPage(MainPage.Battle);
        Controls.Release();
        game.Play(2);

        Assert.NotNull(Finger.Find("Button_Start"));
    }

    [Fact]
    public void A_press_from_before_a_level_up_does_not_pause_over_its_choice()
    {
        StartInRun();
        game.Play(2);
        Controls.Press(SpotOf("Button_Pause"));
        GainLevels(1);
        WaitFor(WindowID_ChooseSkill);
        Controls.Release();
        game.Play(1);

        Assert.False(IsOpen(WindowID_Pause));
    }

    [Fact]
    public void A_double_click_on_pause_pauses_once()
    {
        StartInRun();
        game.Play(2);
        var pause = SpotOf("Button_Pause");
        Controls.Tap(pause);
        Controls.Wait(3);
        Controls.Tap(pause);
        game.Play(1);
        Assert.True(IsOpen(WindowID_Pause));

        Tap("Button_Continue");
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void An_activity_that_was_interrupted_is_not_offered_as_a_chapter_run()
    {
        StartNamed(() => SamplePlayer.Mid.Become());
        GameLogic.PlayBattle_Activity(ScriptedRun.ActivityOf(nameof(GameMode.eBombDodge)));
        game.Play(5);
        Start();

        Assert.False(IsOpen(WindowID_CheckBattleIn));
    }

    [Fact]
    public void An_achievement_is_played_in_its_own_chapter_though_the_menu_announces_a_new_one()
    {
        StartInRun();
        SamplePlayer.OpenChapter(3);
        Chapters.Chosen = 1;
        Save.mStage.FirstIn = true;
        Open(WindowID_BattleAchieve);
        Tap(Finger.Reachable().Find(button => button.Node.GetAbove<BattleAchieveOneCtrl>() != null), "AchieveRow");
        Tap("Button_Sure");
        game.Play(3);

        Assert.True(Run.Challenge_ismainchallenge);
        Assert.Equal(1, BattleModuleData.Level_CurrentStage);
    }

    [Fact]
    public void The_warrior_has_his_weapon_in_Arabic_too()
    {
        StartInRun(() =>
        {
            SamplePlayer.New.Become(hero: Heroes.Warrior);
            GameLogic.Hold.Language.ChangeLanguage("AB");
        });

        Assert.NotNull(Hero.m_Weapon?.m_Data);
    }

    [Fact]
    public void In_Arabic_the_warriors_twin_bears_his_own_weapon_in_every_window()
    {
        StartNamed(() =>
        {
            SamplePlayer.New.Become(hero: Heroes.Warrior);
            GameLogic.Hold.Language.ChangeLanguage("AB");
        });
        var hero = Shown<HeroFigure>();
        hero.Refresh();
        Assert.Equal(
            $"heroes/{ArabicTwins.BodyOf(Heroes.Warrior)}",
            hero.Node.GetAllBelow<Engine.Drawing.Body>()[^2].Model
        );
    }

    [Fact]
    public void A_reward_that_arrives_while_another_is_on_show_joins_it()
    {
        StartNamed();
        CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, 5);
        CurrencyFlyCtrl.PlayGet(CurrencyType.Diamond, 7);
        game.Play(2);
        Assert.Equal(2, Shown<RewardGrid>().Node.Children.Count(cell => cell.Active));

        CloseRewards();
        Assert.True(WindowUI.GetOnlyMain());
    }

    void HoldSwipeToIdlePage()
    {
        Controls.Press(new(650, 420));
        for (int x = 600; x > 0; x -= 50)
        {
            Controls.Wait();
            Controls.Move(new(x, 420));
        }
        game.Play(1);
    }

    static Vector2 SpotOf(string button) => Finger.SpotOf(Finger.Find(button)!)!.Value;
}
