/*
 * Runs the overlay of the idle fight that plays itself. OnInit wires the buttons, OnOpen may
 * schedule the offer of a helper hero, and Frame, held to one pass a second by the ticker, redraws
 * the accrued time and experience and sets the two badges. The figures come from IdleIncome and
 * the flags from HangUpManager, so the window keeps no earnings of its own. Closing it also closes
 * the windows that depend on the fight and then ends the fight.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class HangUpMediator() : MediatorBase("HangUpPanel");

/// <summary>Lies over the fight that plays itself: what has been earned so far, and the ways to the other idle windows.</summary>
public sealed class HangUpUICtrl : MediatorCtrlBase
{
    const float AssistOfferSeconds = 2;

    /// <summary>They need the running fight, and close with it.</summary>
    static readonly WindowID[] dependents =
    [
        WindowID.WindowID_FirstHangUp,
        WindowID.WindowID_HangUpAssist,
        WindowID.WindowID_FirstHangUpReward,
        WindowID.WindowID_HangUpFast,
        WindowID.WindowID_HangUpChallenge,
    ];

    public ButtonCtrl Button_First = null!;
    public ButtonCtrl Button_Reward = null!;
    public ButtonCtrl Button_Fast = null!;
    public ButtonCtrl Button_Challenge = null!;
    public RedNodeCtrl mFirstRedCtrl = null!;
    public RedNodeCtrl mChallengeRedCtrl = null!;
    public Label text_Reward = null!;
    public Label text_Exp = null!;
    public Label text_Coin = null!;
    public Label text_Time = null!;
    public Progress Filled = null!;

    SecondTicker ticker;
    Tween? assistOffer;

    static HangUpManager Idle => HangUpManager.Instance;

    public override void OnInit()
    {
        Button_First.onClick = static () => Show(WindowID.WindowID_FirstHangUpReward);
        Button_Fast.onClick = static () => Show(WindowID.WindowID_HangUpFast);
        Button_Challenge.onClick = static () => Show(WindowID.WindowID_HangUpChallenge);
        Button_Reward.onClick = HangUpChapterReward;
        mFirstRedCtrl.SetType(RedNodeType.eWarning);
        mChallengeRedCtrl.SetType(RedNodeType.eWarning);
    }

    public override void OnOpen()
    {
        HideFirstBtn();
        // A helper already chosen, or a refusal still in force, suppresses the offer. The tween is
        // kept so that OnClose can cancel it.
        if (!Idle.HaveAssistHero() && !Idle.IsAssistRefused)
            assistOffer = Tweens.Sequence(this).Wait(AssistOfferSeconds).Call(OfferAssistHero);
    }

    public override void OnClose()
    {
        // Otherwise an offer still waiting out its two seconds could open a window over a fight
        // that has ended.
        assistOffer?.Kill();
        foreach (var window in dependents)
            WindowUI.CloseWindow(window);
        IdleBattle.End();
    }

    public override void OnLanguageChange()
    {
        text_Reward.Text = Chapters.Table.GetChapterFullName(LocalSave.Instance.ChapterReached);
        text_Coin.Text = Rate("金币:{0}", IdleIncome.GoldPerMinute);
        ShowAccrued();
    }

    protected override void Frame()
    {
        if (!ticker.IsDue())
            return;
        ShowAccrued();
        mFirstRedCtrl.Value = FirstHangUpRewardUICtrl.HasReward() ? 1 : 0;
        mChallengeRedCtrl.Value = Idle.HasChallengeReward() ? 1 : 0;
    }

    static void Show(WindowID window)
    {
        if (!WindowUI.IsWindowOpened(window))
            WindowUI.ShowWindow(window);
    }

    static string Rate(string tid, int amount) => Say(tid, $"{Digits.Grouped(amount)}/{Say("分钟")}");

    /// <summary>The ladder's button goes when all its steps are claimed.</summary>
    void HideFirstBtn() => Button_First.Node.Active = FirstHangUpRewardUICtrl.Unclaimed.Any();

    void ShowAccrued()
    {
        int exp = IdleIncome.ExpPerMinute;
        HangUpManager.RefreshText_HMS(IdleIncome.Seconds, text_Time, Say("挂机时间:"));
        // Rewritten on every pass because a collection can raise the hero to the last level, where
        // a fixed text replaces the rate.
        text_Exp.Text = IdleIncome.IsAtLastLevel
            ? Say("EquipUI_MaxLevel")
            : $"{Rate("经验:{0}", exp)}  <color=#9fe4ff>+{Digits.Grouped(IdleIncome.Minutes * exp)}</color>";
        // Grey only warns: the button tells how long it takes.
        Button_Reward.SetGray(IdleIncome.Minutes >= IdleIncome.LeastMinutes);
        // The cast keeps the fraction: six hours give 21600 / 43200 = 0.5, where whole-number
        // division would stay at 0 until the bar is full.
        Filled.Value = IdleIncome.Seconds / (float)IdleIncome.MostSeconds;
    }

    /// <summary>Whoever has gone on to another window by then is asked at the next look.</summary>
    static void OfferAssistHero()
    {
        if (!dependents.Any(WindowUI.IsWindowOpened))
            Show(WindowID.WindowID_FirstHangUp);
    }

    void HangUpChapterReward()
    {
        // Minutes are rounded down, so 599 seconds count as 9 and are refused, while 600 pass.
        if (IdleIncome.Minutes < IdleIncome.LeastMinutes)
        {
            TipsUIManager.Instance.Show(Say("至少挂机10分钟"));
            return;
        }
        // Collect pays whole minutes and keeps the rest: at 10:30 it pays for 10 minutes and
        // leaves 30 seconds on the clock, which ShowAccrued then shows without waiting for the
        // next tick.
        WindowUI.ShowRewardSimple(IdleIncome.Collect());
        ShowAccrued();
    }
}
