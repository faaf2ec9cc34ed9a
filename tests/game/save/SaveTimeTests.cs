using Engine.Files;
using Engine.Steps;
using Kilnheart;
using TableTool;
using static Kilnheart.LocalSave.TimeBoxType;

namespace Tests;

/// <summary>What begins anew, and when. "from" is the moment of the last look, "to" that of the next start.</summary>
public sealed class SaveTimeTests : Player
{
    public static TheoryData<string, string, string, bool, bool> Days =>
        new()
        {
            // what happens in between                    midnight  05:00
            { "same day", "2030-05-04 10:00", "2030-05-04 23:59", false, false },
            { "past midnight", "2030-05-04 10:00", "2030-05-05 00:01", true, false },
            { "before five", "2030-05-04 10:00", "2030-05-05 04:59", true, false },
            { "past five", "2030-05-04 10:00", "2030-05-05 05:01", true, true },
            { "played at night", "2030-05-05 03:00", "2030-05-05 05:01", false, true },
            { "a month away", "2030-05-04 10:00", "2030-06-04 10:00", true, true },
            { "over new year", "2030-12-31 23:00", "2031-01-01 06:00", true, true },
            { "clock set back", "2030-05-04 10:00", "2030-04-01 10:00", false, false },
            { "yesterday again, in the west", "2030-05-05 05:30", "2030-05-04 21:30", false, false },
            { "flown east", "2030-05-04 20:00", "2030-05-05 07:00", true, true },
            { "summer time begins", "2030-03-30 10:00", "2030-03-31 05:01", true, true },
        };

    [Theory, MemberData(nameof(Days))]
    public void Counters_of_a_day_begin_anew_at_midnight_or_at_five(
        string _,
        string from,
        string to,
        bool midnight,
        bool five
    )
    {
        At(from);
        Start();
        Save.CheckTime();
        Save.GetAccTaskNum();
        Save.GetCampExchangeNumLst();
        var user = Save.GetUserInfo();
        Assert.Equal(2, user.CampGuardCount);
        user.showTime = 4;
        user.CampGuardCount = 0;
        user.videoCount[2] = 0;
        Save.diamondVideoCount = 1;
        Save.Modify_AccTaskNum(3);
        Save.SetCampExchangeNum(0, -1);
        var friend = Save.mCampRoleData.mList[0] = new() { Id = 5 };
        Assert.Equal(0, friend.TodayGet);
        friend.TodayGet = 7;
        friend.TodayGiftTime = 5;

        At(to);
        Start();
        user = Save.GetUserInfo();
        friend = Save.mCampRoleData.mList[0];
        Assert.Equal(midnight ? 0 : 5, friend.TodayGiftTime);
        Assert.Equal(five ? 0 : 7, friend.TodayGet);
        Assert.Equal(midnight ? (5, true) : (1, true), (Save.diamondVideoCount, user.isShowVideo));
        Assert.Equal(midnight ? 0 : 4, user.showTime);
        Assert.Equal(
            five ? (2, 1, 0, 3) : (0, 0, 3, 2),
            (user.CampGuardCount, user.videoCount[2], Save.GetAccTaskNum(), Save.GetCampExchangeNumLst()[0])
        );
    }

