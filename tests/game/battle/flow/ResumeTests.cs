using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>A run that is taken up again is the same run: what happened in it, and what the player sees of that.</summary>
public sealed class ResumeTests : RunPlayer
{
    const int MoreHealth = 1000009;
    const int Boar = 3001;
    const int Boss = 5013;
    const int FlyingSword = 1000033;
    const int Knives = 1000032;
    const int Lamb = 1000091;
    const int RoomShield = 1500009;

    static EntityData Body => Hero.m_EntityData;

    static readonly Dictionary<string, (Action Happens, Func<object> See)> moments = new()
    {
        ["monsters beaten"] = (
            static () => Repeat(3, static () => Run.AddKillMonsters(Boar)),
            static () => (Run.GetKillMonsters(Boar), Run.GetKillMonsters())
        ),
        ["a boss beaten"] = (static () => Run.AddKillBoss(Boss), static () => Run.GetKillBoss(Boss)),
        ["energy gathered"] = (static () => Run.AddEnery(30), static () => Body.CurrentMp),
        ["shields gained"] = (
            static () =>
            {
                Body.AddShieldCount(2);
                Body.UpdateShieldValueChange(50);
            },
            static () => (Body.Shield_CurrentCount, Body.Shield_CurrentHitValue)
        ),
        ["a shield worn down"] = (
            static () =>
            {
                Hero.AddSkill(RoomShield);
                Body.GetShieldHitValue(50);
            },
            static () => Body.Shield_CurrentHitValue
        ),
        ["health from a skill"] = (
            static () =>
            {
                Hero.ChangeHPMust(null, -Body.MaxHP / 2);
                Hero.AddSkill(MoreHealth);
            },
            static () => (Body.CurrentHP, Body.MaxHP)
        ),
        ["a weapon skill traded"] = (
            static () =>
            {
                Hero.AddSkill(Knives);
                Hero.AddSkill(FlyingSword);
                Trade(FlyingSword);
            },
            static () => Hero.m_Weapon!.m_Data.WeaponID
        ),
        ["every skill learnt"] = (LearnEverything, WhatSkillsChange),
        ["every skill traded"] = (
            static () =>
            {
                LearnEverything();
                foreach (int skill in Hero.GetSkillList().ToList())
                    Trade(skill);
            },
            static () => WhatSkillsChange().Replace("special shots=True", "special shots=False") // what pets have learnt comes and goes
        ),
        ["wounds beside a lamb"] = (
            static () =>
            {
                Hero.AddSkill(Lamb);
                Hero.ChangeHPMust(null, -Body.MaxHP / 2);
            },
            static () => Body.CurrentHP
        ),
        ["the super skill used"] = (static () => Hero.OnDoubleClick(), static () => Hero.mSuperSkill!.CanUseSkill),
        ["saved from the first death"] = (static () => { }, static () => Body.UseDeadRecover()), // looking uses it up
        ["minutes in one room"] = (
            static () =>
            {
                GameLogic.Hold.startTime -= 10 * 60;
                Run.AddGold(1);
            },
            static () => RunClock.Seconds / (5 * 60)
        ),
        ["a layout drawn"] = (
            static () =>
            {
                while (GameLogic.Map.Layout == 0)
                    GoTo(7, "Level_B1_10");
                BeatMonsters();
            },
            static () => GameLogic.Map.Layout
        ),
        ["an event ahead"] = (static () => GoTo(5, "Level_E1_05"), Waiting),
        ["a boss's visitor ahead"] = (BeatBoss, static () => (Waiting(), Body.CurrentHP)),
        ["a treasure used"] = (
            static () =>
            {
                Run.AddEnery((int)Body.MaxMp);
                Finger.Tap(Finger.Find("Left"));
            },
            static () => World.GetAll<BattelSkillUIItem>()[0].obj_cdIng.Active
        ),
    };

    /// <summary>From visitors and at level-ups by turns.</summary>
    static void LearnEverything()
    {
        foreach (var (index, skill) in Workshop.Simulate.Duel.OfferedSkills.ToArray().Index())
            if (index % 2 == 0)
                Hero.AddSkill(skill);
            else
            {
                Hero.LearnSkill(skill);
                Save.BattleIn_UpdateLearnSkill(skill);
            }
    }

