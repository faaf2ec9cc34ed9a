using Engine.Interface;
using GameProtocol;

namespace Kilnheart;

public sealed class GoldBuyActiveMediator() : MediatorBase("GoldBuyActiveUIPanel");

/// <summary>
/// Gold for fifty diamonds, traded by the server. Without one nothing changes hands, so nothing leads players here.
/// </summary>
public sealed class GoldBuyActiveUICtrl : MediatorCtrlBase
{
    const int Price = 50;
    const int DiamondErrors = 2;

    public Label Text_Title = null!;
    public Label Text_Content = null!;
    public Label Text_Count = null!;
    public GoldTextCtrl mDiamondCtrl = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    long gold;

    public override void OnInit()
    {
        Button_Close.onClick = Leave;
        Button_Shadow.onClick = Leave;
        Button_Buy.SetDepondNet(true);
        Button_Buy.onClick = Buy;
    }

    public override void OnOpen()
    {
        gold = (long)LocalModelManager.Instance.Shop_Gold.GetDiamond2Gold() * Price;
        Text_Count.Text = Digits.Grouped(gold);
        mDiamondCtrl.SetValue(Digits.Grouped(Price));
    }

    public override void OnLanguageChange()
    {
        Text_Title.Text = Say("金币购买标题");
        Text_Content.Text = Say("金币购买描述", Digits.Grouped(gold));
    }

    void Buy()
    {
        if (Checkout.HasDiamonds(Price))
            NetManager.SendInternal(GoldBuyUICtrl.RequestFor(Price, gold), SendType.eForceOnce, OnAnswer);
    }

    static void OnAnswer(NetResponse response)
    {
        if (response is { IsSuccess: true, data: CRespDimaonToCoin totals })
            TakeOver(totals);
        else if (response.error is { } error)
            TipsUIManager.Instance.ShowCode(error.m_nStatusCode, DiamondErrors);
    }

    static void TakeOver(CRespDimaonToCoin totals)
    {
        var save = LocalSave.Instance;
        long gained = totals.m_nCoins - save.GetGold();
        save.UserInfo_SetDiamond(totals.m_nDiamonds);
        save.UserInfo_SetGold(Math.Min(save.GetGold(), totals.m_nCoins));
        if (gained > 0)
        {
            save.Modify_Gold(gained, updateui: false);
            CurrencyFlyCtrl.PlayGet(CurrencyType.Gold, gained);
        }
        Leave();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_GoldBuyActive);
}
