namespace Kilnheart;

// Windows that are counted, that take each other's place, or that need arguments.
public static partial class WindowUI
{
    static WindowID mCurrentCurrencyID;
    static WindowID mBeforeCurrencyID;
    static int mMaskCount;
    static int mNetDoingCount;

    /// <summary>Of the currency bars only one is there at a time.</summary>
    public static void ShowCurrency(WindowID id)
    {
        mBeforeCurrencyID = mCurrentCurrencyID;
        if (mCurrentCurrencyID != WindowID.WindowID_Invaild && mCurrentCurrencyID != id)
            CloseWindow(mCurrentCurrencyID);
        mCurrentCurrencyID = id;
        ShowWindow(id);
    }

    /// <summary>Brings back the bar that was there before.</summary>
    public static void CloseCurrency()
    {
        if (mCurrentCurrencyID != WindowID.WindowID_Invaild)
        {
            CloseWindow(mCurrentCurrencyID);
            mCurrentCurrencyID = WindowID.WindowID_Invaild;
        }
        if (mBeforeCurrencyID != WindowID.WindowID_Invaild)
            ShowCurrency(mBeforeCurrencyID);
    }

    /// <summary>Keeps touches away from everything until each that asked for it has let go.</summary>
    public static void ShowMask(bool value)
    {
        mMaskCount += value ? 1 : -1;
        if (value && mMaskCount == 1)
            ShowWindow(WindowID.WindowID_Mask);
        else if (!value && mMaskCount == 0)
            CloseWindow(WindowID.WindowID_Mask);
    }

    /// <summary>The sign that something is under way, counted in the same manner.</summary>
    public static void ShowNetDoing(bool value, NetDoingType type)
    {
        mNetDoingCount += value ? 1 : -1;
        if (value && mNetDoingCount == 1)
            Show(WindowID.WindowID_NetDoing, new NetDoingProxy(new() { type = type }));
        else if (!value && mNetDoingCount == 0)
            CloseWindow(WindowID.WindowID_NetDoing);
    }

    /// <summary>Opens a window with its arguments. One that is open already, as after a double click, opens anew.</summary>
    public static void Reopen(WindowID id, IProxy arguments)
    {
        if (IsWindowOpened(id))
            CloseWindow(id);
        Show(id, arguments);
    }

    internal static void Show(WindowID id, IProxy arguments)
    {
        Facade.Instance.RegisterProxy(arguments);
        ShowWindow(id);
    }

    /// <summary>Nothing happens without rewards. Those that are on show already stay, and the new ones join them.</summary>
    public static void ShowRewardSimple(List<Drop_DropModel.DropData>? list)
    {
        if (list is not { Count: > 0 })
            return;
        if (
            IsWindowOpened(WindowID.WindowID_RewardSimple)
            && Facade.Instance.RetrieveProxy(nameof(RewardSimpleProxy))?.Data is RewardSimpleProxy.Transfer shown
        )
            list = [.. shown.list, .. list];
        Reopen(WindowID.WindowID_RewardSimple, new RewardSimpleProxy(new() { list = list }));
    }

    public static void ShowRewardUI(List<Drop_DropModel.DropData> list) =>
        Show(WindowID.WindowID_RewardShow, new RewardShowProxy(new() { list = list }));

    public static void ShowGoldBuy(CoinExchangeSource buytype, long needgold, Action<int>? callback) =>
        Show(
            WindowID.WindowID_GoldBuy,
            new GoldBuyModuleProxy(
                new()
                {
                    buytype = buytype,
                    gold = needgold,
                    callback = callback,
                }
            )
        );

    public static void ShowShopSingle(ShopSingleProxy.SingleType type, Action? onclose = null) =>
        Show(WindowID.WindowID_ShopSingle, new ShopSingleProxy(new() { type = type }) { Event_Para0 = onclose });

    /// <summary>time: in ticks, when the server is back.</summary>
    public static void ShowServerAssert(long time) =>
        Show(WindowID.WindowID_ServerAssert, new ServerAssertProxy(new() { assertendtime = time }));

    /// <summary>num: the power before the change.</summary>
    public static void ShowPowerChangeUI(int num) =>
        Reopen(WindowID.WindowID_Power, new PowerWindowProxy(new() { num = num }));

    public static void ShowAdInsideUI(AdInsideProxy.EnterSource source, Action? callback) =>
        Show(WindowID.WindowID_AdInside, new AdInsideProxy(new() { source = source, finish_callback = callback }));

    /// <summary>Asks the player; callback: what to do after a yes. Texts come ready for display.</summary>
    public static void ShowPopWindowUI(string title, string content, Action? callback) =>
        Show(
            WindowID.WindowID_PopWindow,
            new PopWindowProxy(
                new()
                {
                    title = title,
                    content = content,
                    callback = callback,
                }
            )
        );

    /// <summary>Tells the player something. sure: what stands on the button.</summary>
    public static void ShowPopWindowOneUI(
        string title,
        string content,
        string sure,
        bool closebuttonshow,
        Action? callback
    ) =>
        Show(
            WindowID.WindowID_PopWindowOne,
            new PopWindowOneProxy(
                new()
                {
                    title = title,
                    content = content,
                    sure = sure,
                    showclosebutton = closebuttonshow,
                    callback = callback,
                }
            )
        );

    /// <summary>
    /// Lowers the curtain and runs the first call behind it, the others while it rises and when it is up.
    /// </summary>
    public static void ShowLoading(Action? loading, Action? end1, Action? end2, BattleLoadProxy.LoadingType type) =>
        Show(
            WindowID.WindowID_BattleLoad,
            new BattleLoadProxy(
                new()
                {
                    LoadingDo = loading,
                    LoadEnd1Do = end1,
                    LoadEnd2Do = end2,
                    loadingType = type,
                }
            )
        );
}
