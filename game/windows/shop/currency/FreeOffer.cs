using Engine.Interface;

namespace Kilnheart;

/// <summary>A fixed amount for each rewarded video, five times. All five come back 24 hours after the last one.</summary>
/// <param name="countKey">Where the number of videos is stored.</param>
/// <param name="kind">The number under which the save keeps the time of the last video.</param>
public abstract class FreeOffer(CurrencyType currency, int amount, string titleId, string countKey, int kind)
    : Component
{
    const int MostVideos = 5;
    const long SecondsToRenewal = 24 * 3600;

    public Label text_title = null!;
    public Label text_count = null!;
    public Label Text_Amount = null!;
    public ButtonCtrl btn_Ads = null!;

    int nowCount;
    long lastTaken;

    static LocalSave Save => LocalSave.Instance;

    bool HasDayPassed => Utils.CurrentTime - lastTaken >= SecondsToRenewal;

    public void Refresh()
    {
        if (Utils.MomentOf(Save.GetFreeGoldOrDiamondTime(kind)) > Utils.CurrentTime)
            Save.SetFreeGoldOrDiamondTime(kind); // from a clock that was ahead
        lastTaken = Utils.MomentOf(Save.GetFreeGoldOrDiamondTime(kind));
        nowCount = HasDayPassed ? 0 : UPlayerUtils.GetInt(countKey, 0);
        btn_Ads.SetEnable(nowCount < MostVideos);
        OnLanguageChange();
    }

    public void OnLanguageChange()
    {
        text_title.Text = Say(titleId);
        text_count.Text = Say("Camp_Donate_Num") + (MostVideos - nowCount);
    }

    protected override void Created()
    {
        Text_Amount.Text = $"x{Digits.Grouped(amount)}";
        btn_Ads.onClick = OnClick;
    }

    protected override void Frame()
    {
        if (nowCount == 0 || !HasDayPassed)
            return;
        nowCount = 0;
        Facade.Instance.SendNotification(NotifyConst.ShopUI.UpdateUI);
    }

    // The shop's page and its window each have a card of it: what this one shows may be out of date.
    void OnClick()
    {
        Refresh();
        if (nowCount < MostVideos)
            VideoPlace.FreeCurrency.Play(Grant);
    }

    void Grant()
    {
        Save.SetFreeGoldOrDiamondTime(kind);
        UPlayerUtils.Save(countKey, nowCount + 1);
        if (currency == CurrencyType.Gold)
            Save.Modify_Gold(amount, updateui: false);
        else
            Save.Modify_Diamond(amount, updateui: false);
        CurrencyFlyCtrl.PlayGet(currency, amount);
        Refresh();
    }
}
