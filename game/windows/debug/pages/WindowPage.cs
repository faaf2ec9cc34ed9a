namespace Kilnheart;

/// <summary>
/// Opens any window: some have no other way in. What a window wants to know is made up. An open one is closed.
/// </summary>
public sealed class WindowPage : ToolPage
{
    PeltoToolView? view;

    public override string Name => "Windows";
    public override int Order => 4;

    public override void Open(PeltoToolView view)
    {
        this.view = view;
        view.AddField("1 - 121");
        foreach (var id in WindowExample.All.Order())
            view.AddRow($"{(int)id} {WindowExample.NameOf(id)}", () => Switch(id));
    }

    public override void Entered(string text)
    {
        if (int.TryParse(text, out int id) && UIResourceDefine.windowClass.ContainsKey((WindowID)id))
            Switch((WindowID)id);
        else
            PeltoLog.Warning("window", text, "?");
    }

    void Switch(WindowID id)
    {
        if (WindowUI.IsWindowOpened(id))
        {
            WindowUI.CloseWindow(id);
            return;
        }
        view!.Fold(true); // the window lies beneath the tools
        WindowExample.Open(id);
    }
}
