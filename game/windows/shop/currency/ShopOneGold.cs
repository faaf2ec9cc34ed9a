/*
 * Sells gold for diamonds and offers some for free. A tap on a pack opens the BuyGoldSure window
 * with the pack and a callback, and OnClickGold makes the trade when it is called.
 */
using Engine.Interface;

namespace Kilnheart;

/// <summary>The shop's section for gold: three packs for diamonds, and the free gold.</summary>
public sealed class ShopOneGold : ShopOneBase
{
    const int PurchaseLog = 4;

    public Label Text_Title = null!;
    public ShopItemGold[] Pack = [];
    public FreeGoldCoin goldCoin = null!;

    public override void Init()
    {
        goldCoin.Refresh();
        OnLanguageChange();
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("商店_金币标题");
        goldCoin.OnLanguageChange();
        foreach (var (index, cell) in Pack.Index())
        {
            // The cells are filled here and not in Init, so a change of language renews them as
            // well; Init reaches them through this method.
            cell.Init(new GoldPack(index));
            cell.OnClickButton = OnOpenWindowSure;
        }
    }

    public static void OnOpenWindowSure(GoldPack pack)
    {
        Facade.Instance.RegisterProxy(new BuyGoldSureProxy(new BuyGoldSureProxy.Transfer(pack, OnClickGold)));
        WindowUI.ShowWindow(WindowID.WindowID_BuyGoldSure);
    }

    static void OnClickGold(GoldPack pack)
    {
        // Nothing is traded or reported unless the diamonds suffice at this moment.
        if (!Checkout.HasDiamondsInShop(pack.Price, ETips.Tips_DiamondNotEnoughBuy))
            return;
        var save = LocalSave.Instance;
        int gold = pack.Gold;
        GoldBuyUICtrl.Trade(pack.Price, gold);
        USDKUtils.ULogSender.send307ProductLog(PurchaseLog, "金币", gold.ToString(), save.GetGold().ToString());
        CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, gold);
        // The reported names count from 1: the pack at index 0 is Gold1.
        SdkManager.send_event_shop($"Gold{pack.Index + 1}", gold, pack.Price, equipment: 0, continue_count: 0);
    }
}
