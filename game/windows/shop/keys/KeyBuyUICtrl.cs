/*
 * Runs the window that refills energy. OnInit reads the amounts and wires the buttons; OnOpen
 * joins the ad callbacks, which OnClose leaves again. Buying goes through Buy to the server, and
 * OnAnswer takes the diamonds once it agrees. Watching goes through Watch to PayReward, which pays
 * without waiting for the server; isRewardDue links the two. The source set by Offer or SetSource
 * is static, outlives the window and goes into the purchase reports.
 */
using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class KeyBuyMediator() : MediatorBase("KeyBuyUIPanel");

/// <summary>Sells energy: a full bar for diamonds, or a little for a rewarded video. Both may pass the cap.</summary>
public sealed class KeyBuyUICtrl : MediatorCtrlBase, AdsRequestHelper.AdsCallback
{
    const int DiamondErrors = 2;
    const float LateRewardSeconds = .1f;

    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_DiamondCount = null!;
    public Label Text_AdCount = null!;
    public Label Text_AdLast = null!;
    public Label Text_Ad = null!;

    /// <summary>The card of the video offer. Without it the other card stands in the middle.</summary>
    public Node freeparent = null!;
    public Node Paid = null!;
    public GoldTextCtrl mDiamondCtrl = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_Ad = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    int KeyCount;
    int adCount;
    /// <summary>
    /// Read anew on each opening. The packet carries it as a ushort, so the price has to stay
    /// within 65,535.
    /// </summary>
    long needdiamond;

    /// <summary>A video's end is told twice, by its own callback and by the ad layer. Only the first one pays.</summary>
    bool isRewardDue;

    static KeyBuySource mSource;

    /// <summary>
    /// The source is static and would outlast a reset of the game, so it is cleared along with it.
    /// </summary>
    static KeyBuyUICtrl() => Game.Resetting += static () => mSource = default;

    static LocalSave Save => LocalSave.Instance;
    static bool IsOpen => WindowUI.IsWindowOpened(WindowID.WindowID_KeyBuy);

    /// <summary>Where the player came from.</summary>
    public static KeyBuySource GetSource() => mSource;

    public static void SetSource(KeyBuySource source) => mSource = source;

    public static void Offer(KeyBuySource source)
    {
        // Set even if the window is open already; then nothing else happens, and later reports
        // name the new source.
        SetSource(source);
        if (!IsOpen)
            WindowUI.ShowWindow(WindowID.WindowID_KeyBuy);
    }

    public override void OnInit()
    {
        KeyCount = GameConfig.GetMaxKeyCount();
        adCount = GameConfig.GetAdKeyCount();
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
        Button_Buy.onClick = Buy;
        Button_Ad.SetDepondNet(true);
        Button_Ad.onClick = Watch;
    }

    public override void OnOpen()
    {
        AdsRequestHelper.getRewardedAdapter().AddCallback(this);
        SdkManager.send_event_strength("CLICK", mSource, result: "", reason: "", gems: 0);
        SoundUIType.ePopUI.Play();
        needdiamond = GameConfig.GetKeyBuyDiamond();
        Text_DiamondCount.Text = $"x{KeyCount}";
        Text_AdCount.Text = $"x{adCount}";
        mDiamondCtrl.SetValue(Digits.Grouped(needdiamond));
    }

