/*
 * Runs the sign-in page, with SignInWeek keeping the days and RewardCode paying out the gifts.
 * OnInit ties each cell to its day and code. SignIn and RepairSignIn both end in Grant and then
 * Refresh, which redraws cells, button and remaining days.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class SignInMediator() : MediatorBase("SignInPanel");

/// <summary>A gift for each of seven days. The earliest day that was missed can be had for diamonds.</summary>
public sealed class SignInUICtrl : MediatorCtrlBase
{
    const float TipHeightShare = .12f;

    /// <summary>A reward code for each day.</summary>
    public string[] str_SignInCode = [];
    /// <summary>
    /// Matched with str_SignInCode by index, so there must be a code for each cell.
    /// </summary>
    public SignInItem[] Day = [];
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;
    public ButtonCtrl button_SignIn = null!;
    public Label txt_SignIn = null!;
    public Label txt_SignCount = null!;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_7Days);
        button_SignIn.onClick = SignIn;
        foreach (var (day, cell) in Day.Index())
        {
            cell.Init(day, Rewards.Read(str_SignInCode[day]));
            cell.Repair.onClick = () => RepairSignIn(day);
        }
    }

    public override void OnLanguageChange() => Refresh();

    public void SignIn()
    {
        int today = SignInWeek.Today;
        // After the week, today is past the last day and neither branch grants anything.
        if (SignInWeek.IsSigned(today))
            TipsUIManager.Instance.Show(Say("已签到"), GameLogic.Height * TipHeightShare);
        else if (!SignInWeek.IsOver)
            Grant(today);
        Refresh();
    }

    public void RepairSignIn(int day)
    {
        // Days are repaired in order, the earliest missed first. A click for another day costs
        // nothing.
        if (day != SignInWeek.FirstMissed)
            return;
        // PayRepair takes the diamonds and raises the next price, or changes nothing and the shop
        // opens.
        if (SignInWeek.PayRepair())
            Grant(day);
        else
            WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eDiamond);
        Refresh();
    }

    void Grant(int day)
    {
        // Signing also starts the week if it hasn't begun.
        SignInWeek.Sign(day);
        WindowUI.ShowRewardSimple(RewardCode.Redeem(str_SignInCode[day], RewardCode.GiftChapterCap));
    }

    void Refresh()
    {
        int today = SignInWeek.Today;
        foreach (var cell in Day)
            cell.Refresh();
        button_SignIn.Node.Active = !SignInWeek.IsOver;
        button_SignIn.SetGray(!SignInWeek.IsSigned(today));
        txt_SignIn.Text = Say(SignInWeek.IsSigned(today) ? "已签到" : "签到");
        // On day 2, counted from 0, this says 4 days; past the week it stays at 0.
        txt_SignCount.Text = Say("剩余天数", Math.Max(0, SignInWeek.LastDay - today));
    }
}
