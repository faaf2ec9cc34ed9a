/*
 * Shows one piece, one stack of material or one gem in a window and leads on to wearing it or to
 * the forge. Open wraps a Transfer in a proxy; OnOpen takes it out into mTransfer, which the other
 * methods read. OnLanguageChange fills the texts and ends in InitNormalButton, which sets price
 * and buttons and also runs by itself on currency and connection notices. A tap on a button goes
 * through LeaveTo, which closes the window before the next step. The wearing itself is left to the
 * caller's wearcallback, and the levelling and merging to the forge.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class EquipInfoModuleMediator() : MediatorBase("EquipInfoUIPanel");

public sealed class EquipInfoModuleProxy(EquipInfoModuleProxy.Transfer data) : Proxy(nameof(EquipInfoModuleProxy), data)
{
    public enum InfoType
    {
        /// <summary>
        /// As the first value it is what a Transfer has when its type is not set, as in
        /// CharUICtrl.ShowInfo.
        /// </summary>
        eNormal,

        /// <summary>An offer of the mystic shop: its price, and nothing to do.</summary>
        eBuy,
    }

    /// <summary>Holds a piece or a gem.</summary>
    public sealed class Transfer
    {
        public LocalSave.EquipOne? one;
        public LocalSave.GemOne? gemOne;
        public InfoType type;
        public BlackItemOnectrl? buy_itemone;

        /// <summary>After the piece has got a level in this window.</summary>
        public Action? updatecallback;

        /// <summary>Wears the piece, or takes it off.</summary>
        public Action? wearcallback;

        /// <summary>The id of the text that says why the hero can't wear the piece; none if it can.</summary>
        public string? refusal;
    }
}

/// <summary>All about one piece, one stack of material or one gem, and the ways on from it.</summary>
public sealed class EquipInfoUICtrl : MediatorCtrlBase
{
    /// <summary>
    /// OnOpen starts this tutorial step and Wear ends it, so both must name the same number.
    /// </summary>
    const int WearStep = 2;

    public Image Title = null!;
    public Label Text_Title = null!;
    public ShowpieceCtrl Showpiece = null!;
    public Label Text_Quality = null!;
    public Label Text_Facts = null!;
    public Label Text_Story = null!;
    public EquipAttrUICtrl Attributes = null!;
    public GoldTextCtrl mBuyGold = null!;
    public Node Buttons = null!;
    public ButtonCtrl Button_Wear = null!;
    public Label Text_Wear = null!;
    public ButtonCtrl Button_Upgrade = null!;
    public Label Text_Upgrade = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    EquipInfoModuleProxy.Transfer mTransfer = new();

    /// <summary>The forge merges gems of all grades but the highest.</summary>
    bool IsPerfectGem => mTransfer.gemOne is { StageCanUp: false };

    public static void Open(EquipInfoModuleProxy.Transfer transfer) =>
        WindowUI.Reopen(WindowID.WindowID_EquipInfo, new EquipInfoModuleProxy(transfer));

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Wear.onClick = OnClickWear;
        Button_Upgrade.onClick = OnClickNext;
    }

    public override void OnOpen()
    {
        // Taken into a local first, so a failed Take leaves mTransfer as it was, at first the
        // empty one. The other methods can therefore read it without a null check.
        EquipInfoModuleProxy.Transfer? given = null;
        if (!WindowArguments.Take(nameof(EquipInfoModuleProxy), nameof(EquipInfoUICtrl), ref given))
        {
            Leave();
            return;
        }
        mTransfer = given;
        // Such a piece is reported but still shown: FactsOf treats it like equipment, while
        // OnLanguageChange hides its attributes.
        if (given.one is { PropType: not (EquipType.eEquip or EquipType.eMaterial) } odd)
            SdkManager.Bugly_Report(
                nameof(EquipInfoUICtrl),
                $"UpdateUI. Equip:{odd.EquipID} PropType:{odd.PropType} is not achieve!"
            );
        // The pattern on one.IsWear also fails when there is no piece, so a gem doesn't move the
        // tutorial on. Neither does a worn piece, a shop offer or a piece the hero is refused.
        if (given is { one.IsWear: false, type: EquipInfoModuleProxy.InfoType.eNormal, refusal: null })
            GameLogic.Hold.Guide.mEquip.GoNext(WearStep, Button_Wear.Node);
    }

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name is NotifyConst.PUB_UI_UPDATE_CURRENCY or NotifyConst.PUB_NETCONNECT_UPDATE)
            InitNormalButton();
    }

    public override void OnLanguageChange()
    {
        // The empty Transfer from the start has neither piece nor gem, and entry.Gem! below would
        // have nothing to read.
        if (mTransfer is { one: null, gemOne: null })
            return;
        var entry = new BagEntry(mTransfer.one, mTransfer.gemOne);
        Title.Sprite = ShowpieceCtrl.RibbonOf(entry);
        Text_Title.Text = entry.Name;
        Showpiece.Show(entry, withLevel: false);
        Text_Quality.Text = entry.QualityName;
        Text_Quality.Colour = entry.Colour;
        // Only this one refusal reddens the line with the place on the body. The line with the
        // needed level compares the levels itself, so it can be red under another refusal or none.
        Text_Facts.Text = string.Join('\n', FactsOf(entry, mTransfer.refusal == LocalSave.RefusalOfOthersWeapon));
        Text_Story.Text = entry.Piece?.InfoString ?? entry.Gem!.InfoString;
        Attributes.Node.Active = entry.Piece is null or { PropType: EquipType.eEquip };
        if (Attributes.Node.Active)
            Attributes.Init(entry);
        InitNormalButton();
    }

    /// <summary>Buys a level without the way through the forge. Gold that is missing is offered for diamonds.</summary>
    public void OnClickUpgrade()
    {
        if (mTransfer.one is not { } piece || !Checkout.IsOnline())
            return;
        var save = LocalSave.Instance;
        // A piece with 500 to pay and 320 gold at hand asks for the missing 180. At the maximum
        // this is skipped, so no diamonds are asked for a level that can't be had, and
        // Smithy.LevelUp gives the answer.
        if (!piece.IsMax && !piece.GoldEnough)
        {
            WindowUI.ShowGoldBuy(CoinExchangeSource.EEQUIP_UPGRADE, piece.NeedGold - save.GetGold(), OnGoldBuyCallback);
            return;
        }
        // Read before LevelUp, since the new level can change NeedGold, and the event at the end
        // has to report what was paid.
        int price = piece.IsMax ? 0 : piece.NeedGold;
        if (!Smithy.LevelUp(piece))
            return;
        save.SaveExtra.GetTransID();
        mTransfer.updatecallback?.Invoke();
        OnLanguageChange();
        SdkManager.send_event_equipment("UPGRADE", piece.EquipID, 0, piece.Level, EquipSource.EEquip_page, price);
    }

    /// <summary>
    /// Runs the whole purchase again, so connection, gold and maximum are checked anew and not
    /// assumed from before the exchange.
    /// </summary>
    void OnGoldBuyCallback(int diamonds) => OnClickUpgrade();

    /// <summary>
    /// The arms depend on their order: var piece matches anything, null included, so the gem's arm
    /// and the material's arm must stand before it.
    /// </summary>
    static string[] FactsOf(BagEntry entry, bool isForOtherHero) =>
        entry.Piece switch
        {
            null =>
            [
                Say("EquipUI_Postion") + Say("EquipUI_Sort_Gem"),
                Say("EquipUI_Stage") + Say("{0}星", entry.Gem!.Stage),
            ],
            { PropType: EquipType.eMaterial } stack => [SayValue("EquipUI_Count", stack.Count)],
            var piece =>
            [
                SayValue("EquipUI_Level", $"{piece.Level}/{piece.CurrentMaxLevel}"),
                RedIf(isForOtherHero, Say("EquipUI_Postion") + Say($"Equip_Name{piece.Position}") + WielderOf(piece)),
                RedIf(
                    LocalSave.Instance.GetLevel() < piece.NeedRoleLv,
                    Say("EquipUI_RoleNeed") + Say("{0}级", piece.NeedRoleLv)
                ),
            ],
        };

    static string WielderOf(LocalSave.EquipOne piece) => piece.IsWeapon ? $" · {Say($"Role_{piece.WearType}")}" : "";

    static string RedIf(bool isLacking, string text) => isLacking ? $"<color=#ff8a8a>{text}</color>" : text;

    void InitNormalButton()
    {
        // The price goes by offer, the buttons by isOffer. An eBuy Transfer that lacks buy_itemone
        // thus shows neither, and a buy_itemone without eBuy is ignored.
        bool isOffer = mTransfer.type == EquipInfoModuleProxy.InfoType.eBuy;
        var offer = isOffer ? mTransfer.buy_itemone?.mData : null;
        mBuyGold.Node.Active = offer != null;
        if (offer != null)
        {
            mBuyGold.SetCurrencyType(offer.PriceType);
            mBuyGold.UseTextRed();
            mBuyGold.SetValue(offer.Price);
        }
        Buttons.Active = !isOffer && mTransfer.one is not { PropType: EquipType.eMaterial };
        // A worn weapon can't be taken off from here, so the button goes away. Other worn pieces
        // keep it, and so does a gem, for which it opens the forge.
        Button_Wear.Node.Active = mTransfer.one is not { IsWear: true, IsWeapon: true };
        // SetGray is given true when the button has something to do, and false when a tap would
        // only bring up a tip.
        Button_Upgrade.SetGray(!IsPerfectGem);
        if (mTransfer.one is not { } piece)
        {
            Button_Wear.SetGray(true);
            Text_Wear.Text = Say("EquipUI_ButtonMosaic");
            Text_Upgrade.Text = Say("EquipUI_Combine");
            return;
        }
        Button_Wear.SetGray(mTransfer.refusal == null);
        Text_Wear.Text = Say(piece.IsWear ? "EquipUI_ButtonUnwear" : "EquipUI_ButtonWear");
        Text_Upgrade.Text = Say(piece.IsMaxLevel ? "EquipUI_ButtonMosaic" : "CardUI_Upgrade");
    }

    void OnClickNext()
    {
        if (IsPerfectGem)
            TipsUIManager.Instance.ShowText("Level_Full_Unable");
        else
            LeaveTo(Upgrade);
    }

    void OnClickWear()
    {
        if (mTransfer.refusal is { } tip)
            TipsUIManager.Instance.ShowText(tip);
        else
            LeaveTo(Wear);
    }

    /// <summary>
    /// For a gem the same button opens the forge at Mosaic. For a piece the callback serves both
    /// ways, and the page decides by IsWear whether to put it on or take it off.
    /// </summary>
    void Wear()
    {
        if (mTransfer.one == null)
        {
            OpenForge(EquipUIType.Mosaic);
            return;
        }
        GameLogic.Hold.Guide.mEquip.CurrentOver(WearStep);
        mTransfer.wearcallback?.Invoke();
    }

    /// <summary>
    /// These cases have to agree with the captions that InitNormalButton writes: Combine for a gem,
    /// Mosaic for a piece at its highest level, and otherwise the upgrade.
    /// </summary>
    void Upgrade() =>
        OpenForge(
            mTransfer.one switch
            {
                null => EquipUIType.Combine,
                { IsMaxLevel: true } => EquipUIType.Mosaic,
                _ => EquipUIType.UpLV,
            }
        );

    /// <summary>
    /// CharUICtrl.ShowInfo registers the proxy read here, and its onClose refreshes the page.
    /// Passing it on lets the forge do the same; if no such proxy is registered, onClose is null.
    /// </summary>
    void OpenForge(EquipUIType mode)
    {
        var ofPage = Facade.Instance.RetrieveProxy(nameof(EquipCombineProxy))?.Data as EquipCombineProxy.Transfer;
        EquipCombineUICtrl.Open(mode, new() { onClose = ofPage?.onClose, equipOne = mTransfer.one });
    }

    /// <summary>
    /// Closing doesn't clear mTransfer, so next can still read the piece and its callbacks
    /// afterwards.
    /// </summary>
    static void LeaveTo(Action next)
    {
        Leave();
        next();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_EquipInfo);
}

public sealed class EquipInfoExample : EquipmentExample
{
    public override void Open() => EquipInfoUICtrl.Open(new() { one = SamplePiece });
}
