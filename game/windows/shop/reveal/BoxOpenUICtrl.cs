/*
 * Plays the opening of a chest whose rewards were settled beforehand. OnOpen takes the transfer,
 * resets the panel and starts the chest's sequence, which hands over to OneByOneReveal. When the
 * last reward window has closed, that calls PlayGet for the summary, and ShowButtons ends the
 * show. The field show holds the current tween, so hurrying and closing act on whichever phase is
 * running.
 */
namespace Kilnheart;

public sealed class BoxOpenModuleMediator() : MediatorBase("BoxOpenUIPanel");

/// <summary>A chest with several rewards: it opens, shows each, and then all together. It grants nothing.</summary>
public sealed class BoxOpenUICtrl : MediatorCtrlBase
{
    const WindowID Window = WindowID.WindowID_BoxOpen;
    const float GlowAfterSeconds = .2f;

    public BoxOpenBoxCtrl mBoxCtrl = null!;
    public BoxOpenGetCtrl mGetCtrl = null!;
    public Node Buttons = null!;
    public ButtonCtrl mButtonRetry = null!;
    public ButtonCtrl mButtonClose = null!;
    public ButtonCtrl Button_Hurry = null!;
    public GoldTextCtrl mGoldCtrl = null!;

    BoxOpenProxy.Transfer? mTransfer;
    OneByOneReveal? reveal;
    Tween? show;

    public override void OnInit()
    {
        mButtonClose.onClick = static () => WindowUI.CloseWindow(Window);
        mButtonRetry.onClick = Retry;
        // Reads show at the press, so one handler serves both the opening and the summary.
        Button_Hurry.onClick = () => show?.Finish();
    }

    public override void OnOpen()
    {
        mTransfer = RevealArguments.Take<BoxOpenProxy.Transfer>(nameof(BoxOpenProxy), nameof(BoxOpenUICtrl), Window);
        // Take has already asked for the window to close, so nothing may be set up here.
        if (mTransfer is not { } transfer)
            return;
        foreach (var drop in transfer.list.Where(static drop => drop.type == PropType.eEquip))
            SdkManager.send_event_equipment("GET", drop.id, drop.count, target_level: 1, transfer.source, coins: 0);
        Buttons.Active = false;
        Button_Hurry.Node.Active = true;
        mGetCtrl.Node.Active = false;
        reveal = new OneByOneReveal(transfer.list, () => PlayGet(transfer));
        mBoxCtrl.Node.Active = true;
        mBoxCtrl.PlayScrollShow(false);
        var chest = mBoxCtrl.mBoxCtrl;
        show = chest.Open(DiamondChest.Large).Call(reveal.PlayCurrent).Wait(GlowAfterSeconds).Call(chest.StandOpen);
    }

    public override void OnClose()
    {
        // Without the stop, a reward window that closes later would start the next one.
        reveal?.Stop();
        show?.Kill();
    }

    public override void OnLanguageChange() { }

    void PlayGet(BoxOpenProxy.Transfer transfer)
    {
        // With an empty list this runs from within the opening sequence, whose wait and StandOpen
        // are still to come.
        show?.Kill();
        mBoxCtrl.Node.Active = false;
        mGoldCtrl.SetValue(Digits.Grouped(transfer.GetCurrentDiamond()));
        show = mGetCtrl.Show(transfer.list).Call(ShowButtons);
    }

    void ShowButtons()
    {
        Button_Hurry.Node.Active = false;
        Buttons.Active = true;
    }

    void Retry()
    {
        // Only checks that the price can be met; paying is left to the callback. With count 1 that
        // is the second price in the list, or the last if there is just one.
        if (mTransfer?.retry_callback is { } openAgain && Checkout.HasDiamonds(mTransfer.GetCurrentDiamond()))
            openAgain();
    }
}

public sealed class BoxOpenExample : WindowExample
{
    public override void Open()
    {
        var chest = DiamondChest.Large;
        Facade.Instance.RegisterProxy(
            new BoxOpenProxy(new BoxOpenProxy.Transfer { list = RewardShowExample.Rewards, diamonds = chest.Prices })
        );
        WindowUI.ShowWindow(WindowID.WindowID_BoxOpen);
    }
}
