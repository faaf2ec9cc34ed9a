/*
 * Counts watched videos towards unlocking the thief. Watch plays a video if the user record still
 * allows one; its callback, Count, raises the counters and redraws the window. Once the total
 * reaches Needed, Unlock closes this window and passes the hero to PopUnlockRoleUIPanel.Welcome.
 */
namespace Kilnheart;

public sealed class VideoTipUIMediator() : MediatorBase("VideoUnlocked");

/// <summary>The thief joins for fifty free rewards, of which a day has five. The player knows them as marbles.</summary>
public sealed class VideoTipUICtrl : MediatorCtrlBase
{
    const int Needed = 50;

    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl Button_Video = null!;
    public ButtonCtrl Button_UnLock = null!;
    public ProgressTextCtrl Image_Shcedule = null!;

    static LocalSave.UserInfo User => LocalSave.Instance.GetUserInfo();

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = CloseWindow;
        Button_Video.onClick = Watch;
        Button_UnLock.onClick = Unlock;
    }

    public override void OnLanguageChange() => Refresh();

    static void CloseWindow() => WindowUI.CloseWindow(WindowID.WindowID_VideoUnLock);

    static void Unlock()
    {
        if (User.haveShowCount < Needed)
        {
            TipsUIManager.Instance.Show(Say("观看次数不足"));
            return;
        }
        CloseWindow();
        PopUnlockRoleUIPanel.Welcome(Heroes.Thief);
    }

    void Watch()
    {
        if (User.isShowVideo)
            VideoPlace.Thief.Play(Count);
        else
            TipsUIManager.Instance.Show(Say("今日观看次数已达上限"));
    }

    void Count()
    {
        // The total feeds the progress and the unlock, while showTime is raised beside it. Both
        // change before the two refreshes, so that these work with the new numbers.
        User.haveShowCount++;
        User.showTime++;
        User.Refresh();
        SoundUIType.eCoin.Play();
        Refresh();
    }

    void Refresh()
    {
        // The cast keeps the fraction: 20 of 50 gives 0.4, where whole-number division would give
        // 0 until the goal is reached.
        Image_Shcedule.Value = User.haveShowCount / (float)Needed;
        Image_Shcedule.SetText(SayValue("观看次数", $"{User.haveShowCount}/{Needed}"));
        Button_UnLock.SetGray(User.haveShowCount >= Needed);
        Button_Video.SetGray(User.isShowVideo);
    }
}
