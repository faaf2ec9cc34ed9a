using Engine.Interface;

namespace Kilnheart;

public sealed class BuyGoldSureMediator() : MediatorBase("BuyGoldSureUIPanel");

public sealed class BuyGoldSureProxy(BuyGoldSureProxy.Transfer data) : Proxy("BuyGoldSureProxy", data)
{
    /// <param name="callback">The purchase.</param>
    public sealed record Transfer(GoldPack pack, Action<GoldPack> callback);
}

/// <summary>Asks before diamonds go for a pack of gold.</summary>
public sealed class BuyGoldSureUICtrl : MediatorCtrlBase
{
    public Label Text_Title = null!;
    public Label Text_Count = null!;
    public Image Image_Icon = null!;
    public GoldTextCtrl mGoldCtrl = null!;
    public ButtonCtrl Button_Sure = null!;
    public ButtonCtrl Button_Refuse = null!;
    public ButtonCtrl Button_Shadow = null!;

    BuyGoldSureProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        Button_Refuse.onClick = Leave;
        Button_Shadow.onClick = Leave;
        Button_Sure.onClick = Confirm;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take("BuyGoldSureProxy", nameof(BuyGoldSureUICtrl), ref mTransfer))
            return;
        Image_Icon.Sprite = Prize.Enlarged(mTransfer.pack.Icon);
        Text_Count.Text = Digits.Grouped(mTransfer.pack.Gold);
        mGoldCtrl.SetValue(Digits.Grouped(mTransfer.pack.Price));
    }

    public override void OnClose() => mTransfer = null;

    public override void OnLanguageChange() => Text_Title.Text = Say("buygoldui_title", mTransfer?.pack.Name ?? "");

    void Confirm()
    {
        var asked = mTransfer;
        Leave();
        asked?.callback(asked.pack);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_BuyGoldSure);
}

public sealed class BuyGoldSureExample : WindowExample
{
    public override void Open() => ShopOneGold.OnOpenWindowSure(new GoldPack(2));
}
