/*
 * Shows the gold or the diamond section by itself in a window. OnOpen takes the kind and a closing
 * callback from ShopSingleProxy, which must be registered first, and Build makes the section and
 * fits the window to it. An UpdateUI notice builds it anew, and OnClose runs the callback.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class ShopSingleMediator() : MediatorBase("ShopSingleUIPanel")
{
    protected override List<string> OnListNotificationInterests() => [NotifyConst.ShopUI.UpdateUI];
}

/// <summary>One section of the shop, over a screen that lacks gold or diamonds.</summary>
public sealed class ShopSingleUICtrl : MediatorCtrlBase
{
    const float TallestList = 720;
    const float FootRoom = 200;

    public ButtonCtrl Button_Close = null!;
    public ScrollRectBase mScrollRect = null!;
    public Node Content = null!;

    ShopSingleProxy.SingleType type;
    ShopOneBase? section;
    Action? onUIClose;

    public override void OnInit() => Button_Close.onClick = Leave;

    public override void OnOpen()
    {
        // Comes before the check, so that OnClose has a currency bar to close even when the
        // arguments are missing.
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        var proxy = Facade.Instance.RetrieveProxy("ShopSingleProxy");
        if (proxy?.Data is not ShopSingleProxy.Transfer transfer)
        {
            SdkManager.Bugly_Report(nameof(ShopSingleUICtrl), "OnOpen ShopSingleProxy is error.");
            Leave();
            return;
        }
        type = transfer.type;
        onUIClose = proxy.Event_Para0;
        Build();
    }

    public override void OnClose()
    {
        WindowUI.CloseCurrency();
        var closed = onUIClose;
        // Cleared before the call, so that a callback that opens this window again keeps the one
        // it sets.
        onUIClose = null;
        closed?.Invoke();
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.ShopUI.UpdateUI)
            Build();
    }

    public override void OnLanguageChange() => section?.OnLanguageChange();

    void Build()
    {
        section?.Node.DestroyNow();
        bool isGold = type == ShopSingleProxy.SingleType.eGold;
        section = ShopOneBase.Make(isGold ? ShopUICtrl.String_ShopOneGold : ShopUICtrl.String_ShopOneDiamond, Content);
        section.Init();
        section.OnLanguageChange();

        float height = section.mRectTransform.Height;
        // A height of 600 gives a view and content of 600 that stay put. A height of 900 gives a
        // view of 720 and content of 1100 that scrolls.
        bool scrolls = height > TallestList;
        mScrollRect.Node.Rect!.Height = Math.Min(height, TallestList);
        mScrollRect.Ends = scrolls ? Ends.Elastic : Ends.Clamped;
        Content.Rect!.Height = scrolls ? height + FootRoom : height;
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_ShopSingle);
}

public sealed class ShopSingleExample : WindowExample
{
    public override void Open() => WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eGold);
}
