namespace Kilnheart;

/// <summary>
/// Opens a window on its own, with arguments as the game might give them: for the workshop, for tests and for debug
/// tools. Only windows that need arguments have one, named after its mediator: PopWindowExample.
/// </summary>
[FoundByName]
public abstract class WindowExample
{
    public abstract void Open();

    protected static string Text(string tid) => Say(tid);

    public static IEnumerable<WindowID> All => UIResourceDefine.windowClass.Keys;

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
        WindowUI.ShowPopWindowUI(Text("popwindow_returnhome_title"), Text("popwindow_returnhome_content"), null);
}

public sealed class PopWindowOneExample : WindowExample
{
    public override void Open() =>
        WindowUI.ShowPopWindowOneUI(Text("common_notice"), Text("mail_first_test"), Text("popwindow_sure"), true, null);
}
