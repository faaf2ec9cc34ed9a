using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Whether the menu shows how things stand: while time passes, and after purchases in other places.</summary>
public sealed class UpToDateTests : MenuPlayer
{
    static Node? Badge(MainPage page) =>
        Shown<MainDownCtrl>()[page].RedNode.Node.Find("child") is { Active: true } badge ? badge : null;

    static bool IsLit(string button) => Finger.Find(button)!.Node.Find("child")!.Active;

    [Theory]
    [InlineData(WindowID_7Days, "button_SignIn")]
    [InlineData(WindowID_VideoMission, "Button_Ad")]
    [InlineData(WindowID_CampDonate, "Button_Donate")]
    [InlineData(WindowID_CampExchange, "Button_Exchange")]
    [InlineData(WindowID_KeyBuy, "Button_Ad")]
    [InlineData(WindowID_DiamondLacked, "Button_Get")]
    public void A_window_that_is_open_when_a_day_begins_shows_what_the_day_brings(WindowID window, string button)
    {
        StartNamed(static () => SamplePlayer.Rich.Become());
        WindowExample.Open(window);
        game.Play(.6f);
        Tap(button);
        if (IsOpen(WindowID_RewardSimple))
            CloseRewards();
        if (!IsOpen(window))
            WindowExample.Open(window);
        var used = Texts();

        PassTime(TimeSpan.FromDays(1));
        game.Play(1);
        var renewed = Texts();
        Assert.NotEqual(used, renewed);
        WindowUI.CloseWindow(window);
        WindowExample.Open(window);
        game.Play(1);
        Assert.Equal(Texts(), renewed);

        List<string> Texts() =>
            [
                .. WindowUI
                    .PanelOf(window)!
                    .GetAllBelow<Label>()
                    .Where(static one => one.Running)
                    .Select(static one => one.Text),
            ];
    }

    [Fact]
    public void Free_chests_are_announced_to_who_has_not_looked_into_the_shop()
    {
        StartNamed(static () =>
        {
            SamplePlayer.Mid.Become();
            Save.CheckTime();
            foreach (var (type, chest) in Save.GetTimeBoxData()!.list)
            {
                Save.Modify_TimeBoxCount(type, -1, over: false);
                chest.extraAdCount = 0;
            }
        });
        Assert.Null(Badge(MainPage.Shop));
        PassTime(TimeSpan.FromDays(1));
        Assert.NotNull(Badge(MainPage.Shop));
        Start();
        Assert.NotNull(Badge(MainPage.Shop));
    }

    [Fact]
    public void A_find_that_lies_far_down_in_the_bag_is_announced_until_the_player_has_seen_it()
    {
        const int PlainHat = 1030201;
        StartNamed(static () =>
        {
            SamplePlayer.Old.Become();
            Save.UserInfo_SetGold(0); // or the badge would tell of levels that can be paid
            foreach (var piece in Save.mEquip.list.Values)
                piece.bNew = false;
        });
        Assert.Null(Badge(MainPage.Equip));
        Rewards.Grant([new(PropType.eEquip, PlainHat, 1)]);
        Assert.NotNull(Badge(MainPage.Equip));

        Tap(TabOf(MainPage.Equip));
        Tap("Tab_Equip");
        Assert.NotNull(Badge(MainPage.Equip));
        Shown<CharUICtrl>().BagInfinity.infinity.scrollRect!.Position = default; // the end of the list
        game.Play(.5f);
        Assert.Null(Badge(MainPage.Equip));
    }

    [Fact]
    public void The_corps_calls_only_while_a_skill_can_rise()
    {
        StartNamed(static () =>
        {
            SamplePlayer.Rich.Become();
            var skills = Save.GetMercenarySkillInfo();
            foreach (var skill in skills.GetAllUnlockSkill())
                skills.SetOne(skill.skillId, skill.MaxLevel);
            var latest = skills.GetAllUnlockSkill()[^1];
            skills.SetOne(latest.skillId, latest.MaxLevel - 1);
            Save.AddContribution(10_000);
        });
        Assert.NotNull(Badge(MainPage.Mercenary));

        Tap(TabOf(MainPage.Mercenary));
        Assert.True(IsLit("Tab_Skills"));
        Tap("Tab_Skills");
        Tap("Button_UpGrade");
        Assert.Null(Badge(MainPage.Mercenary));
        Assert.False(IsLit("Tab_Skills"));
    }

    [Fact]
    public void The_badge_of_the_camps_leads_to_the_lesson_and_goes_with_it()
    {
        const int NextRank = 2;
        StartNamed(static () =>
        {
            SamplePlayer.Mid.Become();
            Save.mCampData.mList[0].ChangeRolePosition(NextRank);
        });
        Assert.NotNull(Badge(MainPage.Camp));

        Tap(TabOf(MainPage.Camp));
        Tap("Camp1");
        Assert.False(IsLit("CampFunLearn"));
        Assert.True(IsLit("CampFunOut"));
        Tap("CampFunOut");
        Tap("Camp0");
        Assert.False(IsLit("CampFunOut"));
        Assert.True(IsLit("CampFunLearn"));

        Tap("CampFunLearn");
        Tap(Shown<CampSkillUICtrl>().Skill[NextRank].Button_Learn);
        Tap("Button_Close");
        Assert.False(IsLit("CampFunLearn"));
        Assert.Null(Badge(MainPage.Camp));
    }

    [Fact]
    public void Gold_that_is_on_sale_over_another_page_does_not_turn_that_page()
    {
        StartNamed(static () => SamplePlayer.Mid.Become());
        Tap(TabOf(MainPage.Equip));
        Save.UserInfo_SetDiamond(0);
        WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eGold);
        game.Play(.6f);
        Tap(Shown<ShopItemGold>().Button_Get);
        Tap("Button_Sure");
        Tap("Button_Close"); // the offer of free diamonds
        Assert.Equal(MainPage.Equip, Shown<MainUICtrl>().CurrentPage);
    }
}
