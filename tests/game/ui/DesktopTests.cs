using System.Numerics;
using Engine.App;
using Engine.Assets;
using Engine.Input;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;

namespace Tests;

/// <summary>What a mouse and its wheel do to the shared pieces.</summary>
public sealed class DesktopTests : IDisposable
{
    static readonly Vector2 middle = new(360, 640);
    readonly Rehearsal game = App.Headless(WindowTests.MakeScene);

    public void Dispose() => game.Dispose();

    Node Make(string nodes)
    {
        var panel = Template.Parse("Panel at=fill\n  " + nodes).Make(GameNode.m_UIMain);
        game.Step();
        return panel.Children[0];
    }

    [Fact]
    public void A_button_swells_under_the_mouse_sinks_and_takes_a_press_at_its_very_edge()
    {
        var button = Make("B use=UIPanel/ACommon/Button at=middle");
        int clicks = 0;
        button.Get<ButtonCtrl>()!.onClick = () => clicks++;
        var edge = middle + new Vector2(124, 0);
        Controls.Move(edge);
        game.Play(.5f);
        Assert.True(button.LocalScale.X > 1);
        Controls.Press(edge);
        game.Step(20);
        Assert.Contains("pressed", button.Get<Image>()!.Sprite!.Path);
        Controls.Release();
        game.Step(5);
        Assert.Equal(1, clicks);
        Assert.DoesNotContain("pressed", button.Get<Image>()!.Sprite!.Path);
    }

    [Fact]
    public void The_wheel_turns_no_whole_pages()
    {
        var view = Make(
                "V at=fill +Image +ScrollRectBase content=@Pages across=yes upright=no\n    Pages at=fill pivot=0,0.5 +Grid cell=720,1280"
            )
            .Get<ScrollRectBase>()!;
        view.SetWhole(view.Content!.Get<Grid>()!, 4);
        view.SetPage(0);
        Controls.Move(middle);
        Controls.Turn(new Vector2(0, -1));
        game.Play(2);
        Assert.Equal(0, view.Position.X, .001f);
    }

    [Fact]
    public void Rewards_pop_in_and_a_tap_closes_them_only_afterwards()
    {
        LocalSave.Instance.InitData();
        WindowExample.Open(WindowID.WindowID_RewardSimple);
        Controls.Tap(middle);
        game.Play(1);
        var cells = WindowUI.PanelOf(WindowID.WindowID_RewardSimple)!.GetAllBelow<PropOneEquip>();
        Assert.Equal(["x1240", "x30", "x6", "x3"], cells.Select(cell => cell.Text_Value.Text).Take(4));
        Controls.Tap(middle);
        game.Step(6);
        Assert.False(WindowUI.IsWindowOpened(WindowID.WindowID_RewardSimple));
    }
}