    [Fact]
    public void A_clock_that_was_ahead_for_a_while_stops_nothing()
    {
        Table("Config_config", "ID  Value\n1001  20\n1002  720\n1033  3600\n1036  3600");
        At("2050-01-01 10:00");
        Start();
        Save.UserInfo_SetKeyTime(Qel.Util.Utils.GetTimeStamp());
        Save.CheckTime();
        Save.GetAccTaskNum();
        Save.SetTimeBoxTime(BoxChoose_DiamondNormal, 0);
        Save.GetBuyVipTime = Save.GetSeverTime();
        _ = Save.mHarvest;

        At("2030-05-04 10:00");
        Start();
        long now = Qel.Util.Utils.GetTimeStamp();
        Assert.Equal(now, Save.GetKeyTime());
        Assert.Equal(now, Save.GetTimeBoxTime(BoxChoose_DiamondNormal));
        Assert.Equal(now, Save.mHarvest.startservertime);
        Save.Mail.CheckLocalMail();
        Assert.Equal(Save.GetSeverTime(), Save.GetBuyVipTime);
        Save.CheckTime();
        Save.GetAccTaskNum();
        Save.GetUserInfo().showTime = 4;
        Save.Modify_AccTaskNum(4);
        At("2030-05-05 10:00");
        Start().CheckTime();
        Assert.Equal(0, Save.GetUserInfo().showTime);
        Assert.Equal(0, Save.GetAccTaskNum());
    }

    [Fact]
    public void A_calendar_that_is_not_set_yet_takes_neither_the_month_card_nor_the_week_of_gifts()
    {
        Start();
        Save.GetBuyVipTime = Save.GetSeverTime();
        SignInWeek.Sign(0);
        At("1970-01-01 00:05");
        Assert.Equal(0, SignInWeek.Today);
        Start().Mail.CheckLocalMail();
        At("2030-05-05 10:00");
        Assert.Equal(1, SignInWeek.Today);
        Assert.True(Save.isVip);
    }

    [Fact]
    public void A_flight_over_midnight_and_back_resets_nothing_twice()
    {
        Start().CheckTime();
        foreach (string date in (string[])["2030-05-05 01:00", "2030-05-04 23:00", "2030-05-05 03:00"])
        {
            At(date);
            Save.CheckTime();
            Save.GetUserInfo().showTime++;
        }
        Assert.Equal(3, Save.GetUserInfo().showTime);
    }

    [Fact]
    public void Moments_of_an_older_game_are_those_that_its_wall_clock_showed()
    {
        Table("CampTask_camptask", "ID  Type  CampID  Aims\n7  1  1  2");
        At("2030-05-04 18:00", zone: 9);
        Start();
        long then = Qel.Util.Utils.GetTimeStamp();
        long shown = Qel.Util.Utils.GetLocalTime(true);
        Save.mSaveData.hasUtcTimes = false;
        Save.mHarvest.init_last_time(shown);
        Save.mSaveData.mTimeBoxData.list[BoxChoose_DiamondNormal].time = shown;
        Save.mSaveData.mCampRoleData.mList[0] = new() { _lastTalk = Clock.Now };
        Save.mCampData.Refresh();
        PlayerPrefsEncrypt.SetLong("Currency_Key_Time", shown);
        Preferences.Set("HangUpChapterTime", shown.ToString());
        UPlayerUtils.Save("BuyVipTime", "05/04/2030 18:00:00");

        for (int start = 0; start < 2; start++)
        {
            At("2030-05-04 20:00", zone: 9);
            Start();
            Assert.Equal(then, Save.mHarvest.startservertime);
            Assert.Equal(then, Save.GetTimeBoxTime(BoxChoose_DiamondNormal));
            Assert.Equal(new(2030, 5, 4, 9, 0, 0), Save.mCampRoleData.mList[0].lastTalkTime);
            Assert.Equal(then, Save.GetKeyTime());
            Assert.Equal(then, HangUpManager.Instance.GetHangUpChapterTime());
            Assert.Equal(new(2030, 5, 4, 9, 0, 0), Save.GetBuyVipTime);
        }
        var task = new LocalSave.CampTaskOne
        {
            ID = 7,
            isAccept = true,
            taskShedule = shown.ToString(),
        };
        Assert.True(task.isFinish);
    }

