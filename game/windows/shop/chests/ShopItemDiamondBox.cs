using Engine.Interface;
using static Kilnheart.LocalSave;

namespace Kilnheart;

/// <summary>A chest's card in the shop: its countdown, a button for one and a button for ten.</summary>
public sealed class ShopItemDiamondBox : Component
{
    const int GuideAtChest = 1;
    const int GuideDone = 2;

    public TimeBoxType mBoxType = TimeBoxType.BoxChoose_DiamondNormal;
    public Label Text_Title = null!;
    public Label Text_BoxContent = null!;
    public ChestButtonCtrl Button_Get = null!;
    public ChestButtonCtrl Button_Sure = null!;
    public CountDownCtrl mCountDownCtrl = null!;

    (long SecondsLeft, int Daily, int Banked, int Credits) shown;

    DiamondChest Chest => new(mBoxType);

    public void Init()
    {
        var one = new ChestPurchase(Chest);
        Button_Get.Button.onClick = () =>
        {
            if (!Chest.IsLarge)
                LocalSave.Instance.mGuideData.SetIndex(GuideDone);
            one.OpenFirst();
        };
        Button_Sure.Button.onClick = new ChestPurchase(Chest.Ten).OpenFirst;
        Refresh(ChestTimer.Advance(Chest));
        if (!Chest.IsLarge)
            LocalSave.Instance.mGuideData.CheckDiamondBox(Button_Get.Node, GuideAtChest);
    }

    public void OnLanguageChange()
    {
        Text_Title.Text = Say(Chest.NameId);
        Text_BoxContent.Text = Say(
            Chest.IsLarge ? "shopui_diamondbox_content_large" : "shopui_diamondbox_content_normal"
        );
        Refresh(shown.SecondsLeft);
    }

    protected override void Frame()
    {
        long secondsLeft = ChestTimer.Advance(Chest);
        if (shown != (secondsLeft, Chest.DailyOpens, Chest.BankedOpens, Chest.Credits))
            Refresh(secondsLeft);
    }

    void Refresh(long secondsLeft)
    {
        var chest = Chest;
        shown = (secondsLeft, chest.DailyOpens, chest.BankedOpens, chest.Credits);
        Button_Get.Show(chest, chest.Prices[0], badge: shown.Daily + shown.Banked + shown.Credits);
        Button_Sure.Show(chest.Ten, chest.Ten.Prices[0], badge: 0);
        mCountDownCtrl.Show(secondsLeft > 0 && shown.Daily == 0);
        mCountDownCtrl.Refresh((ulong)secondsLeft, 1 - (float)secondsLeft / chest.SecondsPerFreeOpen);
        mCountDownCtrl.Text_Time.Text = Say("diamondbox1_freetime", mCountDownCtrl.GetTimeString());
    }

    static string Say(string tid, params object[] args) => GameLogic.Hold.Language.GetLanguageByTID(tid, args);
}