    static void Trade(int skill)
    {
        Hero.RemoveSkill(skill);
        Save.BattleIn_RemoveSkill(skill);
    }

    static string WhatSkillsChange() =>
        string.Join(
            '\n',
            ActorState
                .Of(Hero)
                .Where(line => !line.StartsWith("attached=")) // some glow for a moment only
                .Concat(ActorState.GrantedForGood(Hero))
        );

    public static TheoryData<string> Moments => [.. moments.Keys];

    [Theory]
    [MemberData(nameof(Moments))]
    public void A_restart_changes_nothing_after(string moment)
    {
        var (happens, see) = moments[moment];
        StartInRun(static () =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            SamplePlayer.WearTreasures();
        });
        GoTo(7, "emptyroom");
        game.Play(2);
        object untouched = see();
        happens();
        game.Play(4);
        object before = see();

        Resume();
        game.Play(.5f);
        Assert.Equal(before, see());
        Assert.NotEqual(untouched, before);
    }

    /// <summary>A backup has stepped in for one file, or a folder was synchronised in part.</summary>
    [Theory]
    [InlineData("preferences.txt", LevelModel.Normal)]
    [InlineData("preferences.txt", LevelModel.Hero)]
    [InlineData("Save/localsave.txt", LevelModel.Normal)]
    [InlineData("Save/localsave.txt", LevelModel.Hero)]
    public void A_run_stays_in_its_chapter_with_its_hero_beside_an_older(string file, LevelModel difficulty)
    {
        const int Chapter = 3;
        int passed = Chapters.Table.GetAllMaxLevel(Chapter - 1);
        int passedInNormal = difficulty == LevelModel.Hero ? Chapters.Table.GetAllMaxLevel(Chapter) : passed;
        byte[] older = [];
        StartNamed(static () => Save.SaveExtra.battleinmode = (int)GameMode.eChallengeHangUp);
        Save.SaveExtra.Refresh();
        Start(tamper: folder => older = File.ReadAllBytes(Path.Combine(folder, file)));
        StartInRun(() =>
        {
            SamplePlayer.Mid.Become(Heroes.Warrior);
            Save.mStage.InitMaxLevel(passedInNormal);
            Save.mHardStage.InitMaxLevel(passed);
            GameLauncher.Instance.curLevelModel = difficulty;
            Chapters.Chosen = Chapter;
        });
        GoTo(7, "emptyroom");
        GameLogic.Room!.EnterDoor();
        BeatMonsters();
        game.Play(2);
        var run = Identity();

        Start(tamper: folder => File.WriteAllBytes(Path.Combine(folder, file), older));
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(() => IsPlaying, 5));
        Assert.Equal((Chapter, Heroes.Warrior, GameMode.eLevel, difficulty, 8, typeof(RoomGenerateLevel)), run);
        Assert.Equal(run, Identity());
        Assert.Contains(Heroes.Warrior, Save.GetHaveRole());
        Assert.Equal(passed, Chapters.Progress.MaxLevel);
        Assert.Equal(passedInNormal, Save.mStage.MaxLevel);

        Run.SetLayer(Chapters.Table.GetCurrentMaxLevel(Chapter));
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal(Chapter + 1, Chapters.Progress.CurrentStage);
        Assert.True(Chapters.Progress.FirstIn);

        static (int, int, GameMode, LevelModel, int, Type) Identity() =>
            (
                BattleModuleData.Level_CurrentStage,
                Hero.m_Data.CharID,
                Run.GetMode(),
                GameLauncher.Instance.curLevelModel,
                GameLogic.Room!.GetCurrentRoomID(),
                GameLogic.Room!.GetType()
            );
    }

    [Fact]
    public void Who_names_himself_beside_a_closed_run_goes_on_in_it_and_pays_nothing()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 3));
        GoTo(7, "emptyroom");
        game.Play(2);
        Start(static () =>
        {
            Save.SetUserName("");
            Save.Modify_Key(GameConfig.GetModeLevelKey(), over: true);
            BattleModuleData.Level_CurrentStage = 1;
        });
        int energy = Save.GetKey();
        Shown<CreateNameCtrl>().input_string.Text = "Clayton";
        Shown<CreateNameCtrl>().btn_sure.onClick!();
        Assert.True(game.PlayUntil(static () => IsPlaying, 10));
        Assert.Equal((3, 7), (BattleModuleData.Level_CurrentStage, GameLogic.Room!.GetCurrentRoomID()));
        Assert.Equal(energy, Save.GetKey());
    }

    [Fact]
    public void An_offer_that_was_open_comes_back_unchanged_and_once_answered_no_more()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        Save.BattleAd_Set(0); // or the video's wheel would still wait there
        GoTo(5, "Level_E1_05");
        var prizes = OpenWheel();

        Resume();
        Assert.Equal(prizes, OpenWheel());
        Tap("Button_Start");
        game.Play(1); // it still turns
        Resume();
        Assert.Equal(prizes, OpenWheel());
        Tap("Button_Start");
        Assert.True(game.PlayUntil(static () => Shown<GameTurnTableCtrl>().Confetti.Active, 20));

        Resume();
        Assert.Equal("", Waiting());

        List<string> OpenWheel()
        {
            Hero.SetPosition(World.GetAll<EventWindowCtrl>().Single().Node.Position);
            WaitFor(WindowID_GameTurnTable);
            return [.. Shown<GameTurnTableCtrl>().mList.Select(static slot => $"{slot.mData.type} {slot.mData.value}")];
        }
    }

    [Fact]
    public void A_hero_who_comes_back_does_not_stand_in_the_merchant()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        GoTo(7, "Level_M1_3_07"); // in a long room he stands nearest to the door
        GameLogic.Map.ExpectEvent(GoodsId.MysticShop, x: 5, y: 1);
        BeatMonsters();
        game.Play(4);

        Resume();
        var merchant = World.GetAll<EventWindowCtrl>().Single(static one => one.windowID == WindowID_EventBlackShop);
        float touch = merchant.mSphere.Radius + Hero.GetBodyRadius();
        Assert.True(Ballistics.GroundDistance(merchant.Node.Position, Hero.position) > touch);
    }

    [Theory]
    [InlineData(9001, WindowID_EventAngel)]
    [InlineData(9004, WindowID_EventBlackShop)]
    [InlineData(9008, WindowID_EventDemon)]
    public void Closing_the_game_does_not_bring_a_better_offer(int visitor, WindowID window)
    {
        const int Column = 2; // apart from whom the boss brings
        const int Row = 3;
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        GoTo(10, "Level_B1_10");
        GameLogic.Map.ExpectEvent(visitor, Column, Row);
        BeatMonsters();
        game.Play(4);
        while (IsOpen(WindowID_ChooseSkill))
            ChooseSkill();
        string offer = ReadOffer();
        for (int restart = 0; restart < 3; restart++)
        {
            Resume();
            Assert.Equal(offer, ReadOffer());
        }

        string ReadOffer()
        {
            game.Play(2);
            var figure = World.GetAll<EventWindowCtrl>().First(one => one.windowID == window);
            Hero.SetPosition(figure.Node.Position);
            WaitFor(window);
            return string.Join(", ", WindowUI.PanelOf(window)!.GetAllBelow<Label>().Select(static label => label.Text));
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(70, 0)]
    [InlineData(0, 1)]
    public void Refusing_a_run_warns_of_a_loss_only_where_there_is_one(int gold, int rooms)
    {
        StartInRun();
        Run.AddGold(gold);
        Run.SetLayer(rooms);
        Start();
        WaitFor(WindowID_CheckBattleIn);
        Assert.Equal(gold + rooms > 0, Shown<CheckBattleInUICtrl>().Text_Loss.Active);
    }

    [Fact]
    public void A_wheel_stands_still_while_the_pause_lies_over_it()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        Open(WindowID_GameTurnTable);
        Tap("Button_Start");
        game.Leave();
        game.Return();
        game.Play(20);
        Assert.True(IsOpen(WindowID_Pause));
        Assert.False(HasPaid());

        Tap("Button_Continue");
        Assert.True(game.PlayUntil(HasPaid, 20));

        static bool HasPaid() => Shown<GameTurnTableCtrl>().mList.Any(static slot => slot.mData == TurnTableData.Won);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_tutorial_leads_to_the_first_room_also_after_a_restart(int room)
    {
        StartNamed();
        EnterRun();
        bool isRestartDue = true;
        while (GameLogic.Room is RoomGenerateLevelGuide tutorial)
        {
            if (isRestartDue && tutorial.currentRoomID == room)
            {
                isRestartDue = false;
                Resume();
            }
            Assert.NotNull(World.Get<GuideArrowCtrl>());
            Assert.False(game.PlayUntil(IsShotAt, 3)); // the flowers are harmless
            BeatMonsters();
            game.Play(2);
            while (IsOpen(WindowID_ChooseSkill))
                ChooseSkill();
            Hero.TriggerDoor();
            game.Play(3);
        }
        Assert.IsType<RoomGenerateLevel>(GameLogic.Room);
        Assert.Equal(1, GameLogic.Room!.GetCurrentRoomID());

        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal("0", Shown<GameOverLevelCtrl>().Text_Layer.Text);
        Assert.Equal(0, Save.mStage.MaxLevel);

        static bool IsShotAt() => GameLogic.Release.Bullet.InUse.Count > 0;
    }

    [Fact]
    public void Whoever_has_given_in_a_guarded_room_does_not_come_again_when_it_is_played_again()
    {
        StartTrial();
        GoTo(4, "emptyroom");
        game.Play(2);
        EnterGuardedRoom();
        Assert.NotEqual("", Waiting());
        Hero.SetPosition(World.GetAll<EventWindowCtrl>().Single().Node.Position);
        WaitFor(WindowID_GameTurnTable);
        WindowUI.CloseWindow(WindowID_GameTurnTable);
        game.Play(.2f);

        Resume();
        Assert.Equal(4, GameLogic.Room!.GetCurrentRoomID());
        EnterGuardedRoom();
        Assert.Equal("", Waiting());

        static void EnterGuardedRoom() => GoTo(5, "Level_E1_05");
    }

    [Fact]
    public void Wounds_from_before_a_restart_still_keep_the_demon_away()
    {
        StartInRun();
        GoTo(8, "emptyroom");
        game.Play(2);
        GameLogic.Room!.EnterDoor();
        Repeat(5, static () => GameLogic.Room!.PlayerHitted(-1));
        int? ratio = Save.BattleIn_GetDemonRatio(9);

        Resume();
        GameLogic.Room!.EnterDoor();
        GameLogic.Room!.PlayerHitted(-1);
        Assert.True(Save.BattleIn_GetDemonRatio(9) < ratio);
    }

    [Fact]
    public void The_visitor_after_a_boss_comes_also_when_the_game_was_closed_before_the_door_opened()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        Body.ExcuteAttributes("KillBossShield + 50");
        BeatBoss();
        game.Step();
        long shield = Body.Shield_CurrentHitValue;

        Resume();
        Assert.NotEqual("", Waiting());
        Assert.InRange(shield, 50, Body.Shield_CurrentHitValue);
    }

    [Fact]
    public void A_first_skill_is_offered_again_until_it_is_answered()
    {
        StartNamed(static () => GameLogic.Hold.Guide.Init());
        GameLogic.PlayBattle_Main();
        WaitForFirstOffer();

        Resume();
        WaitForFirstOffer();
        Tap("Button_Refuse");

        Resume();
        game.Play(1);
        Assert.False(IsOpen(WindowID_FirstAd));
    }

    [Theory]
    [InlineData(WindowID_FirstAd, "Button_Refuse")]
    [InlineData(WindowID_ChooseSkill, "btn_sure")]
    public void Who_closes_the_game_before_his_hero_has_landed_still_has_the_skill_to_begin_with(
        WindowID offer,
        string answer
    )
    {
        const int FirstBow = 1010101;
        Action prepare = static () => { };
        if (offer == WindowID_ChooseSkill)
        {
            prepare = OfferNoVideos;
            ChangeRows("Equip_equip", $"Id  attributes  attributesUp\n{FirstBow}  ExtraSkill + 1  0");
        }
        StartNamed(static () => SamplePlayer.SkipTutorial());
        GameLogic.PlayBattle_Main();
        Assert.True(game.PlayUntil(static () => Save.BattleIn!.bHaveBattle, 5));
        for (int restart = 0; restart < 2; restart++)
        {
            Resume(prepare);
            WaitFor(offer);
        }
        TapWhenThere(answer);

        Resume(prepare);
        game.Play(1);
        Assert.False(IsOpen(offer));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skill_choice_that_was_open_outside_of_a_chapter_run_comes_back(bool inGuardFight)
    {
        if (inGuardFight)
            StartGuardFight();
        else
            StartTrial();
        GainLevels(2);
        WaitFor(WindowID_ChooseSkill);
        int offered = Shown<ChooseSkillUICtrl>().columns[0].Offer;

        Resume();
        Assert.Equal(offered, ChooseSkill());
        ChooseSkill();
        Assert.Equal(2, Hero.GetSkillList().Count);
    }

    void StartGuardFight()
    {
        StartNamed(static () => SamplePlayer.Mid.Become(chapter: 1));
        GameLogic.PlayBattleChallenge();
        Assert.True(game.PlayUntil(static () => IsPlaying, 10));
        game.Play(1);
    }

    void StartTrial(LevelModel difficulty = LevelModel.Normal)
    {
        StartInRun(() =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            GameLauncher.Instance.curLevelModel = difficulty;
        });
        BeginTrial();
    }

    void BeginTrial(int row = 0)
    {
        Tap("Button_Pause");
        Tap("Button_Achieve");
        Tap(World.GetAll<BattleAchieveOneCtrl>().Where(static row => row.Running).ElementAt(row).mButton);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(() => IsPlaying && Run.Challenge_ismainchallenge, 10));
    }

    [Theory]
    [InlineData(LevelModel.Normal)]
    [InlineData(LevelModel.Hero)]
    public void The_result_of_a_trial_names_its_own_chapter(LevelModel difficulty)
    {
        StartTrial(difficulty);
        Save.mHardStage.InitMaxLevel(Chapters.Table.GetAllMaxLevel(2));
        Chapters.Chosen = 3;
        Resume();
        Hero.Reborn_DeadEnd();
        WaitFor(WindowID_GameOver);
        Assert.Equal(Wording.Say("ChapterIndex_x", 1), Shown<GameOverLevelCtrl>().Text_Stage.Text);
    }

    [Theory]
    [InlineData(LevelModel.Normal, 1, false)]
    [InlineData(LevelModel.Normal, 3, true)]
    [InlineData(LevelModel.Hero, 3, true)]
    public void A_trial_through_all_rooms_counts_like_a_run(LevelModel difficulty, int reached, bool isResumed)
    {
        const int PassChapter = 3;
        const int TrialOfTime = 1;
        const int Seconds = 10;
        ChangeRows("CampTask_camptask", "ID  Aims\n130  1");
        StartInRun(() =>
        {
            SamplePlayer.Mid.Become(chapter: 1);
            Save.mStage.InitMaxLevel(Chapters.Table.GetAllMaxLevel(reached - 1));
            GameLauncher.Instance.curLevelModel = difficulty;
        });
        game.Play(3 * Seconds); // in the run that the trial ends
        BeginTrial(TrialOfTime);
        game.Play(Seconds);
        GoTo(49, "emptyroom");
        game.Play(2);
        if (isResumed)
            Resume();

        var task = new LocalSave.CampTaskOne { ID = 130, isAccept = true };
        Save.mCampData.GetCampOne(1)!.campTaskOnes[PassChapter] = task;
        long experience = Save.GetExp();
        GoTo(50, "emptyroom");
        game.Play(2);
        GameLogic.Room!.IsBattleLoad();
        WaitFor(WindowID_GameOver);
        Assert.Equal(reached == 1, Shown<GameOverLevelCtrl>().Image_NewBest.Active);
        Assert.True(task.isFinish);
        Assert.Equal(Math.Max(2, reached), Save.mStage.CurrentStage);
        Assert.Equal(Chapters.Table.GetAllMaxLevel(Math.Max(1, reached - 1)), Save.mStage.MaxLevel);
        Assert.Equal((1, 0), (Save.mHardStage.CurrentStage, Save.mHardStage.MaxLevel));
        Assert.InRange(Save.GetUserInfo().passItem[1].nowTime, Seconds, 2 * Seconds);
        Assert.Equal(experience, Save.GetExp());

        TapWhenThere("Button_Close");
        WaitFor(reached == 1 ? WindowID_UnlockStage : WindowID_Main);
        Assert.Equal(reached == 1 ? 2 : 1, Chapters.Chosen);
    }

    [Fact]
    public void A_trial_begins_anew_also_for_who_has_not_landed_in_the_run_that_he_took_up()
    {
        StartInRun(static () => SamplePlayer.Mid.Become(chapter: 1));
        GoTo(7, "emptyroom");
        game.Play(2);
        Start();
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(static () => Finger.Find("Button_Pause") != null, 5));
        BeginTrial();
        Assert.Equal(0, GameLogic.Room!.GetCurrentRoomID());
    }

    [Theory]
    [InlineData(LevelModel.Normal)]
    [InlineData(LevelModel.Hero)]
    public void A_trial_gives_the_last_chapter_back_to_an_older_save(LevelModel difficulty)
    {
        const string SaveFile = "Save/localsave.txt";
        bool isHard = difficulty == LevelModel.Hero;
        byte[] older = [];
        StartNamed();
        Start(tamper: folder => older = File.ReadAllBytes(Path.Combine(folder, SaveFile)));
        StartInRun(() =>
        {
            SamplePlayer.Mid.Become();
            Save.mStage.InitMaxLevel(Chapters.Table.GetAllMaxLevel(isHard ? Chapters.Count : Chapters.Count - 1));
            Save.mHardStage.InitMaxLevel(isHard ? Chapters.Table.GetAllMaxLevel(Chapters.Count - 1) : 0);
            GameLauncher.Instance.curLevelModel = difficulty;
            Chapters.Chosen = Chapters.Count;
        });
        BeginTrial();
        var progress = Progress();

        Start(tamper: folder => File.WriteAllBytes(Path.Combine(folder, SaveFile), older));
        Assert.NotEqual(progress, Progress());
        WaitFor(WindowID_CheckBattleIn);
        Tap("Button_Sure");
        Assert.True(game.PlayUntil(static () => IsPlaying, 5));
        Assert.Equal(progress, Progress());

        static (int, int, int, int) Progress() =>
            (Save.mStage.CurrentStage, Save.mStage.MaxLevel, Save.mHardStage.CurrentStage, Save.mHardStage.MaxLevel);
    }

    [Fact]
    public void A_trial_is_still_the_same_trial()
    {
        StartTrial();
        int trial = Run.ActiveID;
        GoTo(4, "emptyroom");
        Run.AddHittedCount(4);
        game.Play(9);
        GoTo(5, "emptyroom");
        int seconds = Run.GetGameTime();

        Resume();
        Assert.Equal(trial, Run.ActiveID);
        Assert.True(Run.Challenge_ismainchallenge);
        Assert.Equal(5, GameLogic.Room!.GetCurrentRoomID());
        Assert.Equal(1, Run.GetHittedCount());
        Assert.InRange(Run.GetGameTime(), seconds, seconds + 4);
    }

    static void GoTo(int room, string map) => GameLogic.Room!.GoToSelectDoor(room, map);

    static void Repeat(int times, Action action)
    {
        for (int i = 0; i < times; i++)
            action();
    }

    /// <summary>Hurt before, so that the rest after a boss shows.</summary>
    static void BeatBoss()
    {
        GoTo(10, "Level_B1_10");
        Hero.ChangeHPMust(null, -Body.MaxHP / 2);
        BeatMonsters();
    }

    static void BeatMonsters()
    {
        while (GameLogic.Entities.GetActiveEntityCount() > 0)
            foreach (var monster in GameLogic.Entities.GetEntities().ToList())
                monster.ChangeHP(Hero, -monster.m_EntityData.CurrentHP);
    }

    /// <summary>Whose windows the figures in the room will open.</summary>
    static object Waiting() =>
        string.Join(
            ", ",
            World.GetAll<EventWindowCtrl>().Where(static one => one.IsWaiting).Select(one => one.windowID)
        );
}