    [Fact]
    public void A_date_that_is_none_counts_as_no_date()
    {
        Start();
        Save.GetBuyVipTime = new(2030, 4, 5);
        Assert.Equal(new DateTime(2030, 4, 5), Save.GetBuyVipTime);
        Assert.True(Save.isVip);
        UPlayerUtils.Save("BuyVipTime", "gestern");
        Assert.Equal(default, Save.GetBuyVipTime);
        Assert.False(Save.isVip);
        Assert.True(Save.TimeComparison("05/04/2030 10:00:00", "05/05/2030 10:00:00"));
        Assert.False(Save.TimeComparison("05/04/2030 10:00:00", "05/05/2030 09:59:00"));
    }

    [Theory]
    [InlineData("2030-05-04 23:59", 2, 2)]
    [InlineData("2030-05-05 00:01", 5, 5)]
    [InlineData("2031-01-01 10:00", 5, 5)]
    [InlineData("2030-05-03 10:00", 2, 2)]
    public void Videos_for_keys_come_back_at_midnight_also_while_the_game_stays_open(string next, int keys, int battles)
    {
        Start();
        for (int i = 0; i < 3; i++)
        {
            Assert.True(Save.UserInfo_UseAdKeyCount());
            Save.BattleAd_Use();
        }
        At(next);
        for (int start = 0; start < 2; start++)
        {
            Assert.Equal(keys, Save.UserInfo_GetAdKeyCount());
            Assert.Equal(battles, Save.BattleAd_Get());
            Start();
        }
    }

    [Fact]
    public void A_day_that_was_set_counts_until_midnight()
    {
        Start();
        Save.lastTime = new(2030, 5, 4, 9, 0, 0);
        Save.SetFreeGoldOrDiamondTime(0);
        string taken = Save.GetFreeGoldOrDiamondTime(0);
        Assert.False(Save.NewDay("lastTime"));
        Assert.False(Save.NewDay("FreeByAD0"));
        At("2030-05-05 00:01");
        Assert.Equal(new DateTime(2030, 5, 4, 9, 0, 0), Save.lastTime);
        Assert.Equal(taken, Save.GetFreeGoldOrDiamondTime(0));
        Assert.True(Save.NewDay("lastTime"));
        Assert.True(Save.NewDay("FreeByAD0"));
    }

    [Fact]
    public void Keys_count_from_the_moment_in_which_the_full_stock_was_touched()
    {
        Table("Config_config", "ID  Value\n1001  20\n1002  720");
        Start();
        Save.UserInfo_SetKey(GameConfig.GetMaxKeyCount());
        int full = Save.GetKey();
        long first = Save.GetKeyTime();
        At("2030-05-04 11:00");
        Save.Modify_Key(-5, true);
        Assert.Equal(first + 3600, Save.GetKeyTime());
        At("2030-05-04 12:00");
        Save.Modify_Key(-5, true);
        Assert.Equal(first + 3600, Save.GetKeyTime());
        Assert.Equal(full - 10, Save.GetKey());
        Save.Modify_Key(100, false);
        Assert.Equal(full, Save.GetKey());
        Save.Modify_Key(8, true);
        Assert.Equal(full + 8, Save.GetKey());
        Assert.Equal(first + 3600, Start().GetKeyTime());
    }

    [Fact]
    public void A_free_chest_refills_from_its_opening_on_and_credits_belong_to_one_chest()
    {
        Start();
        Save.Modify_DiamondExtraCount(BoxChoose_DiamondNormal, 3);
        Save.Modify_DiamondExtraCount(BoxChoose_DiamondNormal, -1);
        At("2030-05-04 15:00");
        Save.Modify_TimeBoxCount(BoxChoose_DiamondNormal, -1, over: false);
        Start();
        Assert.Equal(Qel.Util.Utils.GetTimeStamp(), Save.GetTimeBoxTime(BoxChoose_DiamondNormal));
        Assert.Equal(0, Save.GetTimeBoxCount(BoxChoose_DiamondNormal));
        Assert.Equal(2, Save.GetDiamondExtraCount(BoxChoose_DiamondNormal));
        Assert.Equal(0, Save.GetDiamondExtraCount(BoxChoose_DiamondLarge));
    }