    public override void OnClose() => AdsRequestHelper.getRewardedAdapter().RemoveCallback(this);

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("key_buy_title");
        Text_Ad.Text = Say("key_ad_get");
        ShowVideoOffer();
    }

    void ShowVideoOffer()
    {
        int left = Save.UserInfo_GetAdKeyCount();
        Text_AdLast.Text = SayValue("key_ad_count", left);
        // With no views left the video card is hidden and the full bar is offered. With 2 left, a
        // video on offer and IsFree true, the video card stands alone and the text names adCount.
        // With IsFree false both cards show and the text names KeyCount.
        freeparent.Active = left > 0 && VideoPlace.Keys.IsOffered();
        Paid.Active = !freeparent.Active || !VideoPlace.Keys.IsFree();
        Text_Content.Text = Say("key_buy_content", Paid.Active ? KeyCount : adCount);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_KeyBuy);

    // ---- for diamonds

    void Buy()
    {
        if (!Checkout.IsOnline() || !Checkout.HasDiamonds(needdiamond))
            return;
        var request = new CLifeTransPacket
        {
            m_nType = (byte)CLifeTransPacket.eLifeTransType.ETransDiamondToLife,
            m_nTransID = Save.SaveExtra.GetTransID(),
            m_nMaterial = (ushort)needdiamond,
        };
        Debugger.Log("buy key needdiamond = " + needdiamond);
        // The diamonds are taken in OnAnswer and not here, so a request that fails leaves the
        // local balance as it was.
        NetManager.SendInternal(request, SendType.eForceOnce, OnAnswer);
    }

    /// <summary>
    /// Success takes the price, plays the gain and closes the window. A failure with an error
    /// object shows a tip for its status code; one without is just reported. After a failure the
    /// window stays open.
    /// </summary>
    void OnAnswer(NetResponse response)
    {
        if (response.IsSuccess)
        {
            Save.Modify_Diamond(-needdiamond, updateui: true);
            CurrencyFlyCtrl.PlayGet(CurrencyType.Key, KeyCount);
            Leave();
            ReportPurchase("SUCCESS", reason: "");
        }
        else if (response.error is { } error)
        {
            ReportPurchase("FAIL", "DIAMOND_NOT_ENOUGH");
            TipsUIManager.Instance.ShowCode(error.m_nStatusCode, DiamondErrors);
        }
        else
            ReportPurchase("FAIL", "RESPONSE_ERROR_NULL");
    }

    void ReportPurchase(string result, string reason) =>
        SdkManager.send_event_strength("FINISH", mSource, result, reason, (int)needdiamond);

    // ---- for a video

    void Watch()
    {
        // Reported before the checks, so taps that lead to no video count as well.
        ReportVideo("CLICK");
        if (Save.UserInfo_GetAdKeyCount() < 1)
            return;
        if (!VideoPlace.Keys.IsOffered())
        {
            TipsUIManager.Instance.Show(ETips.Tips_AdNotReady);
            return;
        }
        // Must be set before Play, since PayReward ignores a call that finds it false.
        isRewardDue = true;
        VideoPlace.Keys.Play(PayReward);
    }

    public void onReward(AdsDriver sender, string networkName) => PayReward();

    void PayReward()
    {
        if (!isRewardDue)
            return;
        // Cleared before anything is paid, so the second of the two calls returns above. One video
        // thus uses up one view and gives adCount once.
        isRewardDue = false;
        Save.UserInfo_UseAdKeyCount();
        ShowVideoOffer();
        Debugger.Log($"Key Reward adCount : {adCount}");
        var request = NetManager.GetItemPacket([new(PropType.eCurrency, (int)CurrencyType.Key, adCount)]);
        request.m_nPacketType = (ushort)CReqItemPacket.eItemType.EAdGetLifeType;
        // The gain is played and the window closed without waiting for the answer, which just
        // decides whether REWARD is reported.
        NetManager.SendInternal(request, SendType.eUDP, OnRewardRecorded);
        CurrencyFlyCtrl.PlayGet(CurrencyType.Key, adCount);
        Leave();
    }

    void OnRewardRecorded(NetResponse response)
    {
        if (!response.IsSuccess)
            return;
        ReportVideo("REWARD");
        Debugger.Log($"Key Reward adCount : {adCount} success");
    }

    public void onClose(AdsDriver sender, string networkName)
    {
        AdsRequestHelper.DebugLog("Key onClose");
        // The reward may be told shortly after the close, so the check waits a tenth of a second.
        // A flag still set then counts as a video left early. It is not cleared here, so a later
        // reward would still pay.
        this.After(
            LateRewardSeconds,
            () =>
            {
                if (isRewardDue)
                    ReportVideo("CLOSE_BEFORE");
            }
        );
    }

    public void onRequest(AdsDriver sender, string networkName) => AdsRequestHelper.DebugLog("Key onRequest");

    public void onLoad(AdsDriver sender, string networkName) => AdsRequestHelper.DebugLog("Key onLoad");

    public void onFail(AdsDriver? sender, string msg) => AdsRequestHelper.DebugLog("Key onFail");

    public void onOpen(AdsDriver sender, string networkName) => AdsRequestHelper.DebugLog("Key onOpen");

    public void onClick(AdsDriver sender, string networkName) => AdsRequestHelper.DebugLog("Key onClick");

    static void ReportVideo(string step) =>
        SdkManager.send_event_ad(ADSource.eKey, step, coins: 0, gems: 0, result: "", reason: "");
}
