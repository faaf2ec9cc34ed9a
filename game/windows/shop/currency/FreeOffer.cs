using Engine.Interface;

namespace Kilnheart;

/// <summary>The shop's card for a gift of the day.</summary>
public abstract class FreeOffer(DailyGift gift, string titleId) : Component
{
    public Label text_title = null!;
    public Label text_count = null!;
    public Label Text_Amount = null!;
    public ButtonCtrl btn_Ads = null!;

    public void Refresh()
    {
        btn_Ads.SetEnable(gift.Left > 0);
        OnLanguageChange();
    }

    public void OnLanguageChange()
    {
        text_title.Text = Say(titleId);
        text_count.Text = Say("Camp_Donate_Num") + gift.Left;
    }

    protected override void Created()
    {
        Text_Amount.Text = $"x{Digits.Grouped(gift.Amount)}";
        btn_Ads.onClick = OnClick;
    }

    // The shop's page and its window each have a card of it: what this one shows may be out of date.
    void OnClick()
    {
        Refresh();
        if (gift.Left > 0)
            VideoPlace.FreeCurrency.Play(Grant);
    }

    void Grant()
    {
        gift.Take(times: 1, updateui: false);
        CurrencyFlyCtrl.PlayGet(gift.Currency, gift.Amount);
        Refresh();
    }
}
