using Engine.Interface;

namespace Kilnheart;

public sealed class RoleSettingPageMediator() : MediatorBase("RoleSettingPanel");

/// <summary>The player's profile with the volumes, and behind a tap on the face the choice of faces and frames.</summary>
public sealed class RoleSettingPageCtrl : MediatorCtrlBase
{
    const int FramesTab = 1;

    public Node obj_RoleInfo = null!;
    public Node obj_RoleIconAndKuang = null!;
    public Node tran_parent = null!;
    public TabRowCtrl Tabs = null!;
    public ButtonCtrl btn_icon = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonSwitchCtrl btn_sound = null!;
    public ButtonSwitchCtrl btn_music = null!;
    public Slider slider_Sound = null!;
    public Slider slider_Music = null!;
    public Image img_Icon = null!;
    public Image img_DiKuang = null!;
    public Label Text_Title = null!;
    public Label txt_Name = null!;
    public Label txt_Id = null!;
    public Label txt_Level = null!;
    public Label txt_Power = null!;
    public Label txt_Team = null!;
    public Label txt_TeamLevel = null!;
    public Label txt_StageCount = null!;

    static LocalSave Save => LocalSave.Instance;
    static SoundManager? Sounds => GameLogic.Sound;

    public override void OnInit()
    {
        btn_icon.onClick = () => ShowEditor(obj_RoleInfo.Active);
        Button_Close.onClick = Button_Shadow.onClick = GoBack;
        Tabs.OnChosen = _ => RefreshIconAndKuang();
        btn_sound.onClick = () => btn_sound.SetSwitch(Sounds?.ChangeSound() == true);
        btn_music.onClick = () => btn_music.SetSwitch(Sounds?.ChangeMusic() == true);
        slider_Sound.Value = Sounds?.GetSoundVolume() ?? 1;
        slider_Music.Value = Sounds?.GetBackgroundVolume() ?? 1;
        slider_Sound.Changed += static volume => Sounds?.SetSoundVolume(volume);
        slider_Music.Changed += OnMusicvalueChange;
    }

    public override void OnOpen()
    {
        btn_sound.SetSwitch(Sounds?.GetSound() == true);
        btn_music.SetSwitch(Sounds?.GetMusic() == true);
        Tabs.Show(0);
        ShowEditor(false);
    }

    public override void OnLanguageChange()
    {
        var user = Save.GetUserInfo();
        var (chapter, room) = Save.mStage.GetLayerBoxStageLayer(Save.mStage.MaxLevel);
        string userId = USDKUtils.UUser.UID;
        Text_Title.Text = Say(obj_RoleInfo.Active ? "Profile_Title" : "头像编辑");
        txt_Name.Text = Save.GetUserName();
        txt_Id.Text = userId == "" ? "" : SayValue("设置_玩家ID", $"<color=#00cce4>{userId}</color>");
        txt_Level.Text = SayValue("EquipUI_Level", Save.GetLevel());
        txt_Power.Text = SayValue("战力", Save.Power);
        txt_Team.Text = user.MercenaryName == "" ? Say("佣兵团") : SayValue("佣兵团", user.MercenaryName);
        txt_TeamLevel.Text = CorpsLevels.Title(CorpsLevels.Current);
        txt_StageCount.Text = SayValue("最高层数", $"{chapter}-{room}");
    }

    /// <summary>Music that is off keeps its volume, so the slider springs back.</summary>
    void OnMusicvalueChange(float volume)
    {
        Sounds?.SetBackgroundVolume(volume);
        if (Sounds?.GetMusic() == false)
            slider_Music.Value = Sounds.GetBackgroundVolume();
    }

    void GoBack()
    {
        if (obj_RoleInfo.Active)
            WindowUI.CloseWindow(WindowID.WindowID_RoleSetting);
        else
            ShowEditor(false);
    }

    void ShowEditor(bool shown)
    {
        obj_RoleInfo.Active = !shown;
        obj_RoleIconAndKuang.Active = shown;
        OnLanguageChange();
        RefreshIconAndKuang();
    }

    void RefreshIconAndKuang()
    {
        var user = Save.GetUserInfo();
        Portrait.Show(img_Icon, img_DiKuang, user.UserIcon, user.UserKuang);
        var looks = Tabs.Current == FramesTab ? ProfileLook.Frames() : ProfileLook.Faces();
        foreach (var (index, item) in tran_parent.Fill<RoleIconItem>("UIPanel/RoleSetting/Look", looks.Count).Index())
            item.Init(looks[index], RefreshIconAndKuang);
    }
}
