using Engine.Interface;

namespace Kilnheart;

/// <summary>The second wheel of the wheel of fortune's window. It spins for a video, a few times a day.</summary>
public sealed class AdTurnTableCtrl : Component, AdsRequestHelper.AdsCallback
{
    const float SecondsForDiamonds = 1.8f;
    const float LateRewardSeconds = .1f;
    const ushort ExtraSpinPacket = 19;
    static readonly int[] qualities = [1, 1, 1, 3, 3, 4];

    public GameTurnTableCtrl mTurnCtrl = null!;
    public ButtonCtrl Button_Ad = null!;
    public ButtonCtrl Button_Cancel = null!;
    public Label Text_Last = null!;
    public Node Buttons = null!;
    public Action? onClickClose;

    /// <summary>Its last prize has been granted.</summary>
    public Action? Done;

    static LocalSave Save => LocalSave.Instance;

    /// <summary>While the day has a spin left, or this offer has begun before a restart.</summary>
    public static bool IsOffered(string offer) =>
        Save.BattleIn_GetOpenOffer(offer) != null || Save.BattleAd_CanShow() && VideoPlace.ExtraSpin.IsOffered();

    public void Open(string offer, Stage_Level_stagechapter chapter)
    {
        Node.Active = true;
        show_close(false);
        Text_Last.Text = SayValue("key_ad_count", Save.BattleAd_Get());
        Chance.Replay(
            Save.BattleIn_GetSeedOf(offer),
            () => mTurnCtrl.Prepare(offer, () => TurnTableData.OfChapter(chapter.AdTurn, qualities, withItems: true))
        );
    }

    /// <summary>It stands before the player, who may spin it now.</summary>
    public void Begin()
    {
        if (mTurnCtrl.SpinsDone > 0)
            mTurnCtrl.GoOn();
        else
            show_close(true);
    }

    public void show_close(bool show) => Buttons.Active = show;

    protected override void Created()
    {
        Button_Ad.SetDepondNet(true);
        Button_Ad.onClick = () => VideoPlace.ExtraSpin.Play(Spin);
        Button_Cancel.onClick = () => onClickClose?.Invoke();
        mTurnCtrl.Granted = OnGranted;
        mTurnCtrl.TurnEnd = OnTurnEnd;
    }

    protected override void Enabled() => AdsRequestHelper.getRewardedAdapter().AddCallback(this);

    protected override void Disabled()
    {
        AdsRequestHelper.getRewardedAdapter().RemoveCallback(this);
        Tweens.Kill(this);
    }

    public void onReward(AdsDriver sender, string networkName) => Spin();

    public void onClose(AdsDriver sender, string networkName) =>
        Tweens.Sequence(this).Unscaled().Wait(LateRewardSeconds).Call(ReportIfUnrewarded);

    void ReportIfUnrewarded()
    {
        if (Buttons.Active)
            SdkManager.send_event_ad(ADSource.eTurntable, "CLOSE_BEFORE", coins: 0, gems: 0, result: "", reason: "");
    }

    void Spin()
    {
        if (!Buttons.Active)
            return;
        show_close(false);
        mTurnCtrl.Spin();
    }

    // Whoever closes the game before it stops finds the same wheel again.
    void OnGranted()
    {
        if (mTurnCtrl.SpinsDone == 1)
            Save.BattleAd_Use();
        if (!mTurnCtrl.HasSpinLeft)
            Done?.Invoke();
    }

    void OnTurnEnd(TurnTableData prize)
    {
        int coins = prize.type == TurnTableType.Gold ? (int)prize.value : 0;
        int gems = prize.type == TurnTableType.Diamond ? (int)prize.value : 0;
        var request = NetManager.GetItemPacket(null);
        request.m_nPacketType = ExtraSpinPacket;
        NetManager.SendInternal(
            request,
            SendType.eUDP,
            _ => SdkManager.send_event_ad(ADSource.eTurntable, "REWARD", coins, gems, result: "", reason: "")
        );
        Tweens.Sequence(this).Unscaled().Wait(gems > 0 ? SecondsForDiamonds : 0).Call(() => onClickClose?.Invoke());
    }
}
