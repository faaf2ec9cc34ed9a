namespace Kilnheart;

public sealed class EventBlackShopMediator() : MediatorBase("EventBlackShopUIPanel");

public sealed class EventBlackShopExample() : RunExample(WindowID.WindowID_EventBlackShop);

/// <summary>The travelling merchant sells two pieces of equipment for the player's own gold or diamonds.</summary>
public sealed partial class EventBlackShopUICtrl() : EventUICtrl(WindowID.WindowID_EventBlackShop)
{
    public BlackItemOnectrl[] Offer = null!;
    public ButtonCtrl btn_buy = null!;
    public ButtonCtrl Button_Close = null!;

    /// <summary>None after a purchase: the player chooses anew.</summary>
    BlackItemOnectrl? selected;

    protected override bool HasOpeningSound => false;

    public override void OnInit()
    {
        foreach (var offer in Offer)
            offer.button.onClick = () => OnClickOffer(offer);
        btn_buy.onClick = OnclickBuyEquip;
        btn_buy.onDisable = OnclickBuyEquip; // it says what is sold already
        Button_Close.onClick = Leave;
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            foreach (var offer in Offer)
                offer.UpdateCurrency();
    }

    protected override bool Begin(EntityHero hero)
    {
        var shop = Tables.BlackShop_BlackShopModel;
        if (shop.GetBlackShopDataByStage(BattleModuleData.Level_CurrentStage) is not { } stock)
            return false;
        var drawn = shop.GetListEquipIds(stock, Offer.Length);
        foreach (var (index, offer) in Offer.Index())
        {
            offer.Node.Active = index < drawn.Count;
            if (offer.Node.Active)
                offer.Init(index, RowOf(drawn[index]));
        }
        var sold = Save.BattleIn_GetOpenOffer(OfferName)?.taken ?? [];
        foreach (var offer in Offer.Where(offer => sold.Contains(offer.mIndex)))
            offer.Buy();
        Select(Array.Find(Offer, IsForSale));
        ShowCurrency();
        return selected != null;
    }

    static bool IsForSale(BlackItemOnectrl offer) => offer.Node.Active && !offer.bBuy;

    static Shop_MysticShop RowOf(BlackShopEquipData drawn) =>
        new()
        {
            ProductId = drawn.Id,
            ProductNum = 1,
            PriceType = drawn.CostType,
            Price = drawn.CostNum,
        };

    /// <summary>A tap on the offer that is selected shows all about it.</summary>
    void OnClickOffer(BlackItemOnectrl offer)
    {
        if (offer == selected)
            OnClickBuy(offer);
        else
            Select(offer);
    }

    void Select(BlackItemOnectrl? chosen)
    {
        selected = chosen;
        btn_buy.SetEnable(chosen is { bBuy: false });
        foreach (var offer in Offer)
            offer.ShowSelected(offer == chosen);
    }

    void OnclickBuyEquip()
    {
        if (selected == null)
            return;
        if (selected.bBuy)
        {
            TipsUIManager.Instance.Show(ETips.Tips_AlreadyBuy);
            return;
        }
        if (!TryPay(selected.Currency, selected.mData.Price, CoinExchangeSource.EBLACK_SHOP, OnclickBuyEquip))
            return;
        Save.mEquip.AddEquipInternal(
            new()
            {
                EquipID = selected.mData.ProductId,
                Count = selected.mData.ProductNum,
                UniqueID = Utils.GenerateUUID(),
            }
        );
        MarkSold(selected);
        Select(null);
        if (!Array.Exists(Offer, IsForSale))
            Leave();
    }

    void MarkSold(BlackItemOnectrl offer)
    {
        Save.BattleIn_TakePart(OfferName, offer.mIndex, prizes: []);
        offer.Buy();
        TipsUIManager.Instance.Show(ETips.Tips_BlackShopBuy);
    }
}
