using Kilnheart;
using TableTool;
using Workshop;

namespace Tests;

/// <summary>What time brings while the menu stays open: over a night asleep, a flight, a calendar that is set anew.</summary>
public sealed class ClockTests : MenuPlayer
{
    /// <summary>More than the seconds for which a test's game runs.</summary>
    static readonly TimeSpan Loading = TimeSpan.FromSeconds(20);

    const int SecondsPerKey = 1002;

    static TimeSpan PerKey => TimeSpan.FromSeconds(GameConfig.GetKeyRecoverTime());

    [Fact]
    public void A_refill_keeps_the_part_of_an_interval_that_has_passed()
    {
        StartNamed(SpendAllEnergy);
        for (int refills = 1; refills < 4; refills++)
        {
            PassTime(1.9 * PerKey);
            PassTime(.1 * PerKey);
            Assert.Equal(2 * refills, Save.GetKey());
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-1)] // the end of summer time
    [InlineData(-7)]
    [InlineData(9)]
    public void Hours_asleep_count_in_every_time_zone(int flight)
    {
        ChangeRows("Config_config", $"ID  Value\n{SecondsPerKey}  720"); // whole minutes, as they are counted
        StartNamed(static () => SamplePlayer.Mid.Become());
        IdleIncome.Collect();
        SpendAllEnergy();
        PassTime(3 * PerKey + Loading, flight);
        Assert.Equal(3, Save.GetKey());
        Assert.Equal(3 * PerKey.TotalMinutes, IdleIncome.Minutes);
        PassTime(3 * PerKey + Loading, -flight);
        Start();
        Assert.Equal(6, Save.GetKey());
        Assert.Equal(6 * PerKey.TotalMinutes, IdleIncome.Minutes);
    }

    /// <summary>The map hides the bar that counts energy, and a run starts from it too.</summary>
    [Fact]
    public void Energy_comes_back_on_the_map_of_chapters()
    {
        StartNamed(SpendAllEnergy);
        Open(WindowID.WindowID_SelectChapter);
        PassTime(2 * PerKey);
        Assert.Equal(2, Save.GetKey());
    }

    [Fact]
    public void A_calendar_that_is_set_back_stops_no_refill()
    {
        StartNamed(SpendAllEnergy);
        PassTime(TimeSpan.FromDays(-400));
        PassTime(PerKey);
        Assert.Equal(1, Save.GetKey());
    }

    /// <summary>
    /// Somebody looks into every window, sees that the date is wrong, and puts it right for the next start. Or everything
    /// began with a wrong date.
    /// </summary>
    [Theory]
    [InlineData(0, -20_000)]
    [InlineData(0, -400)]
    [InlineData(0, -30)]
    [InlineData(0, -2)]
    [InlineData(0, 2)]
    [InlineData(0, 30)]
    [InlineData(0, 400)]
    [InlineData(-20_000, 0)]
    [InlineData(30, 0)]
    [InlineData(400, 0)]
    public void One_start_with_a_wrong_date_takes_and_closes_nothing(int daysWrongAtFirst, int daysWrongLater)
    {
        Dictionary<string, long> usual = WhatWaitsTomorrow(0, 0);
        Dictionary<string, long> found = WhatWaitsTomorrow(daysWrongAtFirst, daysWrongLater);
        Assert.Empty(usual.Where(one => found[one.Key] < one.Value).Select(one => $"{one}, found {found[one.Key]}"));
    }

    Dictionary<string, long> WhatWaitsTomorrow(int daysWrongAtFirst, int daysWrongLater)
    {
        var rightDate = date;
        date = rightDate.AddDays(daysWrongAtFirst);
        Start(tamper: static folder =>
        {
            Directory.Delete(folder, recursive: true);
            Directory.CreateDirectory(folder);
        });
        Save.SetUserName("Clayton");
        SamplePlayer.Mid.Become();
        SignInWeek.Sign(0);
        Save.GetBuyVipTime = Save.GetSeverTime();
        Save.lastGetGiftTime = Save.GetSeverTime();
        IdleIncome.Collect();
        HangUpManager.Instance.SetHangUpRewardTime();
        Save.mHarvest.Clear();
        SpendAllEnergy();
        var friend = Save.mCampRoleData.mList[0];
        _ = friend.sendMailtime;

        date = rightDate.AddDays(daysWrongLater);
        Start();
        LookIntoAllWindows();
        date = rightDate.AddDays(1).AddHours(8);
        Start();
        LookIntoAllWindows();
        friend = Save.mCampRoleData.mList[0];
        Dictionary<string, long> waiting = new()
        {
            ["days of gifts"] = SignInWeek.LastDay - SignInWeek.Today,
            ["gifts not missed"] = SignInWeek.FirstMissed == -1 ? 1 : 0,
            ["month card"] = Save.isVip ? 1 : 0,
            ["letters"] = Save.Mail.list.Count,
            ["energy"] = Save.GetKey(),
            ["idle minutes"] = IdleIncome.Minutes,
            ["steps of the ladder"] = FirstHangUpRewardUICtrl.Unclaimed.Count(),
            ["harvest"] = Save.mHarvest.can_reward ? Save.mHarvest.gold : 0,
            ["small chests"] = Save.GetTimeBoxCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal),
            ["large chests"] = Save.GetTimeBoxCount(LocalSave.TimeBoxType.BoxChoose_DiamondLarge),
            ["free gold"] = DailyGift.Gold.Left,
            ["free diamonds"] = DailyGift.Diamonds.Left,
            ["diamonds for videos"] = Save.diamondVideoCount,
            ["energy for videos"] = Save.UserInfo_GetAdKeyCount(),
            ["spins for videos"] = Save.BattleAd_Get(),
            ["guard fights"] = Save.GetUserInfo().CampGuardCount,
            ["exchanges"] = Save.GetCampExchangeNumLst().Sum(),
            ["donations"] = Save.mCampData.mList[0].DonateNum.Sum(),
            ["talks"] = -friend.TodayTalkTime,
            ["a friend's letter"] = friend.isSendMail ? 1 : 0,
        };
        date = rightDate;
        return waiting;
    }

    void LookIntoAllWindows()
    {
        foreach (var window in WindowExample.OfMenu)
        {
            WindowExample.Open(window);
            game.Play(.2f);
            WindowUI.CloseWindow(window);
        }
    }

    [Theory]
    [InlineData(4, 1)]
    [InlineData(5, 0)]
    public void A_small_chest_opens_freely_five_times_a_day_at_most(int opened, int banked)
    {
        const int Hour = 60;
        using var rows = new ChangedRows();
        foreach (var row in LocalModelManager.Instance.Box_SilverNormalBox.GetAllBeans())
            row.Time = Hour;
        StartNamed();
        var chest = DiamondChest.Normal;
        Save.Modify_TimeBoxCount(chest.Type, -chest.BankedOpens, over: true);
        Save.SetWatchTime(opened);
        PassTime(TimeSpan.FromMinutes(1.5 * Hour));
        ChestTimer.Advance(chest);
        Assert.Equal(banked, chest.BankedOpens);
    }

    static void SpendAllEnergy() => Save.Modify_Key(-Save.GetKey(), over: true);
}
