using Engine.Interface;

namespace Kilnheart;

/// <summary>A fixed amount for each rewarded video, five times a day.</summary>
/// <param name="countKey">Where the number of videos is stored.</param>
/// <param name="dayKey">Where the day of that number is stored.</param>
public abstract class FreeOffer(CurrencyType currency, int amount, string titleId, string countKey, string dayKey)
    : Component
{
    const int MostVideos = 5;

    public Label text_title = null!;
    public Label text_count = null!;
    public Label Text_Amount = null!;
    public ButtonCtrl btn_Ads = null!;

    int nowCount;

    static LocalSave Save => LocalSave.Instance;

    public void Refresh()
    {
        if (Save.NewDay(dayKey))
            UPlayerUtils.Save(countKey, 0);
        nowCount = UPlayerUtils.GetInt(countKey, 0);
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

    // The shop's page and its window each have a card of it: what this one shows may be out of date.
    void OnClick()
    {
        Refresh();
        if (nowCount < MostVideos)
            VideoPlace.FreeCurrency.Play(Grant);
    }

    void Grant()
    {
        UPlayerUtils.Save(countKey, nowCount + 1);
        if (currency == CurrencyType.Gold)
            Save.Modify_Gold(amount, updateui: false);
        else
            Save.Modify_Diamond(amount, updateui: false);
        CurrencyFlyCtrl.PlayGet(currency, amount);
        Refresh();
    }
}
