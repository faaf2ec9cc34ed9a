using Engine.App;
using Engine.Input;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// Stands in place of the game when it can't begin: it is open already, or a part of the save is missing. Nothing can be
/// played meanwhile that would not be kept.
/// </summary>
public sealed class StartNotice : Component
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Quit = null!;
    public Label Text_GoOn = null!;
    public ButtonCtrl Button_Quit = null!;
    public ButtonCtrl Button_GoOn = null!;

    /// <summary>Whether the game can't begin as it is.</summary>
    public static bool IsDue => LocalSave.Instance is { IsOpenElsewhere: true } or { MissingFile: not null };

    protected override void Created()
    {
        string? missing = LocalSave.Instance.MissingFile;
        Text_Title.Text = Game.Title;
        Text_Content.Text = missing == null ? Say("Save_InUse") : Say("Save_Gone", missing);
        Text_Quit.Text = Say("Save_Quit");
        Text_GoOn.Text = Say("Save_GoOnWithout");
        Button_GoOn.Node.Active = missing != null;
        Button_Quit.onClick = App.Quit;
        Button_GoOn.onClick = GoOn;
    }

    protected override void Frame()
    {
        if (Controls.Down(Keys.Escape))
            App.Quit();
    }

    void GoOn()
    {
        LocalSave.Instance.GoOnWithoutMissingFile();
        World.Find("StartNotice")!.Destroy();
        MainThread.Post(Game.MakeScene);
    }
}
