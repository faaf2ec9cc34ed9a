using GameProtocol;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>The windows that hand something out: mail, sign-in, free rewards, achievements, talents.</summary>
public sealed class GiftTests : MenuPlayer
{
    [Fact]
    public void Codes_that_are_refused_change_nothing()
    {
        StartNamed();
        (long Gold, long Diamonds, int Keys, int Level, int Chapter) State() =>
            (Save.GetGold(), Save.GetDiamond(), Save.GetKey(), Save.GetLevel(), Save.mStage.CurrentStage);
        var before = State();
        string[] malformed = ["", "12", "1_1", "1_x_5", "1_1_2.5", "1_1_99999999999", "2_9999_2", "2_7_1"];
        string[] impossible = ["1_1_0", "1_2_-5", "1_77_5", "1_3_70000", "3_5_1", "3_30101_1000", "7_1_1", "8_1_1"];
        foreach (string code in malformed.Concat(impossible))
            Assert.Empty(RewardCode.Redeem(code, RewardCode.GiftChapterCap));
        Assert.Equal(before, State());

        Assert.Single(RewardCode.Redeem("1_2_100_9", RewardCode.GiftChapterCap));
        Assert.Equal(before.Diamonds + 100, Save.GetDiamond());
    }

    [Fact]
    public void A_chapter_code_never_takes_progress_away()
    {
        StartNamed(static () => SamplePlayer.OpenChapter(5));
        BattleModuleData.Level_CurrentStage = 1;
        RewardCode.Redeem("2_3_1", chapterCap: 7);
        Assert.Equal(5, Save.mStage.CurrentStage);
        RewardCode.Redeem("2_7_1", chapterCap: 7);
        Assert.Equal(7, Save.mStage.CurrentStage);
        Assert.Equal(7, BattleModuleData.Level_CurrentStage);
    }

    [Fact]
    public void The_tutorial_stands_in_its_own_rooms_also_before_a_later_chapter()
    {
        StartNamed();
        RewardCode.Redeem("2_3_1", chapterCap: 7);
        GameLogic.PlayBattle_Main();
        Assert.True(game.PlayUntil(static () => GameLogic.Self != null, 10));
        Assert.True(GameLogic.Map.HaveTmx("Level_M1_0_9901"));
    }

    [Fact]
    public void A_chapter_code_opens_nothing_in_hero_difficulty()
    {
        StartNamed();
        GameLauncher.Instance.curLevelModel = LevelModel.Hero;
        RewardCode.Redeem("2_5_1", chapterCap: 7);
        Assert.Equal(5, Save.mStage.CurrentStage);
        Assert.Equal(1, Save.mHardStage.CurrentStage);
    }

    [Fact]
    public void A_mail_pays_once_and_leaves_out_what_is_no_reward()
    {
        StartNamed();
        long diamonds = Save.GetDiamond();
        long gold = Save.GetGold();
        Save.Mail.NPCAndServerSendMail("7_Hello_Some {words}_2_1000_70_50_", "1_2_5,,1_2_-40,nonsense,7_7101_1");
        game.Step(2);
        game.ExpectError("1_2_-40");
        game.ExpectError("nonsense");
        Tap("Button_Mail");
        Tap("Button_Open");
        Assert.Equal(4, Shown<MailInfoUICtrl>().rewardchildparent.Shown.Count());
        DoubleTap("Button_Get");
        Assert.Equal(diamonds + 55, Save.GetDiamond());
        Assert.Equal(gold + 70, Save.GetGold());
        CloseRewards();
        Assert.True(Shown<MailUICtrl>().Empty.Active);
    }

    [Fact]
    public void A_letter_with_a_huge_count_takes_no_goods_away()
    {
        StartNamed(static () => Camps.Goods.AddNum(Camps.PrestigeId, 100));
        Rewards.Grant(Rewards.ReadList($"9_{Camps.PrestigeId}_{int.MaxValue}"));
        Assert.Equal(int.MaxValue, Camps.Prestige);
    }

    [Fact]
    public void Announcements_follow_one_another()
    {
        StartNamed();
        foreach (string id in (string[])["1", "2"])
            Save.Mail.AddMail(new CMailInfo { m_nMailID = id, m_nMailType = (int)CMailInfo.eMailType.eForcePopType });
        Save.Mail.CheckMainPop();
        game.Play(.6f);
        Tap("Button_Close");
        Assert.True(IsOpen(WindowID.WindowID_MailInfo));
        Tap("Button_Close");
        Assert.False(IsOpen(WindowID.WindowID_MailInfo));
        Assert.Equal(0, Save.Mail.GetRedCount());
    }

    [Fact]
    public void The_week_of_gifts_crosses_a_month_and_missed_days_cost_more_each_time()
    {
        StartNamed();
        long gold = Save.GetGold();
        Tap("Button_7Days");
        DoubleTap("button_SignIn");
        Assert.Equal(gold + 2000, Save.GetGold());
        CloseRewards();
        Tap("Button_Close");

        PassTime(TimeSpan.FromDays(2) + TimeSpan.FromHours(15)); // 2 February, one at night
        Save.UserInfo_SetDiamond(50 + 99);
        Tap("Button_7Days");
        Assert.Equal(3, SignInWeek.Today);
        DoubleTap("Repair");
        CloseRewards();
        Assert.Equal(99, Save.GetDiamond());
        Assert.Equal(2, SignInWeek.FirstMissed);

        Save.UserInfo_SetDiamond(100);
        Tap("Repair");
        CloseRewards();
        Assert.Equal(0, Save.GetDiamond());
        Assert.Null(Finger.Find("Repair"));

        PassTime(TimeSpan.FromDays(3));
        DoubleTap("button_SignIn");
        CloseRewards();
        Assert.True(SignInWeek.IsSigned(SignInWeek.LastDay));

        PassTime(TimeSpan.FromDays(1));
        Save.UserInfo_SetDiamond(0);
        Assert.False(SignInWeek.PayRepair());
        Start();
        Assert.Null(Finger.Find("Button_7Days"));
    }

