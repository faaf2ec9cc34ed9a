using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Files;
using Engine.Input;
using Engine.Objects;
using Engine.Steps;
using Kilnheart;
using Qel.Util;
using TableTool;
using Workshop;

namespace Tests;

public class IdleTests : MenuPlayer
{
    const int Beer = 15;

    static ButtonCtrl IdleTab => TabOf(MainPage.Idle);
    static ButtonCtrl BattleTab => TabOf(MainPage.Battle);
    static HangUpManager Idle => HangUpManager.Instance;
    static IdleSettings Settings => IdleSettings.Instance;
    static int LastStep => Settings.Ladder.Length - 1;
    static int GemCount => Save.mGem.list.Count;
    static int BagSize => Save.GetHaveEquips(haveWear: true).Count;

    [Fact]
    public void The_settings_name_real_rewards_and_the_fast_pack_cannot_pay_for_itself()
    {
        StartNamed();
        Assert.Equal(24, Settings.Ladder.Length);
        Assert.Equal(Chapters.Count, Settings.Challenges.Length);
        Assert.All(Settings.Ladder, static step => Assert.NotNull(Rewards.Parse(step.RewardCode)));
        Assert.All(
            Settings.FastRewardCodes,
            static code =>
                Assert.True(Rewards.Parse(code) is { type: not PropType.eCurrency } or { id: (int)CurrencyType.Gold })
        );
    }

    [Fact]
    public void Each_reward_is_shown_alone_and_in_its_order()
    {
        const int Hat = 1030201;
        StartNamed();
        WindowUI.ShowRewardSimple([
            new(PropType.eCamp, Beer, 2),
            new(PropType.eEquip, Hat, 1),
            new(PropType.eCamp, Beer, 1),
            new(PropType.eEquip, Hat, 1),
        ]);
        game.Play(1);
        Assert.Equal([2, 1, 1, 1], Shown<RewardGrid>().Rewards.Select(static reward => reward.count));
    }

    [Theory]
    [InlineData(" gold=", " gols=")]
    [InlineData("income", "incom")]
    [InlineData("step minutes=4 reward", "step minute=4 reward")]
    [InlineData("\nstep", "\nsteps")]
    public void A_slip_in_the_settings_is_told_with_its_line(string right, string wrong)
    {
        string text = File.ReadAllText(Path.Combine(Content.Folder, "design", "idle.txt"));
        Assert.Throws<Flaw>(() => new IdleSettings(Entry.Parse(text.Replace(right, wrong))));
    }

    [Theory]
    [InlineData(9, 0, 0)]
    [InlineData(10, 10, 0)]
    [InlineData(119, 119, 1)]
    [InlineData(12 * 60, 720, 12)]
    [InlineData(30 * 24 * 60, 720, 12)]
    [InlineData(-600, 0, 0)]
    public void Time_away_pays_from_ten_minutes_to_twelve_hours_and_only_once(int away, int minutes, int hours)
    {
        GoHome();
        long gold = Save.GetGold();
        int bag = BagSize;
        PassTime(TimeSpan.FromMinutes(away));

        DoubleTap("Button_Reward");

        Assert.Equal(minutes > 0, IsOpen(WindowID.WindowID_RewardSimple));
        long earned = minutes * Settings.Income.Gold + GoldOfLevelsUpTo(Save.GetLevel());
        Assert.Equal(gold + earned, Save.GetGold());
        if (minutes > 0)
            Assert.Equal(earned, Shown<RewardGrid>().Rewards[0].count);
        Assert.Equal(bag + hours * Settings.Income.Equipment, BagSize);
        Assert.Equal(hours * Settings.Income.Beer, Save.GetTreasureCurrencyInfo().GetCurrencyNum(Beer));
        Assert.False(Save.GetCanLevelUp());
        Assert.Equal(hours > 0, Save.GetLevel() > 1);
    }

    [Fact]
    public void The_fight_at_home_goes_on_without_its_player_and_a_trial_does_not()
    {
        GoHome();
        Assert.True(GameLogic.InGame);
        Assert.False(ApplicationEvent.NeedsPlayer);
        IdleBattle.ChallengeStart(0);
        Assert.True(game.PlayUntil(static () => !IdleBattle.IsSettingUp));
        Assert.True(ApplicationEvent.NeedsPlayer);
    }

