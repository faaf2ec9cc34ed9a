using GameProtocol;

namespace Kilnheart;

public sealed class EventFirstShopMediator() : MediatorBase("EventFirstShopUIPanel");

public sealed class EventFirstShopExample() : RunExample(WindowID.WindowID_EventFirstShop);

/// <summary>Potions that last for the run. Each is sold once in it.</summary>
public sealed class EventFirstShopUICtrl() : EventUICtrl(WindowID.WindowID_EventFirstShop)
{
    const int PlainPotion = 1;
    const int SurprisePotion = 2;

    public FirstItemOnectrl[] Offer = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    protected override bool HasOpeningSound => false;

    public override void OnInit()
    {
        foreach (var (index, offer) in Offer.Index())
            offer.Button_Buy.onClick = () => Buy(index);
        Button_Close.onClick = Button_Shadow.onClick = Leave;
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            foreach (var offer in Offer)
                offer.Price.UpdateTextRed();
    }

    protected override bool Begin(EntityHero hero)
    {
        var rows = Tables.Shop_ReadyShop.GetAllBeans();
        foreach (var (index, offer) in Offer.Index())
        {
            offer.Node.Active = index < rows.Count;
            if (offer.Node.Active)
                offer.Init(rows[index], IsBought(index));
        }
        ShowCurrency();
        return true;
    }

    // The run's record remembers it through a restart, the run itself in modes that have no record.
    static bool IsBought(int index) =>
        Save.BattleIn_GetFirstShop()[index] || GameLogic.BattleData.GetFirstShopBuy(index);

    void Buy(int index)
    {
        if (IsBought(index))
        {
            TipsUIManager.Instance.Show(ETips.Tips_AlreadyBuy);
            return;
        }
        var row = Offer[index].mData;
        var currency = (CurrencyType)row.PriceType;
        if (!TryPay(currency, row.Price, CoinExchangeSource.EFIRST_SHOP, () => Buy(index)))
            return;
        Report(currency, row.Price);
        var bought = Save.BattleIn_GetFirstShop();
        bought[index] = true;
        Save.BattleIn_UpdateFirstShop(bought);
        GameLogic.BattleData.SetFirstShopBuy(index);
        Offer[index].ShowBought(true);
        if (PotionOf(row.ProductId) is { } potion)
            GetOnePotion(potion);
        else
            TipsUIManager.Instance.Show(Say("GameTurn_EmptyTitle"));
    }

    static void Report(CurrencyType currency, int price)
    {
        var kind =
            currency == CurrencyType.Gold
                ? CLifeTransPacket.eLifeTransType.ETransCoinToPotion
                : CLifeTransPacket.eLifeTransType.ETransDiamondToPotion;
        var request = new CLifeTransPacket
        {
            m_nType = (byte)kind,
            m_nTransID = Save.SaveExtra.GetTransID(),
            m_nMaterial = (ushort)price,
        };
        NetManager.SendInternal(request, SendType.eForceOnce, static _ => { });
    }

    /// <summary>None when a surprise turns out to be nothing.</summary>
    Shop_item? PotionOf(int product) =>
        Tables.Shop_item.GetBeanById(product) switch
        {
            { EffectType: PlainPotion } potion => potion,
            { EffectType: SurprisePotion } surprise => Tables.Shop_item.GetBeanById(
                Chance.Replay(Save.BattleIn_GetSeedOf(OfferName), () => Draw(surprise.EffectArgs))
            ),
            _ => null,
        };

    /// <summary>Entries read "weight,potion".</summary>
    static int Draw(string[] entries)
    {
        var potions = new WeightRandom();
        foreach (string entry in entries)
            if (entry.Split(',') is [var first, var second] && int.TryParse(first, out int weight))
                potions.Add(int.TryParse(second, out int potion) ? potion : 0, weight);
        return potions.GetAllWeight() > 0 ? potions.GetRandom() : 0;
    }

    static void GetOnePotion(Shop_item potion)
    {
        foreach (string effect in potion.EffectArgs)
            GameLogic.Self?.m_EntityData.ExcuteAttributes(effect);
        Save.BattleIn_UpdatePotions(potion.ItemID);
        TipsUIManager.Instance.ShowPotion(potion.ItemID, potion.Quality);
    }
}
