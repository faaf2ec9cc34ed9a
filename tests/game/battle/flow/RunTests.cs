using System.Numerics;
using Engine.Audio;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

public class RunTests : RunPlayer
{
    const int Scroll = 30101;
    const int Flower = 13;

    [Fact]
    public void Whoever_comes_back_to_the_result_of_a_run_finds_no_pause_over_it()
    {
        StartInRun();
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        game.Leave();
        game.Return();

        Assert.False(IsOpen(WindowID_Pause)); // its trials would begin one more run for nothing
    }

    [Fact]
    public void A_run_waits_for_an_absent_player_only_where_he_would_lose_it()
    {
        Start();
        Assert.False(ApplicationEvent.NeedsPlayer);
        StartInRun();
        Assert.True(ApplicationEvent.NeedsPlayer);
        Hero.TriggerDoor();
        Assert.False(ApplicationEvent.NeedsPlayer); // or the curtain would stay closed
        WaitUntilClosed(WindowID_BattleLoad);
        Assert.True(ApplicationEvent.NeedsPlayer);
        Open(WindowID_Pause);
        Assert.False(ApplicationEvent.NeedsPlayer);
        WindowUI.CloseWindow(WindowID_Pause);

        Hero.FallAgain();
        WaitFor(WindowID_BattleReborn);
        Assert.True(ApplicationEvent.NeedsPlayer); // its offer runs out
        game.Leave();
        game.Return();
        Assert.False(IsOpen(WindowID_Pause));
        WaitFor(WindowID_GameOver);
        Assert.False(ApplicationEvent.NeedsPlayer);
    }

    [Fact]
    public void Keys_do_not_reach_the_hero_behind_the_offer_of_a_first_skill()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        GameLogic.PlayBattle_Main();
        WaitFor(WindowID_FirstAd);
        var landed = GameLogic.Self!.position;
        Controls.PressKey(Keys.W);
        Controls.PressKey(Keys.Space);
        game.Play(1);
        Assert.Equal(landed, GameLogic.Self!.position);
        Assert.True(GameLogic.Self!.mSuperSkill!.CanUseSkill);

