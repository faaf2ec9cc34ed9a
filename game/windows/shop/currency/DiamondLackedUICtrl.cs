using Engine.Interface;

namespace Kilnheart;

public sealed class DiamondLackedUIMediator() : MediatorBase("DiamondLacked");

/// <summary>For who is short of diamonds: twenty for each rewarded video, five times a day.</summary>
public sealed class DiamondLackedUICtrl : MediatorCtrlBase
{
    internal const int Diamonds = 20;

    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Time = null!;
    public Label Text_Button = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Get = null!;

    /// <summary>Whether opening it would help now. It is a window of the menu.</summary>
    public static bool HasOffer =>
        WindowUI.IsWindowOpened(WindowID.WindowID_Main)
        && !WindowUI.IsWindowOpened(WindowID.WindowID_DiamondLacked)
        && VideoPlace.DiamondsShort.IsOffered()
        && Save.diamondVideoCount > 0;

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        Button_Close.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_DiamondLacked);
        Button_Shadow.onClick = Button_Close.onClick;
        Button_Get.onClick = Watch;
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("Tips_DiamondNotEnough");
        Text_Content.Text = Say("钻石视频内容");
        Text_Button.Text = Say("观看视频");
        Button_Get.SetDisableTips(Say("次数不足"));
        ShowVideosLeft();
    }

    void ShowVideosLeft()
    {
        Text_Time.Text = SayValue("剩余次数", $"{Save.diamondVideoCount}/{LocalSave.VideosADay}");
        Button_Get.SetEnable(Save.diamondVideoCount > 0);
    }

    void Watch()
    {
        if (Save.diamondVideoCount > 0)
            VideoPlace.DiamondsShort.Play(Grant);
    }

    void Grant()
    {
        Save.diamondVideoCount--;
        Save.Modify_Diamond(Diamonds, updateui: false);
        CurrencyFlyCtrl.PlayGet(CurrencyType.Diamond, Diamonds);
        ShowVideosLeft();
    }
}
