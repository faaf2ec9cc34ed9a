using Engine.Interface;

namespace Kilnheart;

public sealed class MainUISettingMediator() : MediatorBase("MainSetting");

/// <summary>The same settings as a pop-up.</summary>
public sealed class SettingMediator() : MediatorBase("MainSetting");

/// <summary>Music, sounds, language and picture. Each is kept by its owner; the window stores nothing.</summary>
public sealed class SettingUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Producter = null!;
    public ButtonSwitchCtrl Button_Music = null!;
    public ButtonSwitchCtrl Button_Sound = null!;
    public SettingLanguageCtrl mLanguageCtrl = null!;
    public SettingQualityCtrl mQualityCtrl = null!;
    public Label Text_UserID = null!;
    public Label Text_Version = null!;

    static SoundManager? Sounds => GameLogic.Hold.Sound;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = CloseWindow;
        Button_Producter.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_Producer);
        Button_Music.onClick = () => Button_Music.SetSwitch(Sounds?.ChangeMusic() == true);
        Button_Sound.onClick = () => Button_Sound.SetSwitch(Sounds?.ChangeSound() == true);
    }

    public override void OnOpen()
    {
        Sounds?.PlayUI(SoundUIType.ePopUI);
        Button_Music.SetSwitch(Sounds?.GetMusic() == true);
        Button_Sound.SetSwitch(Sounds?.GetSound() == true);
    }

    public override void OnLanguageChange()
    {
        var userId = LocalSave.Instance.GetServerUserID();
        Text_UserID.Node.Active = userId != 0;
        Text_UserID.Text = $"{Say("设置_玩家ID")}: {userId}";
        Text_Version.Text = $"{Say("AppVersion")}: {PlatformHelper.GetAppVersionName()}";
        mLanguageCtrl.UpdateLanguage();
        mQualityCtrl.UpdateLanguage();
    }

    static void CloseWindow()
    {
        WindowUI.CloseWindow(WindowID.WindowID_MainSetting);
        WindowUI.CloseWindow(WindowID.WindowID_Setting);
    }
}
