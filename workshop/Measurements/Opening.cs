using Engine.Assets;
using Engine.Objects;
using Kilnheart;
using static Kilnheart.WindowID;

namespace Workshop;

/// <summary>A window or a page of the menu, and the place at which a player opens it.</summary>
sealed record Opening(string Name, Opening.Places Place, Action Open, Action Close)
{
    public enum Places
    {
        Menu,
        IdlePage,
        Run,
    }

    /// <summary>The title and the curtain, and the scenes that change behind them.</summary>
    static readonly WindowID[] sceneChanges =
    [
        WindowID_Login,
        WindowID_VideoPlay,
        WindowID_Loading,
        WindowID_BattleLoad,
        WindowID_Main,
        WindowID_Battle,
    ];

    /// <summary>These come with the menu or with one of its pages.</summary>
    static readonly WindowID[] partsOfPages = [WindowID_Currency, WindowID_HangUp];

    /// <summary>After these the place is gone.</summary>
    static readonly WindowID[] last = [WindowID_GameOver, WindowID_Rate, WindowID_HangUpChallengeBattle];

    public static IEnumerable<Opening> All =>
        Enum.GetValues<MainPage>()
            .Where(page => page != MainPage.Battle)
            .Select(Of)
            .Concat(WindowExample.All.Except([.. sceneChanges, .. partsOfPages]).OrderBy(last.Contains).Select(Of));

    public static Opening Named(string name) =>
        All.FirstOrDefault(one => one.Name == name)
        ?? throw new WrongArgument("--only", $"Take some of {string.Join(", ", All.Select(one => one.Name))}.");

    public static void TurnTo(MainPage page) => World.Get<MainUICtrl>()!.TouchPage(page);

    static Opening Of(MainPage page) =>
        new($"{page}Page", Places.Menu, () => TurnTo(page), () => TurnTo(MainPage.Battle));

    static Opening Of(WindowID id) =>
        new(
            WindowExample.NameOf(id),
            PlaceOf(id),
            id == WindowID_HangUpChallengeBattle ? () => IdleBattle.ChallengeStart(1) : () => WindowExample.Open(id),
            () => WindowUI.CloseWindow(id)
        );

    static Places PlaceOf(WindowID id) =>
        WindowExample.NameOf(id).Contains("HangUp") ? Places.IdlePage
        : UIResourceDefine.windowClass[id].State == UIResourceDefine.WindowState.Run ? Places.Run
        : Places.Menu;
}
