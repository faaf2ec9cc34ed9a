using Engine.Interface;

namespace Kilnheart;

public sealed class ExChangeMediator() : MediatorBase("ExChangePanel");

/// <summary>Takes a typed reward code, in builds that allow codes.</summary>
public sealed class ExChangeUICtrl : MediatorCtrlBase
{
    const int ChapterCap = 7;

    public Label Text_Title = null!;
    public Label Text_Sure = null!;
    public TextField InputField = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Exchange = null!;

    public static bool AreCodesAllowed => ServerDataControl.instance.IsCode || GameLauncher.Instance.bePassAllChapter;

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Exchange.onClick = OnClickExChange;
        InputField.Submitted += _ => OnClickExChange();
    }

    public override void OnOpen() => InputField.Text = "";

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("兑换界面");
        Text_Sure.Text = Say("恢复战斗确定");
    }

    void OnClickExChange()
    {
        if (!AreCodesAllowed || !WindowUI.IsWindowOpened(WindowID.WindowID_ExChangeUI))
            return;
        if (InputField.Text == "")
        {
            TipsUIManager.Instance.Show(Say("请输入兑换码"));
            InputField.Focused = true;
            return;
        }
        Leave(); // first, so that a second click finds the window closed
        WindowUI.ShowRewardSimple(RewardCode.Redeem(InputField.Text, ChapterCap));
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_ExChangeUI);
}