    [Fact]
    public void Many_refills_bank_one_free_chest()
    {
        Start();
        Save.Modify_TimeBoxCount(BoxChoose_DiamondNormal, -1, over: false);
        Save.Modify_TimeBoxCount(BoxChoose_DiamondNormal, 5, over: false);
        Assert.Equal(1, Save.GetTimeBoxCount(BoxChoose_DiamondNormal));
        Save.Modify_TimeBoxCount(BoxChoose_DiamondNormal, 5, over: true);
        Assert.Equal(6, Save.GetTimeBoxCount(BoxChoose_DiamondNormal));
    }

    [Fact]
    public void The_harvest_counts_whole_minutes_up_to_its_window_and_once_each()
    {
        Table("Config_config", "ID  Value\n140  2");
        Table("Drop_harvest", "ID  GoldDrop  EquipExp  EquipIdAndWeight\n1  10  10000  30101_1");
        Table("Equip_equip", "Id  Overlying  PropType\n30101  1  1");
        Start();
        var harvest = Save.mHarvest;
        At("2030-05-04 10:02:05");
        Assert.True(harvest.refresh_rewards());
        Assert.Equal(20, harvest.gold);
        Assert.Equal(2, harvest.mItems[30101].count);
        Assert.Equal(PropType.eEquip, harvest.mItems[30101].type);
        At("2030-05-04 10:02:59");
        Assert.False(harvest.refresh_rewards());
        At("2030-05-04 10:59:59");
        Assert.False(harvest.can_reward);
        At("2030-05-07 10:00");
        Assert.True(harvest.can_reward && harvest.refresh_rewards());
        Assert.Equal(2 * 24 * 60 * 10, harvest.gold);
        long before = Save.GetGold();
        harvest.Get_to_pack();
        Assert.Equal(before + 28800, Save.GetGold());
        Assert.Empty(harvest.GetList());
        Assert.False(harvest.refresh_rewards()); // nothing of the third day
        Save.GetMercenarySkillInfo().AddOne(14, 5);
        At("2030-05-07 10:07");
        harvest.refresh_rewards();
        Assert.Equal(84, harvest.gold); // 1.15 times 10 in each minute, rounded up as the window shows it
    }

    [Fact]
    public void A_task_of_hours_ends_when_they_have_passed()
    {
        Table("CampTask_camptask", "ID  Type  CampID  Aims\n7  1  1  2");
        Start();
        var task = new LocalSave.CampTaskOne
        {
            ID = 7,
            isAccept = true,
            taskShedule = Qel.Util.Utils.GetTimeStamp().ToString(),
        };
        At("2030-05-04 11:59:59");
        Assert.False(task.isFinish);
        At("2030-05-04 12:00");
        Assert.True(task.isFinish && task.isComplete);
    }

    [Fact]
    public void The_month_card_pays_missed_days_in_one_mail()
    {
        Start();
        Save.GetBuyVipTime = new(2030, 5, 1);
        Save.lastGetGiftTime = new(2030, 5, 2, 7, 0, 0);
        Save.Mail.CheckLocalMail();
        At("2030-05-04 11:00");
        Save.Mail.CheckLocalMail();
        Assert.Equal(240, Assert.Single(Save.Mail.list).m_nDiamond);

        // The day that had begun by then goes on.
        At("2030-05-05 07:30");
        Save.Mail.CheckLocalMail();
        Assert.Equal([120, 240], Save.Mail.list.Select(static mail => (int)mail.m_nDiamond).Order());
        At("2030-05-31 00:00");
        Assert.False(Save.isVip);
    }

    [Fact]
    public void A_month_card_without_any_gift_yet_pays_a_month_at_most()
    {
        Start();
        Save.GetBuyVipTime = new(2030, 5, 1);
        Save.Mail.CheckLocalMail();
        Assert.Equal(30 * 120, Assert.Single(Save.Mail.list).m_nDiamond);
    }
}
