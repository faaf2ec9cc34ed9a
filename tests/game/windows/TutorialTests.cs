using Engine.Input;
using Engine.Text;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.WindowID;

namespace Tests;

/// <summary>Tutorials of the menu in the hands of players who do something else first.</summary>
public sealed class TutorialTests : MenuPlayer
{
    const int Hat = 1030201;
    const int WarriorsSword = 1010201;

    static GuideManager.GuideEquip Guide => GameLogic.Hold.Guide.mEquip;

    [Fact]
    public void Where_no_keyboard_can_be_asked_the_first_hint_names_the_usual_keys_of_the_language()
    {
        StartNamed();
        Assert.StartsWith("Walk with W A S D\n", Hint());
        GameLogic.Hold.Language.ChangeLanguage("FR");
        Assert.StartsWith("Marche avec Z Q S D\n", Hint());

        static string Hint() => GameLogic.Hold.Guide.GetGuideObj(1)!.GetBelow<TextView>()!.Text;
    }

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
            Tap(Pointed());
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

    [Fact]
    public void Who_taps_the_heros_power_while_leaving_the_page_is_led_there_again()
    {
        StartNamed();
        Shown<MainUICtrl>().TouchPage(MainPage.Equip);
        game.Play(1);
        var power = Finger.SpotOf(Shown<CharUICtrl>().btn_OnclickAttribute)!.Value;
        Assert.True(Finger.Tap(TabOf(MainPage.Battle)));
        game.Step(4);
        Controls.Tap(power);
        game.Play(1);
        FindHat();
        Tap(TabOf(MainPage.Equip));
        Tap(Pointed());
        Assert.True(IsOpen(WindowID_EquipInfo));
    }

    [Fact]
    public void On_the_way_to_the_second_hero_a_piece_that_nobody_can_wear_is_no_dead_end()
    {
        StartNamed(static () => Save.mStage.InitMaxLevel(MenuUnlocks.WarriorsRoom));
        Open(WindowID_KeyBuy); // it takes the pointer away
        Tap("Button_Close");
        Rewards.Grant([new(PropType.eEquip, WarriorsSword, 1)]);
        Assert.Equal(
            LocalSave.RefusalOfOthersWeapon,
            Save.Equip_GetRefusal(Save.GetPropByID(WarriorsSword)!, Save.CurRole)
        );
        Tap(TabOf(MainPage.Equip));
        Assert.Equal("Button_Next", Pointed().Node.Name);

        Open(WindowID_KeyBuy);
        Tap("Button_Close");
        Tap(Shown<BagOneCtrl>().mButton);
        Tap("Button_Wear");
        Tap("Button_Close");
        Tap("Button_Next");
        Assert.Equal(GuideManager.GuideUIBase.Over, Guide.process);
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

    static ButtonCtrl Pointed() =>
        Finger.Reachable().Single(static button => button.mType != ButtonCtrl.ButtonType.ButtonCtrl_Static);

    void FindHat()
    {
        Rewards.Grant([new(PropType.eEquip, Hat, 1)]);
        game.Play(1);
        Assert.Equal(GuideManager.GuideUIBase.Showing, Guide.process);
    }
}