    [Fact]
    public void The_last_day_of_gifts_can_still_be_had_when_the_week_is_over()
    {
        StartNamed();
        for (int day = 0; day < SignInWeek.LastDay; day++)
            SignInWeek.Sign(day);
        PassTime(TimeSpan.FromDays(SignInWeek.LastDay + 1));
        Assert.True(SignInWeek.IsOver);
        Assert.Equal(SignInWeek.LastDay, SignInWeek.FirstMissed);
    }

    [Fact]
    public void Free_rewards_come_in_their_order_and_anew_at_five()
    {
        StartNamed();
        long gold = Save.GetGold();
        Tap("Button_Ad");
        var missions = Shown<VideoMissionUICtrl>().Mission;
        foreach (var mission in missions)
        {
            Assert.Same(mission, Assert.Single(missions, static one => one.IsAvailable));
            DoubleTap("Button_Ad");
            CloseRewards();
        }
        Assert.Equal(gold + missions[0].Video.DropData.count, Save.GetGold());

        PassTime(TimeSpan.FromHours(18));
        Start();
        Tap("Button_Ad");
        Assert.Null(Finger.Find("Button_Ad"));
        PassTime(TimeSpan.FromHours(2));
        Start();
        Tap("Button_Ad");
        Assert.True(Shown<VideoMissionUICtrl>().Mission[0].IsAvailable);
    }

    [Fact]
    public void The_thief_joins_for_fifty_marbles_at_five_a_day()
    {
        StartNamed();
        Save.GetUserInfo().haveShowCount = 44;
        Open(WindowID.WindowID_VideoUnLock);
        for (int i = 0; i < 6; i++)
            Tap("Button_Video");
        Tap("Button_UnLock");
        Assert.DoesNotContain(Heroes.Thief, Save.GetHaveRole());

        PassTime(TimeSpan.FromDays(1));
        Tap("Button_Video");
        Tap("Button_UnLock");
        Assert.Contains(Heroes.Thief, Save.GetHaveRole());
    }

    [Fact]
    public void A_finished_achievement_comes_first_and_pays_once()
    {
        const int Id = 2014;
        StartNamed();
        long diamonds = Save.GetDiamond();
        Save.Achieve_AddProgress(Id, Save.Achieve_Get(Id).maxcount);
        Facade.Instance.SendNotification(NotifyConst.MainUI.UpdatePage);
        game.Step(2);
        Tap("Button_Achieve");
        var row = Finger.Find("Button_Get")!.Node.Parent!;
        Assert.Same(row.Parent!.Children[0], row);
        DoubleTap("Button_Get");
        Start();
        Assert.Equal(diamonds + Save.Achieve_Get(Id).mData!.GetRewards()[0].count, Save.GetDiamond());
        Assert.True(Save.Achieve_Isgot(Id));
        Assert.Equal(0, Save.Achieve_get_finish_notgot_count());
        Tap("Button_Achieve");
        Assert.Null(Finger.Find("Button_Get"));
    }

    [Fact]
    public void A_talent_is_bought_once_and_closing_the_page_ends_its_roll()
    {
        StartNamed();
        Save.UserInfo_SetGold(Save.Card_GetRandomGold());
        Open(WindowID.WindowID_Card);
        DoubleTap("Button_Upgrade");
        Assert.Equal(0, Save.GetGold());
        Assert.Single(Save.GetWearCards());
        Assert.True(game.PlayUntil(static () => IsOpen(WindowID.WindowID_CardLevelUp)));
        game.Play(2);
        Tap("Button_Close");

        Save.UserInfo_SetGold(Save.Card_GetRandomGold());
        Tap("Button_Upgrade");
        Assert.True(IsOpen(WindowID.WindowID_Mask));
        WindowUI.CloseWindow(WindowID.WindowID_Card);
        Assert.False(IsOpen(WindowID.WindowID_Mask));
        Assert.Equal(2, Save.Card_GetRandomCount());
    }

    [Fact]
    public void The_rank_list_shows_the_rows_it_is_given_and_no_others()
    {
        StartNamed(static () => SamplePlayer.OpenChapter(7));
        BattleModuleData.Level_CurrentStage = 7;
        Open(WindowID.WindowID_WorldRank);
        Assert.True(Shown<LeaderboardUICtrl>().Empty.Active);
        Assert.Equal("7-0", Shown<LeaderboardUICtrl>().selfInfo.Text_PassTime.Text);
        Tap("Button_Close");

        BattleModuleData.Level_CurrentStage = 1;
        Save.RankUserInfos[1]
            .Add(
                new InfoOfUser
                {
                    uid = "other",
                    rank = 2,
                    score = 125,
                }
            );
        Open(WindowID.WindowID_WorldRank);
        var row = Assert.Single(Shown<LeaderboardUICtrl>().Rows.GetAllBelow<WorldRankItem>());
        Assert.Equal("2 min 5 s", row.Text_PassTime.Text);
        Assert.True(row.Image_Rank.Node.Active);
    }
}
