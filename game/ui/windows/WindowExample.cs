namespace Kilnheart;

/// <summary>
/// Opens a window on its own, with arguments as the game might give them: for the workshop, for tests and for debug
/// tools. Only windows that need arguments have one, named after its mediator: PopWindowExample.
/// </summary>
[FoundByName]
public abstract class WindowExample
{
    public abstract void Open();

    public static IEnumerable<WindowID> All => UIResourceDefine.windowClass.Keys;

    /// <summary>Those that open in the menu only.</summary>
    public static IEnumerable<WindowID> OfMenu =>
        All.Where(static id => UIResourceDefine.windowClass[id].State == UIResourceDefine.WindowState.Menu);

    public static string NameOf(WindowID id) => id.ToString()["WindowID_".Length..];

    public static void Open(WindowID id)
    {
        if (UIResourceDefine.windowClass[id].State == UIResourceDefine.WindowState.Run)
            GameLogic.State!.SetGameState(GameManager.GameState.eGaming);
        if (
            Names.Make<WindowExample>(
                UIResourceDefine.windowClass[id].ClassName.Replace("Module", "").Replace("Mediator", "Example")
            ) is
            { } example
        )
            example.Open();
        else
            WindowUI.ShowWindow(id);
    }
}

public sealed class PopWindowExample : WindowExample
{
    public override void Open() =>
        WindowUI.ShowPopWindowUI(Say("popwindow_returnhome_title"), Say("popwindow_returnhome_content"), null);
}

public sealed class PopWindowOneExample : WindowExample
{
    public override void Open() =>
        WindowUI.ShowPopWindowOneUI(Say("common_notice"), Say("mail_first_test"), Say("popwindow_sure"), true, null);
}
