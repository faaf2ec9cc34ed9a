/*
 * Carries an offer from preview to purchase. OnClickBuy opens the equipment window on a sample and
 * hands it the offer. OnClickBuyInternal turns away what is sold or too dear and sends the
 * request, whose reply leads to Deliver or Refuse. The price leaves the save only in Deliver, and
 * each step is reported on the way.
 */
using GameProtocol;

namespace Kilnheart;

// The preview of an offer, and the purchase of one that comes from the mystic shop's table, through the server.
public sealed partial class EventBlackShopUICtrl
{
    /// <summary>Shows all about an offer. The preview itself sells nothing.</summary>
    public static void OnClickBuy(BlackItemOnectrl offer)
    {
        Report("CLICK", offer);
        // Its extras and its suit are drawn only when it has been bought.
        var sample = new LocalSave.EquipOne
        {
            EquipID = offer.mData.ProductId,
            Count = offer.mData.ProductNum,
            _addtionSkills = [],
            _suitId = 0,
        };
        EquipInfoUICtrl.Open(
            new()
            {
                one = sample,
                type = EquipInfoModuleProxy.InfoType.eBuy,
                buy_itemone = offer,
            }
        );
    }

    /// <summary>
    /// Buys the offer if it is unsold and can be paid for. It may run again for the same offer
    /// after the player has been offered gold, so its checks start from the beginning each time.
    /// </summary>
    public void OnClickBuyInternal(BlackItemOnectrl offer)
    {
        if (offer.bBuy)
        {
            TipsUIManager.Instance.Show(ETips.Tips_AlreadyBuy);
            return;
        }
        var row = offer.mData;
        // Only checks the balance. Paying here would cost the player the price even if the server
        // then refused.
        if (!CanPay(offer.Currency, row.Price, CoinExchangeSource.EBLACK_SHOP, () => OnClickBuyInternal(offer)))
        {
            // CanPay also fails when the window has closed, and then no shop may open. A lack of
            // gold has already brought up its own offer.
            if (IsOpen && offer.Currency == CurrencyType.Diamond)
                WindowUI.ShowShopSingle(ShopSingleProxy.SingleType.eDiamond);
            return;
        }
        Report("CLICK_PURCHASE", offer);
        // Both currencies are filled in, and the one not used is 0: a price of 300 in gold gives
        // 300 coins and 0 diamonds.
        var request = new CEquipTrans
        {
            m_nType = (byte)CEquipTrans.eEquipTransType.ETransBuyType,
            m_nTransID = Save.SaveExtra.GetTransID(),
            m_nCoins = (ushort)PriceIn(CurrencyType.Gold, offer),
            m_nDiamonds = (ushort)PriceIn(CurrencyType.Diamond, offer),
            m_stEquipItem = new()
            {
                m_nUniqueID = Utils.GenerateUUID(),
                m_nEquipID = (uint)row.ProductId,
                m_nLevel = 1,
                m_nFragment = (uint)row.ProductNum,
            },
        };
        // The reply is handled with the same request object, so the item put into the save has the
        // unique id that was sent to the server.
        NetManager.SendInternal(
            request,
            SendType.eForceOnce,
            response =>
            {
                if (response.IsSuccess)
                    Deliver(offer, request.m_stEquipItem);
                else
                    Refuse(offer, response);
            }
        );
    }

    /// <summary>
    /// Runs only after the server has agreed. The item, the payment and the sold mark belong
    /// together, and leaving one out would set the save against what the window shows.
    /// </summary>
    void Deliver(BlackItemOnectrl offer, CEquipmentItem item)
    {
        var row = offer.mData;
        Save.AddProp(item);
        Pay(offer.Currency, row.Price);
        MarkSold(offer);
        SdkManager.send_event_equipment("GET", row.ProductId, row.ProductNum, 1, EquipSource.EBlack_shop, 0);
        Report("FINISH", offer, "SUCCESS");
    }

    static void Refuse(BlackItemOnectrl offer, NetResponse response)
    {
        bool inGold = offer.Currency == CurrencyType.Gold;
        // Only a reply with an error has a status code to show. One without is reported under a
        // reason of its own.
        if (response.error is { } error)
        {
            TipsUIManager.Instance.ShowCode(error.m_nStatusCode, (int)offer.Currency);
            Report("FINISH", offer, "FAIL", inGold ? "CURRENCY_NOT_ENOUGH" : "DIAMOND_NOT_ENOUGH");
            return;
        }
        if (!inGold)
            TipsUIManager.Instance.Show(ETips.Tips_NetError);
        Report("FINISH", offer, "FAIL", "RESPONSE_ERROR_NULL");
    }

    /// <summary>
    /// Gives 0 for the currency the offer is not priced in, so callers can fill both fields without
    /// asking which applies.
    /// </summary>
    static int PriceIn(CurrencyType currency, BlackItemOnectrl offer) =>
        offer.Currency == currency ? offer.mData.Price : 0;

    /// <summary>
    /// The clicks leave result and reason empty; FINISH gives a result, and a reason when it
    /// failed.
    /// </summary>
    static void Report(string step, BlackItemOnectrl offer, string result = "", string reason = "") =>
        SdkManager.send_event_mysteries(
            step,
            shoptype: 0,
            offer.mIndex,
            offer.mData.ProductId,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            0,
            PriceIn(CurrencyType.Gold, offer),
            PriceIn(CurrencyType.Diamond, offer),
            result,
            reason
        );
}
