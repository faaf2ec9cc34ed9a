using Engine.Interface;

namespace Kilnheart;

public sealed class EquipBuyInfoMediator() : MediatorBase("EquipBuyInfoUIPanel");

public sealed class EquipBuyInfoProxy(EquipBuyInfoProxy.Transfer data) : Proxy(nameof(EquipBuyInfoProxy), data)
{
    public sealed class Transfer
    {
        public required BlackItemOnectrl itemone;

        /// <summary>Buys the offer; the window is closed by then.</summary>
        public Action<BlackItemOnectrl>? callback;
    }
}

/// <summary>One offer of the mystic shop before it is bought. The window itself buys nothing.</summary>
public sealed class EquipBuyInfoUICtrl : MediatorCtrlBase
{
    public Image Title = null!;
    public Label Text_Title = null!;
    public ShowpieceCtrl Showpiece = null!;
    public Label Text_Info = null!;
    public Label Text_Attribute = null!;
    public GoldTextCtrl Price = null!;
    public ButtonCtrl Button_Buy = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    EquipBuyInfoProxy.Transfer? mTransfer;

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Buy.onClick = Buy;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(EquipBuyInfoProxy), nameof(EquipBuyInfoUICtrl), ref mTransfer))
            Leave();
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name == NotifyConst.PUB_UI_UPDATE_CURRENCY)
            Price.UpdateTextRed();
    }

    public override void OnLanguageChange()
    {
        if (mTransfer?.itemone.mData is not { } offer)
            return;
        var piece = new LocalSave.EquipOne { EquipID = offer.ProductId, bNew = false };
        Title.Sprite = ShowpieceCtrl.RibbonOf(piece);
        Text_Title.Text = piece.NameString;
        Showpiece.Show(piece);
        Text_Info.Text = piece.InfoString;
        Text_Attribute.Text = string.Join('\n', LocalModelManager.Instance.Equip_equip.GetEquipShowAttrs(piece));
        Price.SetCurrencyType(offer.PriceType);
        Price.UseTextRed();
        Price.SetValue(offer.Price);
    }

    void Buy()
    {
        Leave();
        mTransfer?.callback?.Invoke(mTransfer.itemone);
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_EquipBuyInfo);
}

public sealed class EquipBuyInfoExample : WindowExample
{
    public override void Open()
    {
        var offer = new BlackItemOnectrl { mData = LocalModelManager.Instance.Shop_MysticShop.GetAllBeans()[0] };
        WindowUI.Reopen(WindowID.WindowID_EquipBuyInfo, new EquipBuyInfoProxy(new() { itemone = offer }));
    }
}
