using Engine.Assets;
using Engine.Drawing;
using Engine.Objects;
using Kilnheart;
using TableTool;
using Workshop;
using static Kilnheart.EquipInfoAttributeCtrl;

namespace Tests;

/// <summary>The widgets of the menu that stand ready for panels, each made from its own template.</summary>
public class MenuWidgetTests : MenuPlayer
{
    const int Hat = 1030201;

    [Fact]
    public void The_strip_of_chapters_chooses_among_the_open_ones()
    {
        StartNamed();
        Save.mStage.UpdateMaxLevel(Chapters.Table.GetAllMaxLevel(1));
        BattleModuleData.Level_CurrentStage = 1;
        var strip = Make<MainChapterCtrl>("MainUI/ChapterStrip");
        strip.Init();
        game.Step(2);
        Assert.Null(Finger.Find("Button_Left"));

        DoubleTap("Button_Right");
        Assert.Equal(2, BattleModuleData.Level_CurrentStage);
        Assert.Null(Finger.Find("Button_Right"));
        game.Play(1);
        Tap("Button_Click");
        Assert.True(IsOpen(WindowID.WindowID_SelectChapter));
    }

    [Fact]
    public void The_energy_meter_shows_a_debt_and_refuses_a_cap_below_one()
    {
        StartNamed();
        var meter = Make<CurrencyKeyCtrl>("CurrencyUI/KeyMeter");
        meter.SetProgress(-5, 20);
        Assert.Equal("5", meter.ProgressTextBar.text!.Text);
        Assert.Equal(.25f, meter.ProgressBar.Value);

        meter.SetProgress(7, 20);
        game.ExpectError("SetProgress(3, 0) is invalid!");
        meter.SetProgress(3, 0);
        Assert.Equal("7/20", meter.ProgressTextBar.text.Text);
        Assert.Equal(0, meter.ProgressBar.Value);
    }

    [Theory]
    [InlineData(900, 1200, "+300")]
    [InlineData(1200, 900, "-300")]
    [InlineData(900, 900, "+0")]
    public void The_power_strip_counts_to_the_new_power_and_goes(int before, int after, string change)
    {
        StartNamed();
        GameLogic.ShowPowerUpdate(before, after);
        var strip = Shown<PowerUpdateCtrl>();
        Assert.Equal(change, strip.Text_Change.Text);
        game.Play(1.2f);
        Assert.Equal($"Power {after}", strip.Text_Value.Text);
        game.Play(.4f);
        Assert.Empty(World.GetAll<PowerUpdateCtrl>());
    }

    [Theory]
    [InlineData("10%", "25%", "15%")]
    [InlineData("1500f", "2000f", "0.5")]
    [InlineData("12", "7", "-5")]
    [InlineData("x%", "", "0%")]
    public void A_change_has_the_form_of_the_first_value(string before, string after, string change) =>
        Assert.Equal(change, UpExcute.GetChangeValue(before, after));

    [Fact]
    public void Spare_pieces_are_listed_by_their_slot_and_missing_material_is_red()
    {
        using var rows = new ChangedRows();
        StartNamed();
        Rewards.Grant([
            new(PropType.eEquip, Hat, 1),
            new(PropType.eEquip, Hat + 1, 1),
            new(PropType.eEquip, 1010102, 1),
        ]);
        var sort = Make<CharSortCtrl>("CharUI/Sort");
        sort.mSortType = 2;
        var hats = sort.GetList(EquipType.eEquip);
        Assert.Equal([Hat + 1, Hat], hats.Select(piece => piece.EquipID));

        // No real piece takes material.
        hats[0].data!.UpgradeNeed = 30102;
        LocalModelManager.Instance.Equip_Upgrade.GetBeanById(1)!.UpMaterials = 2;
        var need = Make<EquipInfoNeedCtrl>("CharUI/Need");
        need.Init(hats[0]);
        Assert.Contains("#ff0000", need.Text_Info.Text);
        Rewards.Grant([new(PropType.eEquip, hats[0].NeedMatID, hats[0].NeedMatCount)]);
        need.Init(hats[0]);
        Assert.DoesNotContain("#ff0000", need.Text_Info.Text);
    }

    [Fact]
    public void A_wobbling_chest_stands_still_when_tapped_and_opens()
    {
        StartNamed();
        var chest = Make<BoxRedAniCtrl>("ShopUI/BoxRed");
        Assert.True(game.PlayUntil(() => chest.Node.LocalAngles != default, seconds: 3));
        Facade.Instance.RegisterProxy(new BoxOpenProxy(new() { list = RewardShowExample.Rewards, diamonds = [60] }));
        Tap("Button_Box");
        Assert.True(IsOpen(WindowID.WindowID_BoxOpen));
        Assert.Equal(default, chest.Node.LocalAngles);
    }

    [Fact]
    public void A_chest_camera_follows_the_width_of_the_screen()
    {
        StartNamed();
        var node = new Node("Camera");
        var camera = node.Add<Camera>(camera => camera.Size = 4);
        node.Add<BoxCameraCtrl>();
        Assert.Equal(4 * GameLogic.WidthScale, camera.Size);
    }

    [Fact]
    public void The_page_of_settings_switches_the_music()
    {
        StartNamed();
        var page = Make<MainUIPage4Ctrl>("MainUI/Settings");
        page.Init();
        page.Open();
        game.Step(2);
        bool wasOn = GameLogic.Sound!.GetMusic();
        Tap("Button_Music");
        Assert.Equal(!wasOn, GameLogic.Sound.GetMusic());
    }

    static T Make<T>(string template)
        where T : Component => Template.Make("UIPanel/" + template, GameNode.m_FrontEvent)!.GetBelow<T>()!;
}
