using Engine.Interface;

namespace Kilnheart;

/// <summary>A chest's card in the shop: its countdown, a button for one and a button for ten.</summary>
public abstract class ShopItemDiamondBoxBase(DiamondChest chest) : Component
{
    public Label Text_Title = null!;
    public Label Text_BoxContent = null!;
    public ChestButtonCtrl Button_Get = null!;
    public ChestButtonCtrl Button_Sure = null!;
    public CountDownCtrl mCountDownCtrl = null!;

    (long SecondsLeft, int Daily, int Banked, int Credits) shown;

    public virtual void Init()
    {
        var one = new ChestPurchase(chest);
        Button_Get.Button.onClick = () => OnClickButton(one);
        Button_Sure.Button.onClick = new ChestPurchase(chest.Ten).OpenFirst;
        Refresh(ChestTimer.Advance(chest));
    }

    public void OnLanguageChange()
    {
        Text_Title.Text = Say(chest.NameId);
        Text_BoxContent.Text = Say(
            chest.IsLarge ? "shopui_diamondbox_content_large" : "shopui_diamondbox_content_normal"
        );
        Refresh(shown.SecondsLeft);
    }

    protected virtual void OnClickButton(ChestPurchase purchase) => purchase.OpenFirst();

    protected override void Frame()
    {
        long secondsLeft = ChestTimer.Advance(chest);
        if (shown != (secondsLeft, chest.DailyOpens, chest.BankedOpens, chest.Credits))
            Refresh(secondsLeft);
    }

    void Refresh(long secondsLeft)
    {
        shown = (secondsLeft, chest.DailyOpens, chest.BankedOpens, chest.Credits);
        Button_Get.Show(chest, chest.Prices[0], badge: shown.Daily + shown.Banked + shown.Credits);
        Button_Sure.Show(chest.Ten, chest.Ten.Prices[0], badge: 0);
        mCountDownCtrl.Show(secondsLeft > 0 && shown.Daily == 0);
        mCountDownCtrl.Refresh((ulong)secondsLeft, 1 - (float)secondsLeft / chest.SecondsPerFreeOpen);
        mCountDownCtrl.Text_Time.Text = Say("diamondbox1_freetime", mCountDownCtrl.GetTimeString());
    }
}
