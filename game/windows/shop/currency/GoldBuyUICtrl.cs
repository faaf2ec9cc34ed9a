using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class GoldBuyMediator() : MediatorBase("GoldBuyUIPanel");

/// <summary>Offers the gold that an action lacks for diamonds, and then lets the asking window try again.</summary>
public sealed class GoldBuyUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Count = null!;
    public GoldTextCtrl mDiamondCtrl = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    GoldBuyModuleProxy.Transfer? mTransfer;
    long needdiamond;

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
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take("GoldBuy", nameof(GoldBuyUICtrl), ref mTransfer))
        {
            Leave();
            return;
        }
        SoundUIType.ePopUI.Play();
        needdiamond = Formula.GetNeedDiamond(mTransfer.gold);
        Text_Count.Text = Digits.Grouped(mTransfer.gold);
        mDiamondCtrl.SetValue(needdiamond.ToString());
    }

    public override void OnClose() => mTransfer = null;

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("金币不足标题");
        Text_Content.Text = Say("金币不足描述");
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
