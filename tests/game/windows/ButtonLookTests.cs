using Engine.Assets;
using Engine.Drawing;
using Engine.Interface;
using Engine.Objects;
using Kilnheart;
using Workshop;

namespace Tests;

/// <summary>Whether buttons do what they look like, in all windows of the menu.</summary>
public sealed class ButtonLookTests : MenuPlayer
{
    const int MostButtons = 25;

    /// <summary>A run begins a little after the click that starts it.</summary>
    const float SecondsToLeave = .6f;

    static readonly Sprite[] dark = Load("dark");
    static readonly Sprite[] bright = Load("yellow", "green", "orange", "blue", "purple");

    [Theory]
    [InlineData("can pay all")]
    [InlineData("can pay nothing")]
    [InlineData("has reached all")]
    public void A_bright_button_works_and_a_grey_one_only_says_why_not_also_to_who(string player)
    {
        List<string> lies = [];
        Restart(player);
        foreach (var window in WindowExample.All.Where(IsOfMenu))
            for (int index = 0; index < MostButtons; index++)
            {
                WindowExample.Open(window);
                game.Play(.6f);
                if (
                    WindowUI.PanelOf(window)?.GetAllBelow<ButtonCtrl>().Where(IsPlate).ElementAtOrDefault(index)
                    is not { } button
                )
                {
                    WindowUI.CloseWindow(window);
                    break;
                }
                if ((LieOf(button) ?? LieAfterUse(window, button)) is { } lie)
                    lies.Add($"{window} {button.Node.Path.Split("offset")[^1]} {lie}");
                if (LeadsToRun())
                    Restart(player);
                else
                    CloseWindows();
            }
        Assert.True(lies.Count == 0, string.Join("\n", lies.Distinct()));
    }

    /// <summary>The first click may have used up what it needs.</summary>
    string? LieAfterUse(WindowID window, ButtonCtrl button)
    {
        if (LeadsToRun() || !IsOpen(window))
            return null;
        CloseWindows(except: window);
        return button.Running ? LieOf(button) : null;
    }

    string? LieOf(ButtonCtrl button)
    {
        var image = button.Get<Image>()!;
        bool looksUsable = !image.Grey && bright.Contains(image.Sprite);
        bool isDear = button.Node.GetAllBelow<GoldTextCtrl>().Exists(static price => price.IsRed);
        foreach (var tip in GameNode.m_TipsUI.GetAllBelow<TipsUICtrl>())
            tip.Node.Active = false;
        string before = State();
        Pointers.Click(button.Node);
        game.Play(SecondsToLeave);
        bool acted = State() != before;
        string said = string.Join(
            " ",
            GameNode.m_TipsUI.GetAllBelow<TipsUICtrl>().Select(static tip => tip.Text1.Text)
        );
        if (!looksUsable && acted)
            return "is grey, and works";
        return looksUsable && !isDear && !acted && said != "" ? $"is bright, and says \"{said}\"" : null;
    }

    void Restart(string player) =>
        StartNamed(() =>
        {
            bool isPoor = player == "can pay nothing";
            (isPoor ? SamplePlayer.Mid : SamplePlayer.Old).Become();
            if (player == "has reached all")
                SamplePlayer.FinishAll();
            if (!isPoor)
                return;
            Save.UserInfo_SetGold(0);
            Save.UserInfo_SetDiamond(0);
            Save.Modify_GuardCount(-Save.GetUserInfo().CampGuardCount);
        });

    static bool LeadsToRun() => IsOpen(WindowID.WindowID_BattleLoad) || !IsOpen(WindowID.WindowID_Main);

    void CloseWindows(WindowID except = WindowID.WindowID_Main)
    {
        foreach (var window in Windows().Except([WindowID.WindowID_Main, WindowID.WindowID_Currency, except]))
            WindowUI.CloseWindow(window);
        game.Play(.3f);
    }

    static bool IsOfMenu(WindowID window) =>
        UIResourceDefine.windowClass[window].State != UIResourceDefine.WindowState.Run
        && window is not (WindowID.WindowID_Main or WindowID.WindowID_Login or WindowID.WindowID_BattleLoad);

    static bool IsPlate(ButtonCtrl button) =>
        button.Running
        && button.Get<EquipCombineChooseOne>() == null // a slot, which says what it waits for
        && button.Get<Image>() is { } image
        && (dark.Contains(image.Sprite) || bright.Contains(image.Sprite));

    static Sprite[] Load(params string[] tones) =>
        [
            .. tones
                .SelectMany(static tone => new[] { $"UI/button-{tone}", $"UI/small-button-{tone}" })
                .Select(static path => Resources.Load<Sprite>(path)!),
        ];

    static IEnumerable<WindowID> Windows() => WindowExample.All.Where(WindowUI.IsWindowOpened).ToList();

    static string State() => $"{string.Join(" ", Windows())} {Save.GetGold()} {Save.GetDiamond()} {Camps.Prestige}";
}
