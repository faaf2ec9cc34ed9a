using Engine.Interface;

namespace Kilnheart;

/// <summary>Music, sounds, language and picture, each kept by its owner; beneath them the player's id and the version.</summary>
public sealed class SettingRows : Component
{
    public SettingMusicCtrl mMusicCtrl = null!;
    public SettingSoundCtrl mSoundCtrl = null!;
    public SettingLanguageCtrl mLanguageCtrl = null!;
    public SettingQualityCtrl mQualityCtrl = null!;
    public Label Text_UserID = null!;
    public Label Text_Version = null!;

    /// <param name="userId">Empty for a player without one.</param>
    public void Refresh(string userId)
    {
        mMusicCtrl.UpdateLanguage();
        mSoundCtrl.UpdateLanguage();
        mLanguageCtrl.UpdateLanguage();
        mQualityCtrl.UpdateLanguage();
        Text_UserID.Node.Active = userId != "";
        Text_UserID.Text = SayValue("设置_玩家ID", userId);
        Text_Version.Text = SayValue("AppVersion", PlatformHelper.GetAppVersionName());
    }
}
