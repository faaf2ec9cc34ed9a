namespace Kilnheart;

/// <summary>The settings as a whole page, with the id of the player's account at the publisher.</summary>
public sealed class MainUIPage4Ctrl : MediatorCtrlBase
{
    public Node window = null!;
    public SettingRows Rows = null!;
    public ButtonCtrl btn_close = null!;

    public override void OnInit()
    {
        window.Active = false;
        btn_close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_MainSetting);
    }

    public override void OnOpen()
    {
        window.Active = true;
        OnLanguageChange();
    }

    public override void OnLanguageChange() => Rows.Refresh(USDKUtils.UUser.UID);
}
