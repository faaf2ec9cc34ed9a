using Engine.Steps;
using Kilnheart;
using TableTool;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Players with habits of their own: whoever comes on a day gets all that the day has, and once.</summary>
public sealed class CalendarTests : MenuPlayer
{
    static LocalSave.CampRoleOne Friend => Save.mCampRoleData.mList[0];

    /// <summary>What is "left today", how much of it a day has, and how one of it is taken. True if there was one.</summary>
    static readonly (string Name, int ADay, Func<bool> Take)[] offers =
    [
        ("free gold", 5, static () => Click(Shown<FreeGoldCoin>().btn_Ads, static () => Save.GetGold())),
        ("free diamonds", 5, static () => Click(Shown<FreeDiamond>().btn_Ads, static () => Save.GetDiamond())),
        ("energy", 5, static () => Save.UserInfo_UseAdKeyCount()),
        ("spins", 5, static () => Use(Save.BattleAd_Get(), static () => Save.BattleAd_Use())),
        (
            "diamonds for who is short",
            5,
            static () => Use(Save.diamondVideoCount, static () => Save.diamondVideoCount--)
        ),
        (
            "gifts",
            5,
            static () => Use((int)Friend.GiftLimit - Friend.TodayGiftTime, static () => Friend.TodayGiftTime++)
        ),
        (
            "talks",
            3,
            static () => Use((int)Friend.TalkLimit - Friend.TodayTalkTime, static () => Friend.TodayTalkTime++)
        ),
    ];

    static bool Click(ButtonCtrl button, Func<long> amount)
    {
        long before = amount();
        button.onClick!();
        WindowUI.CloseWindow(WindowID_RewardSimple);
        return amount() > before;
    }

    static bool Use(int left, Action take)
    {
        if (left > 0)
            take();
        return left > 0;
    }

    public static TheoryData<string, int, string[]> Habits =>
        new()
        {
            {
                "every evening at eight",
                5,
                ["05-04 20:00 +0", "05-05 19:50 +0", "05-06 20:10 +0", "05-07 20:00 +0", "05-08 19:55 +0"]
            },
            { "ten short visits", 1, [.. Enumerable.Range(8, 10).Select(static hour => $"05-04 {hour:00}:30 +0")] },
            { "before and after midnight", 2, ["05-04 23:50 +0", "05-05 00:05 +0", "05-05 23:50 +0"] },
            { "a night flight east", 2, ["05-04 20:00 +0", "05-05 07:00 +9"] },
            {
                "a flight west, and its day again",
                2,
                ["05-05 10:00 +9", "05-04 21:00 -5", "05-05 10:00 -5", "05-06 10:00 -5"]
            },
            { "summer time begins", 2, ["03-30 23:30 +1", "03-31 03:10 +2"] },
            { "summer time ends", 2, ["10-26 23:30 +2", "10-27 00:10 +2", "10-27 02:10 +1", "10-27 23:30 +1"] },
            { "a clock that is set back", 3, ["05-04 20:00 +0", "05-05 20:00 +0", "02-01 10:00 +0", "02-02 10:00 +0"] },
        };

    [Theory, MemberData(nameof(Habits))]
    public void What_is_left_today_is_there_once_on_each_day(string _, int days, string[] visits)
    {
        StartNamed(static () => Save.mCampRoleData.mList[0] = new() { Id = 5 });
        var taken = offers.ToDictionary(static offer => offer.Name, static _ => 0);
        Tap("Button_Diamond");
        foreach (string visit in visits)
        {
            GoTo(DateTimeOffset.ParseExact($"2030-{visit}", "yyyy-MM-dd HH:mm z", null));
            foreach (var (name, aDay, take) in offers)
                for (int i = 0; i <= aDay; i++)
                    if (take())
                        taken[name]++;
        }
        Assert.Equal(offers.ToDictionary(static offer => offer.Name, offer => offer.ADay * days), taken);
    }

    void GoTo(DateTimeOffset date) =>
        PassTime(date - Clock.Calendar(), flightHours: (date.Offset - Clock.Calendar().Offset).Hours);

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(10)]
    [InlineData(27)]
    [InlineData(40)] // 13 minutes and a half each
    public void Nine_hours_at_home_bring_the_same_in_however_many_visits(int visits)
    {
        StartNamed(static () => Save.SetLevel(LocalModelManager.Instance.Character_Level.GetMaxLevel()));
        IdleIncome.Collect();
        long gold = Save.GetGold();
        int gems = Save.mGem.list.Count;
        int chests = Save.GetDiamondExtraCount(DiamondChest.Normal.Type);
        for (int visit = 0; visit < visits; visit++)
        {
            PassTime(TimeSpan.FromHours(9) / visits);
            IdleIncome.Collect();
        }
        Assert.Equal(gems + 9 * IdleSettings.Instance.Income.Gems, Save.mGem.list.Count);
        Assert.Equal(
            chests + 4 * IdleSettings.Instance.Income.Chests,
            Save.GetDiamondExtraCount(DiamondChest.Normal.Type)
        );
        Assert.Equal(gold + 9 * 60 * IdleIncome.GoldPerMinute, Save.GetGold());
    }
}