    [Fact]
    public void Heroes_at_home_turn_back_before_the_pages_buttons()
    {
        GoHome();
        var map = GameLogic.Map;
        int lastRow = map.height - 1;
        const int FramesAtTurns = 40;
        int framesInLastRow = 0;
        for (int walk = 0; walk < 50; walk++)
        {
            GameLogic.Self!.SetPosition(map.GetWorldPosition(5, lastRow - 4));
            game.Play(.1f);
            GameLogic.Self!.SetPosition(map.GetWorldPosition(5, lastRow - 1));
            game.PlayUntil(CountFrame, seconds: 1);
        }
        Assert.InRange(framesInLastRow, 0, FramesAtTurns);

        bool CountFrame()
        {
            if (map.GetRoomXY(GameLogic.Self!.position).y == lastRow)
                framesInLastRow++;
            return false;
        }
    }

    [Fact]
    public void The_fight_can_be_entered_and_left_a_hundred_times_and_leaves_nothing_behind()
    {
        GoHome();
        Idle.CreateAssitHero(Heroes.Warrior);
        Assert.True(game.PlayUntil(static () => GameLogic.BattleData.GetKillMonsters() > 3));
        long gold = Save.GetGold();
        Tap(BattleTab);
        int nodes = 0;

        for (int visit = 0; visit < 100; visit++)
        {
            TurnPage(visit % 3, toIdle: true);
            Assert.Equal(2, World.GetAll<EntityHero>().Count);
            if (visit % 10 == 2)
                Open(WindowID.WindowID_HangUpFast);
            TurnPage(visit % 10 == 2 ? 2 : visit % 3, toIdle: false);
            Assert.False(GameLogic.InGame);
            Assert.Empty(World.GetAll<EntityBase>());
            Assert.Equal(1, Clock.Scale);
            if (visit == 20)
                nodes = CountNodes();
        }

        Assert.InRange(CountNodes(), 0, nodes * 1.05);
        Assert.True(WindowUI.GetOnlyMain());
        Assert.Equal(gold, Save.GetGold());
        Assert.False(Save.BattleIn!.GetHaveBattle());
        Assert.True(GameLogic.Hold.Guide.GetNeedGuide()); // a newcomer's hints wait for the first run
        Tap("Button_Start");
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_Battle)));
        Assert.Equal(Heroes.Archer, Assert.Single(World.GetAll<EntityHero>()).ClassID);
        Assert.Empty(Save.BattleIn.learnskills);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fight_can_be_left_in_any_frame_of_its_set_up(bool isTrial)
    {
        StartNamed(static () => SamplePlayer.Named("rich").Become());
        Preferences.Set("AssistHeroRoleId", Heroes.Warrior);
        bool wasSettingUp = true;

        for (int frames = 0; wasSettingUp; frames++)
        {
            Facade.Instance.SendNotification(NotifyConst.MainUI.GotoHangUp);
            if (isTrial)
                IdleBattle.ChallengeStart(0);
            game.Step(frames);
            wasSettingUp = IdleBattle.IsSettingUp;
            if (isTrial)
            {
                Shown<HangUpBattleUICtrl>().Button_GiveUp.onClick!();
                Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_HangUp), seconds: 3));
            }
            Facade.Instance.SendNotification(NotifyConst.MainUI.GotoMainMap);
            game.Play(.5f);
            Assert.False(GameLogic.InGame);
            Assert.Empty(World.GetAll<EntityBase>());
            Assert.Equal(1, Clock.Scale);
            Assert.True(Shown<MainUICtrl>().Scenery.Node.Active);
        }

        TurnPage(0, toIdle: true);
        Assert.Equal(2, World.GetAll<EntityHero>().Count);
        Assert.True(game.PlayUntil(static () => GameLogic.BattleData.GetKillMonsters() > 3));
    }

    [Fact]
    public void An_assist_hero_is_never_the_players_own_and_stays_until_a_day_passes_without_a_visit()
    {
        StartNamed(static () => SamplePlayer.New.Become(hero: Heroes.Warrior));
        Tap(IdleTab);
        game.Play(2);
        Tap("Button_Sure");
        Assert.Equal(
            [Heroes.Archer, Heroes.Mage, Heroes.Thief],
            Shown<HangUpAssistUICtrl>().assistItems.Select(static one => one.mRoleId)
        );
        Tap("Hero1");
        DoubleTap("Button_Sure");
        Assert.Equal(
            [Heroes.Warrior, Heroes.Mage],
            World.GetAll<EntityHero>().Select(static hero => hero.ClassID).Order()
        );
        Assert.Equal(Heroes.Warrior, GameLogic.Self!.ClassID);

        PassTime(TimeSpan.FromHours(37)); // until eleven in the next evening
        Start();
        Assert.False(IsOpen(WindowID.WindowID_CheckBattleIn));
        Assert.False(Idle.GetResetAssistHero());
        PassTime(TimeSpan.FromHours(2));
        Tap(IdleTab);
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_FirstHangUp), seconds: 3));
        Assert.Single(World.GetAll<EntityHero>());

        // A player who leads the helper by now needs another one.
        Tap("Button_Sure");
        Tap("Button_Sure");
        Assert.Equal(
            [Heroes.Archer, Heroes.Warrior],
            World.GetAll<EntityHero>().Select(static hero => hero.ClassID).Order()
        );
        Tap(BattleTab);
        Save.CurRole = Heroes.Archer;
        Tap(IdleTab);
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_FirstHangUp), seconds: 3));
        Assert.Equal(Heroes.Archer, Assert.Single(World.GetAll<EntityHero>()).ClassID);
    }

    [Fact]
    public void Fast_idle_is_free_once_then_twice_for_a_video_and_comes_back_the_next_day()
    {
        GoHome();
        int gems = GemCount;
        Tap("Button_Fast");
        Assert.Null(Finger.Find("btn_Power")); // nothing has a price beside what is free
        TakePack("btn_Free");
        Assert.Null(Finger.Find("btn_Power"));
        PassTime(TimeSpan.FromHours(10));
        TakePack("btn_Ad");
        TakePack("btn_Ad");
        Tap("btn_Ad");
        Assert.Equal(gems + 6, GemCount);

        Save.Modify_Key(19 - Save.GetKey(), over: true);
        TakePack("btn_Power");
        Tap("btn_Power");
        Assert.Equal(9, Save.GetKey());
        Assert.Equal(gems + 8, GemCount);

        foreach (var (hours, isFree) in new[] { (3, false), (2, true) })
        {
            Tap("Button_Close");
            PassTime(TimeSpan.FromHours(hours));
            Tap("Button_Fast");
            Assert.Equal(isFree, Finger.Find("btn_Free") != null);
        }

        TakePack("btn_Free");
        TakePack("btn_Ad");
        PassTime(TimeSpan.FromHours(24)); // past midnight, with the window open
        Assert.NotNull(Finger.Find("btn_Free"));

        void TakePack(string button)
        {
            DoubleTap(button);
            game.Play(1);
            CloseRewards();
        }
    }

    [Fact]
    public void A_minute_that_has_begun_goes_on_when_its_income_is_collected()
    {
        StartNamed();
        int minutes = 0;
        for (int collection = 0; collection < 10; collection++)
        {
            IdleIncome.Collect();
            PassTime(TimeSpan.FromSeconds(90));
            minutes += IdleIncome.Minutes;
        }
        Assert.Equal(15, minutes);
    }

    [Fact]
    public void Experience_ends_with_the_last_level()
    {
        GoHome();
        Save.SetLevel(LocalModelManager.Instance.Character_Level.GetMaxLevel());
        IdleIncome.Grant(minutes: 600);
        Assert.Equal(0, Save.GetExp());
        game.Play(2);
        Assert.Equal(Wording.Say("EquipUI_MaxLevel"), Shown<HangUpUICtrl>().text_Exp.Text);
    }

    [Fact]
    public void The_last_step_of_the_ladder_pays_once()
    {
        GoHome();
        Tap("Button_First");
        PassTime(TimeSpan.FromDays(30));
        game.Play(1);
        World.GetAll<RewardItem>()[LastStep].btn_Get.onClick!();
        Assert.Equal(ClaimState.Claimed, Idle.GetHangUpRewardStateById(LastStep));
        WindowUI.CloseWindow(WindowID.WindowID_RewardSimple);
        PassTime(TimeSpan.FromSeconds(5));
        game.Play(5);
        Assert.Equal(ClaimState.Claimed, Idle.GetHangUpRewardStateById(LastStep));
    }

    [Fact]
    public void The_ladder_catches_up_pays_each_step_once_and_stops_at_its_last()
    {
        GoHome();
        Tap("Button_First");
        Assert.Null(Finger.Find("btn_Get"));
        long gold = Save.GetGold();
        PassTime(TimeSpan.FromMinutes(Settings.Ladder[0].Minutes));
        game.Play(1);
        DoubleTap("btn_Get");
        Assert.Equal(gold + Rewards.Parse(Settings.Ladder[0].RewardCode)!.count, Save.GetGold());
        CloseRewards();

        PassTime(TimeSpan.FromDays(30));
        game.Play(3);
        Assert.Equal(ClaimState.Claimed, Idle.GetHangUpRewardStateById(0));
        Assert.Equal(ClaimState.Claimable, Idle.GetHangUpRewardStateById(LastStep));
        Assert.False(Preferences.Has($"HangUpRewardState{LastStep + 1}"));
        Assert.Equal("00:00", Shown<FirstHangUpRewardUICtrl>().text_Time.Text);
    }

    [Fact]
    public void A_trial_is_won_by_fighting_leads_home_and_pays()
    {
        GoHome();
        Tap("Button_Challenge");
        Tap("Chapter1");
        Assert.Equal(1, Idle.hangUpChallengeChapter);
        DoubleTap("btn_Challenge");
        Assert.False(IsOpen(WindowID.WindowID_Main));

        ComeHome();
        Assert.Equal(ChallengeLevelState.Open, Idle.GetChallengeLevelState(1, 1));
        Tap("Button_Close");
        game.Play(1);
        Assert.True(Shown<HangUpUICtrl>().Button_Challenge.Node.Find("child")!.Active); // its reward would be forgotten
        long gold = Save.GetGold();
        Tap("Button_Challenge");
        DoubleTap("btn_Get");
        Assert.Equal(gold + 1000, Save.GetGold());
    }

    [Fact]
    public void A_trial_that_runs_out_of_time_or_is_given_up_stays_open()
    {
        GoHome();
        Tap("Button_Challenge");
        Tap("btn_Challenge");
        GameLogic.Self!.CloseAttack = true;
        GameLogic.Self!.m_AttackCtrl.DeInit();
        ComeHome();
        Tap("btn_Challenge");
        Tap("Button_GiveUp");
        ComeHome();
        Assert.Equal(ChallengeLevelState.Open, Idle.GetChallengeLevelState(1, 0));
        Assert.Equal(ChallengeLevelState.Locked, Idle.GetChallengeLevelState(1, 1));
    }

    [Fact]
    public void What_falls_after_a_trials_clock_shows_zero_no_longer_wins()
    {
        GoHome();
        Tap("Button_Challenge");
        Tap("btn_Challenge");
        GameLogic.Self!.CloseAttack = true;
        GameLogic.Self!.m_AttackCtrl.DeInit();
        var hud = Shown<HangUpBattleUICtrl>();
        Assert.True(game.PlayUntil(() => hud.text_Time.Text.EndsWith(" 0"), 90));
        for (int kill = 0; kill < Idle.challengeLevelInfo.Kills; kill++)
            GameLogic.BattleData.AddKillMonsters(3001);

        ComeHome();
        Assert.Equal(ChallengeLevelState.Open, Idle.GetChallengeLevelState(1, 0));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(7, 7)]
    public void A_completed_chapter_opens_the_next_tab_if_there_is_one_and_pays_once(int completed, int shown)
    {
        GoHome();
        Idle.SetChallengeLevelState(completed, 0, ChallengeLevelState.Rewarded);
        Idle.hangUpChallengeChapter = completed;
        Idle.hangUpChallengeChapterLevel = 9;
        Idle.WinChallengeLevel();
        Tap("Button_Challenge");
        Assert.Equal(shown, Idle.hangUpChallengeChapter);

        long diamonds = Save.GetDiamond();
        Tap($"Chapter{completed - 1}");
        DoubleTap("btn_chapterReward");
        Assert.Equal(diamonds + Settings.Challenges[completed - 1].Diamonds, Save.GetDiamond());
        Assert.Equal(ChallengeLevelState.Open, Idle.GetChallengeLevelState(completed + 1, 0));

        long gold = Save.GetGold();
        var last = World.GetAll<ChapterLevelItem>().Single(static row => row.State == ChallengeLevelState.Won);
        last.btn_Get.onClick!();
        Assert.Equal(gold + last.Gold.data.count, Save.GetGold());
    }

    [Fact]
    public void The_harvest_needs_no_network_as_no_server_is_asked()
    {
        using var offline = App.Headless(Game.MakeScene, new() { Online = false });
        offline.Step(2);
        bool canCollect = Save.CheckCanGetHavRestTime();
        WindowUI.DeInit();
        Assert.True(canCollect);
    }

    [Fact]
    public void The_harvest_ripens_in_an_hour_and_its_notes_reach_the_bag()
    {
        StartNamed(static () => Save.SetCard_GetHarvestLevel(5));
        long gold = Save.GetGold();
        PassTime(TimeSpan.FromMinutes(59));
        Tap("Button_Harvest");
        Tap("Button_Harvest");
        Assert.Equal(gold, Save.GetGold());

        PassTime(TimeSpan.FromMinutes(1));
        Save.mHarvest.AddItem(new(PropType.eEquip, 30101, 4));
        int notes = Save.mHarvest.mItems[30101].count;
        DoubleTap("Button_Harvest");
        Assert.False(IsOpen(WindowID.WindowID_AdHarvest));
        Assert.Equal(gold + 60 * Save.Card_GetHarvestGold(), Save.GetGold());
        Assert.Equal(
            notes,
            Save.mEquip.list.Values.Where(static one => one.EquipID == 30101).Sum(static one => one.Count)
        );
    }

    [Fact]
    public void The_harvest_pays_what_its_window_promises_with_the_corps_bonus()
    {
        const int MoreGold = 14;
        StartNamed(static () =>
        {
            Save.SetCard_GetHarvestLevel(5);
            Save.GetMercenarySkillInfo().AddOne(MoreGold, 5);
        });
        long before = Save.GetGold();
        PassTime(TimeSpan.FromHours(1));
        Tap("Button_Harvest");
        string promise = Shown<AdHarvestUICtrl>().Text_Gold.Text;
        Tap("Button_Harvest");
        long perMinute = (Save.GetGold() - before) / 60;
        Assert.True(perMinute > Save.Card_GetHarvestGold());
        Assert.StartsWith($"+{perMinute}/", promise);
    }

    [Fact]
    public void A_harvest_says_how_long_ago_the_last_one_was()
    {
        StartNamed(static () => Save.SetCard_GetHarvestLevel(5));
        int days = GameConfig.GetHarvestMaxDay() + 365; // it has long stopped growing
        PassTime(TimeSpan.FromDays(days));
        Tap("Button_Harvest");
        Assert.Contains($" {24 * days}:00:", Shown<AdHarvestUICtrl>().Text_Time.Text);
    }

    static int CountNodes() => World.RootNodes.Sum(Count);

    static int Count(Node node) => 1 + node.Children.Sum(Count);

    void GoHome()
    {
        StartNamed();
        Tap(IdleTab);
        DeclineAssist();
    }

    void DeclineAssist()
    {
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_FirstHangUp), seconds: 3));
        game.Play(.5f);
        Tap("Button_Refuse");
    }

    void ComeHome()
    {
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_HangUp), seconds: 70));
        Assert.False(Idle.isHangUpChallengeModel);
        game.Play(3);
        Assert.True(IsOpen(WindowID.WindowID_HangUpChallenge)); // for the prize, or another try
        Assert.False(IsOpen(WindowID.WindowID_FirstHangUp)); // the player has declined it today
    }

    /// <param name="way">0 by tab, 1 by swipe, 2 by notification.</param>
    void TurnPage(int way, bool toIdle)
    {
        var left = new Vector2(120, 420);
        var right = new Vector2(600, 420);
        if (way == 0)
            Finger.Tap(toIdle ? IdleTab : BattleTab);
        else if (way == 1)
            Controls.Drag(toIdle ? right : left, toIdle ? left : right, 8);
        else
            Facade.Instance.SendNotification(toIdle ? NotifyConst.MainUI.GotoHangUp : NotifyConst.MainUI.GotoMainMap);
        game.Play(.7f);
        Assert.Equal(toIdle, IsOpen(WindowID.WindowID_HangUp));
    }

    static int GoldOfLevelsUpTo(int level) =>
        Enumerable
            .Range(2, level - 1)
            .SelectMany(reached => LocalModelManager.Instance.Character_Level.GetBeanById(reached)!.Rewards)
            .Select(Drop_DropModel.GetDropOne)
            .Where(reward => reward.id == (int)CurrencyType.Gold)
            .Sum(reward => reward.count);
}
