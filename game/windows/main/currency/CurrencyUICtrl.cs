/*
 * The bar draws its numbers from LocalSave: OnOpen sets them, and the update notification makes
 * gold and diamonds count on to their new values. Other notifications spin the energy sign, show
 * spent energy or start a flight through mFlyCtrl, with one of the bar's icons as one end.
 * OnGetEvent gives those icons' positions to callers that run their own flights. Frame keeps
 * energy refilled and the countdown current, and OnClose ends a flight still under way.
 */
using Engine.Animation;
using Engine.Interface;
using static Kilnheart.NotifyConst;

namespace Kilnheart;

/// <summary>Shows energy, level, gold and diamonds.</summary>
public sealed class CurrencyUICtrl : MediatorCtrlBase
{
    public ButtonCtrl Button_Key = null!;
    public ButtonCtrl Button_Gold = null!;
    public ButtonCtrl Button_Diamond = null!;
    public ProgressTextCtrl mProgressCtrl = null!;
    public CurrencyLevelCtrl mLevelCtrl = null!;
    public Label Text_Time = null!;
    public CountingNumber Text_Gold = null!;
    public CountingNumber Text_Diamond = null!;
    public Node Image_Key = null!;
    public Node Image_Gold = null!;
    public Node Image_Diamond = null!;
    public Group mUseKey = null!;
    public Label Text_UseKey = null!;
    public ClipPlayer keyrotate = null!;

    readonly CurrencyFlyCtrl mFlyCtrl = new();
    /// <summary>
    /// The seconds last written to Text_Time, kept so that Frame can tell when the text is out of
    /// date.
    /// </summary>
    int shownSeconds;

    static LocalSave Save => LocalSave.Instance;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnInit()
    {
        Text_UseKey.Text = $"-{GameConfig.GetModeLevelKey()}";
        Button_Key.onClick = static () => KeyBuyUICtrl.Offer(KeyBuySource.ECURRENCY);
        Button_Gold.onClick = static () => GoToShop(ShopUICtrl.String_ShopOneGold);
        Button_Diamond.onClick = static () => GoToShop(ShopUICtrl.String_ShopOneDiamond);
    }

    public override void OnOpen()
    {
        // Gold and diamonds are set outright first, so that UpdateCurrency does not count up from
        // the numbers of an earlier opening.
        Text_Gold.Set(Save.GetUserInfo().Show_Gold);
        Text_Diamond.Set(Save.GetUserInfo().Show_Diamond);
        UpdateCurrency();
    }

    public override void OnClose() => mFlyCtrl.DeInit();

    public override void OnLanguageChange()
    {
        Text_Gold.Rewrite();
        Text_Diamond.Rewrite();
    }

    public override void OnHandleNotification(INotification notification)
    {
        switch (notification.Name)
        {
            case PUB_UI_UPDATE_CURRENCY:
                UpdateCurrency();
                break;
            case UI_Currency.UseCurrencyKey:
                ShowKeysSpent();
                break;
            case UI_Currency.CurrencyKeyRotate:
                keyrotate.PlayAnew("KeyRotate");
                break;
            // A spend flies from the bar's icon to the given point, and a gain flies the other way
            // without a callback. A body of another type matches no case and is ignored.
            case UI_Currency.UseCurrency when notification.Body is CurrencyFlyCtrl.CurrencyUseStruct use:
                mFlyCtrl.UseAction(use.type, Node, GetUseStartPos(use.type), use.endpos, use.count, use.callback);
                break;
            case UI_Currency.GetCurrency when notification.Body is CurrencyFlyCtrl.CurrencyGetStruct gain:
                mFlyCtrl.UseAction(gain.type, Node, gain.startpos, GetUseStartPos(gain.type), gain.count, null);
                break;
        }
    }

    public override object? OnGetEvent(string eventName) =>
        eventName switch
        {
            UI_Currency.GetEvent_GetGoldPosition => Image_Gold.Position,
            UI_Currency.GetEvent_GetDiamondPosition => Image_Diamond.Position,
            UI_Currency.GetEvent_GetKeyPosition => Image_Key.Position,
            _ => null,
        };

    /// <summary>The bar also stands over other windows, which would hide the shop's page.</summary>
    static void GoToShop(string section)
    {
        WindowUI.CloseOverMenu();
        Facade.Instance.SendNotification(MainUI.GotoShop, section);
    }

    protected override void Frame()
    {
        // The refill comes first, so the countdown is read from the state it leaves behind.
        Save.RefillKeys();
        int seconds = Save.SecondsToNextKey;
        // The text is built only when the second changes, not at every call.
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        Text_Time.Text = seconds == 0 ? "" : Utils.GetSecond2String(seconds);
    }

    /// <summary>
    /// Gold and diamonds come from the Show_ numbers, which CurrencyFlyCtrl credits share by share
    /// as icons land; energy is the real count.
    /// </summary>
    void UpdateCurrency()
    {
        var user = Save.GetUserInfo();
        mProgressCtrl.max = GameConfig.GetMaxKeyCount();
        mProgressCtrl.current = user.Key;
        mLevelCtrl.UpdateUI();
        Text_Gold.CountTo(user.Show_Gold);
        Text_Diamond.CountTo(user.Show_Diamond);
    }

    void ShowKeysSpent()
    {
        const float Seconds = 1;
        const float Drop = 100;
        const float LastOpacity = .8f;
        var label = mUseKey.Node;
        // When energy is spent again within the second, the old tween must go first, or its last
        // step would hide the label early. Place and opacity are then reset, since the old tween
        // may have stopped halfway.
        Tweens.Kill(label);
        label.Active = true;
        label.Rect!.Place = Vector2.Zero;
        mUseKey.Opacity = 1;
        label.PlaceYTo(-Drop, Seconds).And(label.FadeTo(LastOpacity, Seconds)).Call(() => label.Active = false);
    }

    /// <summary>
    /// Only the types with an icon in this bar have a place. Others throw here, before UseAction
    /// gets to check for a template.
    /// </summary>
    Vector3 GetUseStartPos(CurrencyType type) =>
        type switch
        {
            CurrencyType.Gold => Image_Gold.Position,
            CurrencyType.Diamond => Image_Diamond.Position,
            CurrencyType.Key => Image_Key.Position,
            _ => throw new ArgumentException($"currencyui dont have CurrencyType.{type} in CurrencyUICtrl"),
        };
}
