using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class GoldBuyMediator() : MediatorBase("GoldBuyUIPanel");

/// <summary>
/// Offers the gold that an action lacks, and then lets the asking window try again. It costs diamonds once the gifts of the
/// day are taken.
/// </summary>
public sealed class GoldBuyUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Count = null!;
    public GoldTextCtrl mDiamondCtrl = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_Free = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    GoldBuyModuleProxy.Transfer? mTransfer;
    long needdiamond;

    /// <summary>So many gifts of gold will do, or are left today.</summary>
    int gifts;

    /// <summary>The currency bar shows the diamonds go; showing the gold is left to the caller.</summary>
    public static void Trade(long diamonds, long gold)
    {
        var save = LocalSave.Instance;
        save.UserInfo_SetGold(save.GetGold());
        save.UserInfo_SetDiamond(save.GetDiamond() - diamonds);
        save.Modify_Gold(gold, updateui: false);
    }

    /// <summary>The server's form of a trade, with the next transaction id.</summary>
    public static CDiamondToCoin RequestFor(long diamonds, long gold)
    {
        var request = new CDiamondToCoin
        {
            m_nTransID = LocalSave.Instance.SaveExtra.GetTransID(),
            m_nCoins = (uint)gold,
            m_nDiamonds = (uint)diamonds,
        };
        Debugger.Log($"Send DiamondToCoin Request {request.m_nCoins} transid {request.m_nTransID}");
        return request;
    }

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
        Button_Buy.SetDepondNet(true);
        Button_Buy.onClick = Buy;
        Button_Free.onClick = TakeGifts;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take("GoldBuy", nameof(GoldBuyUICtrl), ref mTransfer))
        {
            Leave();
            return;
        }
        SoundUIType.ePopUI.Play();
        ShowOffer(mTransfer.gold);
    }

    void ShowOffer(long missing)
    {
        var gift = DailyGift.Gold;
        int needed = (int)Math.Min(int.MaxValue, (missing + gift.Amount - 1) / gift.Amount);
        gifts = VideoPlace.FreeCurrency.IsFree() ? Math.Min(gift.Left, needed) : 0;
        needdiamond = Formula.GetNeedDiamond(missing);
        Text_Count.Text = Digits.Grouped(gifts > 0 ? gifts * gift.Amount : missing);
        mDiamondCtrl.SetValue(Digits.Grouped(needdiamond));
        Button_Free.Node.Active = gifts > 0;
        Button_Buy.Node.Active = gifts == 0;
        OnLanguageChange();
    }

    public override void OnClose() => mTransfer = null;

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("金币不足标题");
        Text_Content.Text = Say(gifts > 0 ? "Gold_GiftsLeft" : "金币不足描述");
    }

    void TakeGifts()
    {
        if (mTransfer is not { } asked || gifts == 0)
            return;
        DailyGift.Gold.Take(gifts, updateui: true);
        asked.gold -= gifts * DailyGift.Gold.Amount;
        if (asked.gold > 0)
        {
            ShowOffer(asked.gold);
            return;
        }
        Leave();
        asked.callback?.Invoke(0);
    }

    void Buy()
    {
        if (mTransfer is not { } asked || !Checkout.HasDiamonds(needdiamond))
            return;
        RequestFor(needdiamond, asked.gold); // only recorded: the trade does not wait for a server
        Trade(needdiamond, asked.gold);
        Leave(); // before the callback, which may ask for gold again
        asked.callback?.Invoke((int)needdiamond);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_GoldBuy);
}

public sealed class GoldBuyExample : WindowExample
{
    public override void Open() =>
        WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, needgold: 2350, callback: null);
}
