using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Tutorials of the menu in the hands of players who do something else first.</summary>
public sealed class TutorialTests : MenuPlayer
{
    const int Hat = 1030201;

    static GuideManager.GuideEquip Guide => GameLogic.Hold.Guide.mEquip;

    [Fact]
    public void The_first_find_is_pointed_at_whatever_the_bag_showed_before()
    {
        StartNamed();
        Shown<MainUICtrl>().TouchPage(MainPage.Equip);
        game.Play(1);
        Tap("Tab_Gem");
        Tap(TabOf(MainPage.Battle));
        FindHat();
        for (int step = 0; step < 3; step++)
        {
            game.Play(1);
            Tap(Finger.Reachable().Single(static button => button.mType != ButtonCtrl.ButtonType.ButtonCtrl_Static));
        }
        Assert.True(Save.GetPropByID(Hat)!.IsWear);
    }

    [Fact]
    public void A_pointer_that_a_window_has_taken_away_neither_locks_another_nor_outlives_the_page()
    {
        StartNamed();
        FindHat();
        Tap(TabOf(MainPage.Equip));
        Open(WindowID_KeyBuy);
        Tap("Button_Close");
        Tap(Shown<CharUICtrl>().mEquipBGList[0].Worn.mButton); // a weapon has no button to take it off
        Tap("Button_Close");
        Assert.False(IsOpen(WindowID_EquipInfo));

        Tap(TabOf(MainPage.Battle));
        Assert.False(IsOpen(WindowID_Guide));
    }

    [Theory]
    [InlineData("Button_Gold")]
    [InlineData("Button_Diamond")]
    public void The_pointer_to_the_free_chest_goes_along_whichever_way_leads_to_the_shop(string way)
    {
        StartNamed();
        Open(WindowID_KeyBuy);
        Tap("Button_Close");
        Assert.Null(Shown<GuideNoMaskCtrl>().Node.GetAbove<ShopUICtrl>());
        Tap(way);
        Assert.NotNull(Shown<GuideNoMaskCtrl>().Node.GetAbove<ShopUICtrl>());
    }

    void FindHat()
    {
        Rewards.Grant([new(PropType.eEquip, Hat, 1)]);
        game.Play(1);
        Assert.Equal(GuideManager.GuideUIBase.Showing, Guide.process);
    }
}
