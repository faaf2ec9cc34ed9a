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
            WindowUI.ShowWindow(WindowID.WindowID_Login);
        }
        else
        {
            PlayerPrefsEncrypt.SetInt(Seen, 0);
            GameLogic.Sound?.StopBackgroundMusic();
            WindowUI.ShowWindow(WindowID.WindowID_VideoPlay);
        }
    }
}
