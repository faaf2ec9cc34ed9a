/*
 * Shows the shared settings rows in a window with two closing buttons. Opening only plays a sound;
 * the rows get their content in OnLanguageChange, which passes the player's id on to SettingRows.
 */
namespace Kilnheart;

public sealed class MainUISettingMediator() : MediatorBase("MainSetting");

/// <summary>The same settings as a pop-up.</summary>
public sealed class SettingMediator() : MediatorBase("SettingUIPanel");

/// <summary>The settings as a window. It stores nothing itself.</summary>
public sealed class SettingUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public SettingRows Rows = null!;

    public override void OnInit() => Button_Close.onClick = Button_Shadow.onClick = CloseWindow;

    public override void OnOpen() => SoundUIType.ePopUI.Play();

    /// <summary>
    /// An id of 0 becomes an empty text, for which Refresh hides the id's label.
    /// </summary>
    public override void OnLanguageChange() =>
        Rows.Refresh(LocalSave.Instance.GetServerUserID() is not 0 and var id ? id.ToString() : "");

    /// <summary>
    /// Closes the settings under both ids, the page's and the pop-up's.
    /// </summary>
    static void CloseWindow()
    {
        WindowUI.CloseWindow(WindowID.WindowID_MainSetting);
        WindowUI.CloseWindow(WindowID.WindowID_Setting);
    }
}
