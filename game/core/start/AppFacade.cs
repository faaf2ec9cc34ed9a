namespace Kilnheart;

/// <summary>
/// The core of the running game. Its last step opens the first window: the intro at the very first start, else the
/// login.
/// </summary>
public sealed class AppFacade : Facade
{
    const string Seen = "first_cg";

    protected override void InitializeView()
    {
        base.InitializeView();
        if (PlayerPrefsEncrypt.HasKey(Seen))
        {
            LocalSave.Instance.DoLogin_Start();
            Debugger.Log("app InitializeView");
            Open(WindowID.WindowID_Login);
        }
        else
        {
            PlayerPrefsEncrypt.SetInt(Seen, 0);
            GameLogic.Hold!.Sound?.StopBackgroundMusic();
            Open(WindowID.WindowID_VideoPlay);
        }
    }

    // Until the menu's windows are there, the game begins in the showroom.
    static void Open(WindowID first)
    {
        if (!Game.InShowroom && Names.TypeOf(UIResourceDefine.windowClass[first].ClassName) != null)
            WindowUI.ShowWindow(first);
        else
        {
            LocalSave.Instance.SetNetTime();
            GameLogic.UpdateResolution();
            Showroom.Showroom.Open(Game.Crowded);
        }
    }
}