        Tap("Button_Refuse");
        game.Play(.3f);
        Assert.True(GameLogic.Self!.position.Z > landed.Z);
        Controls.ReleaseKey(Keys.W);
        Controls.ReleaseKey(Keys.Space);
    }

    [Fact]
    public void The_sign_of_the_super_skill_lets_the_health_bar_beneath_it_be_read()
    {
        StartInRun();
        var sign = World.GetAll<BattleSuperSkillCtrl>().Single();
        game.Play(1);
        Assert.Equal(1, sign.Get<Group>()!.Opacity);
        sign.Node.MakeRect().Place += (Hero.m_HPSlider!.Node.Position - sign.Key.Position).AsVector2();
        game.Play(1);
        Assert.InRange(sign.Get<Group>()!.Opacity, 0, .4f);
    }

    [Fact]
    public void Level_ups_come_one_after_another_and_a_choice_between_them_takes_none_away()
    {
        StartInRun();
        GainLevels(3);
        ChooseSkill();
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eFirst);
        ChooseSkill();
        ChooseSkill();
        ChooseSkill();
        game.Play(3);

        Assert.False(IsOpen(WindowID_ChooseSkill));
        Assert.Equal(4, Hero.GetSkillList().Count);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void A_fallen_hero_chooses_after_the_revive()
    {
        StartInRun(static () => Save.Modify_RebornCount(1 - Save.GetRebornCount()));
        GainLevels(1);
        Fall();
        WaitFor(WindowID_BattleReborn);
        Assert.False(IsOpen(WindowID_ChooseSkill));
        Tap("Button_AdReborn");
        ChooseSkill();
        Assert.Single(Hero.GetSkillList());
    }

    [Fact]
    public void A_reel_offers_the_skill_that_it_names_and_a_run_has_three_redraws()
    {
        StartInRun();
        GainLevels(1);
        WaitFor(WindowID_ChooseSkill);
        for (int i = 0; i < 4; i++)
            TapWhenThere("btn_refresh");
        Assert.Equal(3, Save.GetSkillRefreshCount());
        Assert.Equal("0", Shown<ChooseSkillUICtrl>().Text_Redraws.Text);

        game.Play(2.5f);
        var reel = Shown<ChooseSkillUICtrl>().columns[2];
        Tap(reel.button);
        Tap("btn_sure");

        Assert.Equal(reel.Text_Name.Text, GameLogic.Hold.Language.GetSkillName(Hero.GetSkillList().Single()));
    }

    [Fact]
    public void A_run_goes_on_after_a_restart_with_its_finds_its_open_choice_and_those_behind_it()
    {
        StartInRun();
        Run.AddGold(77);
        Run.AddEquip(new() { EquipID = 1010201, Count = 1 });
        Run.SetRewardType(TurnTableType.Reward_Gold3);
        Run.AddKillMonsters(3001);
        Run.AddKillMonsters(3002);
        for (int i = 0; i < 2; i++)
        {
            Run.AddEquip(new() { EquipID = Scroll, Count = 3 });
            Run.AddTreasureOne(new() { Id = Flower, num = 2 });
        }
        GameLogic.Hold.startTime -= 500;
        GameLogic.Room!.GoToSelectDoor(23, "emptyroom");
        game.Play(2);
        GainLevels(3);
        int learned = ChooseSkill();
        WaitFor(WindowID_ChooseSkill);
        int offered = Shown<ChooseSkillUICtrl>().currentSkillId;
        Hero.ChangeHPMust(null, -100);
        long health = Hero.m_EntityData.CurrentHP;
        int level = Hero.m_EntityData.GetLevel();
        float gold = Run.GetGold(); // with what the experience has paid since the door

        Resume();

        Assert.Equal(23, GameLogic.Room!.GetCurrentRoomID());
        Assert.Equal(gold, Run.GetGold());
        Assert.Equal(TurnTableType.Reward_Gold3, Run.GetRewardType());
        Assert.Equal(2, Run.GetKillMonsters());
        Assert.InRange(RunClock.Seconds, 500, 560);
        Assert.Contains(Run.GetEquips(), piece => piece.EquipID == 1010201);
        Assert.Equal(6, Run.GetEquips().Single(piece => piece.EquipID == Scroll).Count);
        Assert.Equal(4, Run.GetTreasures().Single(good => good.Id == Flower).num);
        Assert.Equal([learned], Hero.GetSkillList());
        Assert.DoesNotContain(learned, Enumerable.Range(0, 40).SelectMany(static _ => Hero.GetSkill9()));
        Assert.Equal(health, Hero.m_EntityData.CurrentHP);
        Assert.Equal(level, Hero.m_EntityData.GetLevel());
        Assert.Equal(offered, ChooseSkill());
        ChooseSkill();
        game.Play(3);
        Assert.False(IsOpen(WindowID_ChooseSkill));
    }

    [Theory]
    [InlineData("{ no record")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":900000}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"equips":[null]}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"RoomID":-4}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"gold":-50}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"RoomID":9999}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"levelupskills":[1,2,3]}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"equips":[{"EquipID":5,"Count":1}]}""")]
    [InlineData("""{"bHaveBattle":true,"TmxID":"emptyroom","level":1,"treasures":[{"Id":13,"num":-300}]}""")]
    public void A_damaged_record_of_a_run_is_dropped_and_nothing_else(string record)
    {
        StartInRun();
        string owned = record.Replace("\"level\"", $"\"serveruserid\":{Save.GetServerUserID()},\"level\"");

        Start(tamper: folder =>
        {
            foreach (string file in Directory.GetFiles(folder, "*-battle.txt*", SearchOption.AllDirectories))
                File.WriteAllText(file, owned);
        });

        Assert.False(IsOpen(WindowID_CheckBattleIn));
        Assert.Equal(StartGold, Save.GetGold());
        WindowUI.CloseWindow(WindowID_PopWindowOne); // tells of a file that could not be read
        EnterRun();
        Assert.Equal(0, GameLogic.Room!.GetCurrentRoomID());
    }

    [Fact]
    public void A_skill_of_the_corps_raises_the_gold_that_comes_with_experience()
    {
        StartInRun();
        float usual = Run.GoldOfExp(1000);
        GameLogic.SelfAttribute.Excute("Global_InGameExp% + 50");
        Assert.Equal(1.5f * usual, Run.GoldOfExp(1000), tolerance: .1f);
    }

    [Fact]
    public void More_gold_at_the_end_is_what_the_result_then_shows()
    {
        StartInRun();
        Run.AddGold(70);
        Hero.Reborn_DeadEnd();
        TapWhenThere("Button_Ad");
        long shown = Shown<GameOverLevelCtrl>().Rewards.Shown.First().data.count;
        Assert.InRange(shown, 2 * 70, 4 * 70);
        Assert.Equal(StartGold + shown, Save.GetGold());
        game.Play(2);
        Assert.Empty(WindowFindings.Of(WindowUI.PanelOf(WindowID_GameOver)!)); // its other button has the middle now
    }

    [Fact]
    public void Who_is_offered_an_interrupted_run_hears_first_that_nothing_is_saved()
    {
        StartInRun();
        FileStream? otherProgram = null;
        Start(tamper: folder =>
            otherProgram = File.Open(
                Path.Combine(folder, "Save", FileUtils.File_Gem),
                FileMode.Open,
                FileAccess.Read,
                FileShare.None
            )
        );
        using (otherProgram)
        {
            Assert.Contains("PopWindowOne", Finger.Find("Button_Sure")!.Node.Path);
            Tap("Button_Sure");
            Assert.Contains("CheckBattleIn", Finger.Find("Button_Sure")!.Node.Path);
        }
    }

    [Fact]
    public void A_disk_that_fills_up_during_a_run_is_told_at_its_result()
    {
        StartInRun();
        Save.SaveNow(); // the next good write would end the trouble
        SaveTroubles.Add(SaveTrouble.NotWritten, FileUtils.GetPath());
        game.Step(2);
        Assert.False(IsOpen(WindowID_PopWindowOne)); // it would stop a fight
        WindowUI.ShowWindow(WindowID_GameOver);
        game.Step(2);
        Assert.StartsWith("Your progress can't be saved", Shown<PopWindowOneUICtrl>().Text_Content.Text);
    }

    [Fact]
    public void A_revive_costs_its_price_and_waiting_too_long_loses_the_run()
    {
        StartInRun();
        long diamonds = Save.GetDiamond();
        int revives = Run.GetRebornCount();
        Save.Modify_RebornCount(-Save.GetRebornCount());
        int price = GameConfig.GetRebornDiamond();

        OfferNoVideos();
        Fall();
        WaitFor(WindowID_BattleReborn);
        DoubleTap("Button_Buy");
        Assert.Equal(diamonds - price, Save.GetDiamond());
        Assert.Equal(revives - 1, Run.GetRebornCount());
        Assert.Equal(Hero.m_EntityData.MaxHP, Hero.m_EntityData.CurrentHP);

        game.Play(5);
        Fall();
        WaitFor(WindowID_GameOver);
        Assert.False(Run.Win);
        Assert.False(IsOpen(WindowID_Currency));
    }

    [Fact]
    public void A_free_revive_costs_no_diamonds_and_counts_after_a_restart_too()
    {
        StartInRun();
        long diamonds = Save.GetDiamond();
        int revives = Run.GetRebornCount();
        Save.Modify_RebornCount(1 - Save.GetRebornCount());

        OfferNoVideos();
        Fall();
        WaitFor(WindowID_BattleReborn);
        DoubleTap("Button_Buy");
        Resume();

        Assert.Equal(diamonds, Save.GetDiamond());
        Assert.Equal(0, Save.GetRebornCount());
        Assert.Equal(revives - 1, Run.GetRebornCount());
    }

    [Fact]
    public void A_revive_for_nothing_is_the_only_one_on_offer_and_leaves_the_free_ones()
    {
        StartInRun(static () => Save.Modify_RebornCount(1 - Save.GetRebornCount()));
        Fall();
        WaitFor(WindowID_BattleReborn);
        Assert.Null(Finger.Find("Button_Buy"));
        Tap("Button_AdReborn");
        Assert.Equal(Hero.m_EntityData.MaxHP, Hero.m_EntityData.CurrentHP);
        Assert.Equal(1, Save.GetRebornCount());
    }

    [Fact]
    public void A_run_is_taken_up_without_anything_of_the_run_before()
    {
        StartInRun();
        int revives = Run.GetRebornCount();
        Run.AddGold(77);
        Run.AddEquip(new() { EquipID = 1010201, Count = 1 });
        Run.AddTreasureOne(new() { Id = Flower, num = 2 });
        Save.BattleIn_AddRebornUI();
        GainLevels(2);
        ChooseSkill();
        WaitFor(WindowID_ChooseSkill);
        Hero.Reborn_DeadEnd();
        LeaveResult();
        WaitUntilClosed(WindowID_BattleLoad);
        EnterRun();

        Resume();

        Assert.Equal(0, Run.GetGold());
        Assert.Empty(Run.GetEquips());
        Assert.Empty(Run.GetTreasures());
        Assert.Equal(revives, Run.GetRebornCount());
        Assert.Empty(Hero.GetSkillList());
        Assert.Equal(1, Hero.m_EntityData.GetLevel());
        game.Play(3);
        Assert.False(IsOpen(WindowID_ChooseSkill));
    }

    [Fact]
    public void The_last_room_of_a_chapter_opens_the_next_one_which_is_announced_once()
    {
        StartInRun();
        Run.SetLayer(Chapters.Table.GetCurrentMaxLevel(1));
        Hero.Reborn_DeadEnd();
        LeaveResult();
        WaitFor(WindowID_UnlockStage);
        Assert.Equal(2, Save.mStage.CurrentStage);
        Assert.Equal(2, Chapters.Chosen);

        Start();
        game.Play(2);
        Assert.False(IsOpen(WindowID_UnlockStage));
        Assert.Equal(2, Chapters.Chosen);
    }

    /// <param name="closing">How far the player comes before the game is closed.</param>
    /// <param name="hours">Until the next start. A harvest that has grown ripe lies beneath the news.</param>
    [Theory]
    [InlineData(LevelModel.Normal, WindowID_GameOver, 0)]
    [InlineData(LevelModel.Normal, WindowID_UnlockStage, 0)]
    [InlineData(LevelModel.Normal, WindowID_GameOver, 9)]
    [InlineData(LevelModel.Hero, WindowID_GameOver, 0)]
    [InlineData(LevelModel.Hero, WindowID_UnlockStage, 0)]
    [InlineData(LevelModel.Hero, WindowID_GameOver, 9)]
    public void A_chapter_that_was_opened_before_the_game_was_closed_is_announced_once_at_the_next_start(
        LevelModel difficulty,
        WindowID closing,
        int hours
    )
    {
        StartInRun(() =>
        {
            GameLauncher.Instance.curLevelModel = difficulty;
            Save.SetCard_GetHarvestLevel(5);
        });
        Run.SetLayer(Chapters.Table.GetCurrentMaxLevel(1));
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        for (int i = 0; i < 1000 && !IsOpen(closing); i++)
        {
            Finger.Tap(Finger.Find("Button_Close"));
            game.Step(5); // so that the curtain still hides the menu
        }

        date += TimeSpan.FromHours(hours);
        Start();
        Assert.True(IsOpen(WindowID_UnlockStage));
        Assert.Equal(hours > 0, IsOpen(WindowID_AdHarvest));
        Assert.Equal((difficulty, 2), (GameLauncher.Instance.curLevelModel, Chapters.Chosen));
        Assert.Equal(difficulty == LevelModel.Hero, Shown<MainUIPageBattleCtrl>().txt_HeraModel.Node.Active);
        Start();
        Assert.False(IsOpen(WindowID_UnlockStage));
        Assert.Equal(LevelModel.Normal, GameLauncher.Instance.curLevelModel);
    }

    [Theory]
    [InlineData(LevelModel.Normal, LevelModel.Hero)]
    [InlineData(LevelModel.Hero, LevelModel.Normal)]
    public void News_of_one_difficulty_comes_once_after_a_run_of_the_other(LevelModel news, LevelModel played)
    {
        StartInRun(() =>
        {
            SamplePlayer.Mid.Become();
            GameLauncher.Instance.curLevelModel = played;
        });
        var opened = news == LevelModel.Hero ? Save.mHardStage : Save.mStage;
        opened.FirstIn = true;
        Hero.Reborn_DeadEnd();
        LeaveResult();
        WaitFor(WindowID_UnlockStage);
        Assert.Equal((news, opened.CurrentStage), (GameLauncher.Instance.curLevelModel, Chapters.Chosen));

        Start();
        Assert.False(IsOpen(WindowID_UnlockStage));
    }

    [Fact]
    public void The_best_room_counts_through_all_chapters()
    {
        int passed = 0;
        StartInRun(() =>
        {
            passed = Chapters.Table.GetAllMaxLevel(1);
            Save.mStage.InitMaxLevel(passed);
        });
        Assert.Equal(2, BattleModuleData.HardLevel_CurrentStage);
        Run.SetLayer(7);
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal(passed + 7, Save.mStage.MaxLevel);
    }

    [Fact]
    public void A_revive_waits_for_who_gets_its_diamonds_from_the_shop()
    {
        StartInRun(static () => Save.UserInfo_SetDiamond(0));
        Save.Modify_RebornCount(-Save.GetRebornCount());
        Fall();
        WaitFor(WindowID_BattleReborn);
        Tap("Button_Diamond");
        game.Play(10);
        Assert.True(IsOpen(WindowID_ShopSingle));
        Assert.True(IsOpen(WindowID_BattleReborn));

        WindowUI.CloseWindow(WindowID_ShopSingle);
        WaitFor(WindowID_GameOver);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_result_is_granted_once_whether_it_is_left_or_the_program_ends(bool leaves)
    {
        StartInRun();
        Run.AddGold(50.9f);
        Run.AddEquip(new() { EquipID = 1010201, Count = 1 });
        Run.AddEquip(new() { EquipID = Scroll, Count = 3 });
        Run.SetRewardType(TurnTableType.Reward_All2);
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal("Wheel of fortune: Gold and gear x2", Shown<GameOverLevelCtrl>().Text_Get.Text);
        TapWhenThere("Button_Ad");
        long gold = Save.GetGold();
        Assert.Contains(gold - StartGold, (long[])[200, 300, 400]);
        Assert.Equal(gold - StartGold, Save.GetScore());

        if (leaves)
        {
            TapWhenThere("Button_Close");
            WaitFor(WindowID_Main);
            game.Play(3);
        }
        else
            Start();

        Assert.False(IsOpen(WindowID_CheckBattleIn));
        Assert.Equal(gold, Save.GetGold());
        Assert.Equal(gold, Save.GetUserInfo().Show_Gold);
        Assert.Equal(2, Save.GetHaveEquips(haveWear: true).Count(piece => piece.EquipID == 1010201));
        Assert.Equal(6, Save.GetPropByID(Scroll)!.Count);
    }

    [Fact]
    public void A_camps_hunt_adds_up_the_kills_of_all_runs()
    {
        const int Hunt = 120;
        const int HuntInTheSecondChapter = 220;
        StartInRun(static () =>
        {
            Save.mCampData.GetCampOne(1)!.campTaskOnes[Hunt] = new() { ID = Hunt, isAccept = true };
            Save.mCampData.GetCampOne(2)!.campTaskOnes[Hunt] = new() { ID = HuntInTheSecondChapter, isAccept = true };
        });
        Run.AddKillMonsters(3001);
        Run.AddKillMonsters(3002);
        Hero.Reborn_DeadEnd();
        LeaveResult();
        WaitUntilClosed(WindowID_BattleLoad);
        EnterRun();
        Run.AddKillMonsters(3001);
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal([3, 0], Save.GetCampTasks().Select(static task => task.EnemyItem!.KillCount));
    }

    [Theory]
    [InlineData("FR", "Effets activés", "Effets désactivés")]
    [InlineData("ES_ES", "Efectos activados", "Efectos desactivados")]
    [InlineData("PT_BR", "Efeitos ligados", "Efeitos desligados")]
    [InlineData("AB", "المؤثرات مفعّلة", "المؤثرات متوقفة")]
    public void On_and_off_agree_with_what_is_switched_in_a_pause(string language, string on, string off)
    {
        StartInRun();
        GameLogic.Hold.Language.ChangeLanguage(language);
        Tap("Button_Pause");
        Assert.Equal(on, Shown<PauseUICtrl>().Txt_Music.Text);
        Tap("Button_Sound");
        Assert.Equal(off, Shown<PauseUICtrl>().Txt_Music.Text);
    }

    [Fact]
    public void Giving_up_grants_nothing_and_leaves_nothing_to_resume()
    {
        StartInRun();
        Run.AddGold(50);
        Tap("Button_Pause");
        Assert.Equal(0, Clock.Scale);
        Tap("Button_Home");
        Tap("Button_Sure");
        WaitFor(WindowID_Main);
        WaitUntilClosed(WindowID_BattleLoad);

        Assert.Equal(1, Clock.Scale);
        Assert.Equal(StartGold, Save.GetGold());
        Start();
        Assert.False(IsOpen(WindowID_CheckBattleIn));
    }

    [Fact]
    public void A_newcomer_plays_the_tutorial_rooms_once()
    {
        StartNamed();
        GameLogic.PlayBattle_Main();
        Assert.True(game.PlayUntil(static () => IsPlaying));
        game.Play(3);
        Assert.False(IsOpen(WindowID_FirstAd)); // or it would cover the hint how to walk
        Resume();
        game.Play(3);
        Controls.PressKey(Keys.W);
        WaitFor(WindowID_FirstAd);
        Assert.Equal(0, GameLogic.Room!.GetCurrentRoomID()); // there is no fight yet that would go on unsteered
        Controls.ReleaseKey(Keys.W);
        Tap("Button_Refuse");

        Assert.Null(Finger.Find("Button_Pause"));
        for (int room = 0; room < 3; room++)
        {
            Assert.IsType<RoomGenerateLevelGuide>(GameLogic.Room);
            Assert.NotNull(World.Get<GuideArrowCtrl>());
            Hero.TriggerDoor();
            game.Play(3);
        }

        Assert.IsType<RoomGenerateLevel>(GameLogic.Room);
        Assert.Equal(1, GameLogic.Room!.GetCurrentRoomID());
        Assert.True(IsPlaying);
        Start();
        Assert.False(GameLogic.Hold.Guide.GetNeedGuide());
    }

    [Fact]
    public void Gifts_are_no_experience_for_a_newcomer_who_has_left_in_the_first_room()
    {
        StartNamed();
        GameLogic.PlayBattle_Main();
        Assert.True(game.PlayUntil(static () => IsPlaying));
        Start();
        Open(WindowID_7Days);
        Tap("button_SignIn");
        CloseRewards();
        Assert.True(Save.GetGold() > 1000);
        Assert.Equal(0, IdleIncome.Minutes); // the first look begins it
        PassTime(TimeSpan.FromHours(12));
        IdleIncome.Collect();
        Assert.True(Save.GetHaveEquips(haveWear: true).Count > 1);

        Start();
        GameLogic.PlayBattle_Main();
        Assert.True(game.PlayUntil(static () => IsPlaying));
        Assert.IsType<RoomGenerateLevelGuide>(GameLogic.Room);
    }

    [Fact]
    public void What_was_learnt_in_a_room_is_not_told_in_the_next()
    {
        StartInRun();
        TipsManager.Instance.Show("a", "");
        TipsManager.Instance.Show("b", "");
        game.Play(.1f);
        Assert.NotNull(World.Get<TipsCtrl>());
        Hero.TriggerDoor();
        Assert.True(game.PlayUntil(static () => GameLogic.Room!.GetCurrentRoomID() == 1));
        Assert.Null(GameNode.m_Tips.GetBelow<TipsCtrl>());
    }

    [Fact]
    public void The_tutorial_waits_for_the_first_chapter_run()
    {
        StartNamed();
        GameLogic.PlayBattle_Activity(ScriptedRun.ActivityOf(nameof(GameMode.eBombDodge)));
        Assert.True(game.PlayUntil(() => IsPlaying));
        Assert.IsType<RoomGenerateBombDodge>(GameLogic.Room);
        Assert.True(GameLogic.Hold.Guide.GetNeedGuide());
    }

    [Fact]
    public void Menu_rooms_and_bosses_have_their_own_music_and_none_is_heard_while_it_is_off()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        Assert.Equal(["uibg", "snowbg", "bossbg", "snowbg", "uibg"], HearRun());
        SwitchMusic();
        Assert.Equal(["", "", "", "", ""], HearRun());
        SwitchMusic();
        Assert.Equal("uibg", HeardMusic());

        void SwitchMusic()
        {
            Tap("Button_Setting");
            Tap("Button_Music");
            Tap("Button_Close");
        }

        string[] HearRun()
        {
            string menu = HeardMusic();
            EnterRun();
            Hero.TriggerDoor();
            game.Play(3);
            string room = HeardMusic();
            GameLogic.Room!.GoToSelectDoor(10, "Level_B4_10");
            game.Play(1);
            string boss = HeardMusic();
            foreach (var monster in GameLogic.Entities.GetEntities().ToList())
                monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
            game.Play(1);
            string bossBeaten = HeardMusic();
            Hero.Reborn_DeadEnd();
            LeaveResult();
            WaitUntilClosed(WindowID_BattleLoad);
            return [menu, room, boss, bossBeaten, HeardMusic()];
        }

        static string HeardMusic() =>
            string.Join(
                ", ",
                World
                    .GetAll<Speaker>()
                    .Where(static one => one is { Music: true, Playing: true, Volume: > 0 })
                    .Select(static one => one.Current!.Name)
            );
    }

    [Fact]
    public void Thirty_runs_leave_nothing_behind()
    {
        StartInRun();
        List<Leftovers> after = [];
        for (int run = 0; run < 30; run++)
        {
            Hero.m_EntityData.Modify_Invincible(true);
            Hero.TriggerDoor();
            game.Play(3);
            Tap("Button_Pause");
            Tap("Button_Home");
            Tap("Button_Sure");
            game.Play(3);
            after.Add(Leftovers.Count());
            EnterRun();
        }

        Assert.InRange(after[^1].Nodes, 0, after[2].Nodes); // idle panels are let go meanwhile
        Assert.Equal(after[2] with { Nodes = 0 }, after[^1] with { Nodes = 0 });
    }

    /// <summary>Closes the level-ups that the result brings, and then the result.</summary>
    void LeaveResult()
    {
        for (int i = 0; i < 60 && !IsOpen(WindowID_Main); i++)
        {
            Finger.Tap(Finger.Find("Button_Close"));
            game.Play(1);
        }
        Assert.True(IsOpen(WindowID_Main));
    }
}
