/*
 * Shows what one item of the bag is and, for a consumable, a button to the window that uses it.
 * Open wraps a Transfer in a proxy, OnOpen takes it into mTransfer, and OnLanguageChange fills the
 * window from it. The button hands the same Transfer to ItemUseUICtrl, so the item and its OnClose
 * callback travel on together; the callback isn't run here.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class ItemInfoMediator() : MediatorBase("ItemInfoUIPanel");

/// <summary>For the window that tells of an item, and for the one that uses it.</summary>
public sealed class ItemInfoModuleProxy(ItemInfoModuleProxy.Transfer data) : Proxy(nameof(ItemInfoModuleProxy), data)
{
    public sealed class Transfer
    {
        public required LocalSave.TreasureCurrencyOne one;

        /// <summary>Runs after some of it have been used.</summary>
        public Action? OnClose;
    }
}

/// <summary>What an item of the bag is, and the way to use it if it can be used.</summary>
public sealed class ItemInfoUICtrl : MediatorCtrlBase
{
    public Image Title = null!;
    public Label Text_Title = null!;
    public ShowpieceCtrl Showpiece = null!;
    public Label Text_Quality = null!;
    public Label Text_Facts = null!;
    public Label Text_Story = null!;
    public Node Buttons = null!;
    public ButtonCtrl Button_Use = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    ItemInfoModuleProxy.Transfer? mTransfer;

    public static void Open(ItemInfoModuleProxy.Transfer transfer) =>
        WindowUI.Reopen(WindowID.WindowID_ItemInfo, new ItemInfoModuleProxy(transfer));

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Use.onClick = () =>
        {
            Leave();
            ItemUseUICtrl.Open(mTransfer!);
        };
    }

    public override void OnOpen()
    {
        // CharUICtrl closes the power pop-up in ShowInfo, but a tap on an item bypasses that
        // method and comes straight here, so this window has to do it.
        WindowUI.CloseWindow(WindowID.WindowID_Power);
        if (!WindowArguments.Take(nameof(ItemInfoModuleProxy), nameof(ItemInfoUICtrl), ref mTransfer))
            Leave();
    }

    public override void OnLanguageChange()
    {
        // When nothing could be taken from the arguments there is no item, and the window is left
        // as it is.
        if (mTransfer?.one is not { } item)
            return;
        Title.Sprite = ShowpieceCtrl.RibbonOf(item);
        Text_Title.Text = item.Name;
        Showpiece.Show(item);
        Text_Quality.Text = item.QualityString;
        Text_Quality.Colour = item.QualityColor;
        Text_Facts.Text =
            $"{SayValue("EquipUI_Count", item.Count)}\n{SayValue("Camp_SkillType", Say(item.TypeString))}";
        Text_Story.Text = Say($"物品描述{item.Id}");
        // Items of other types are only described, since the use button sits inside Buttons.
        Buttons.Active = item.Type == ItemType.Consumables;
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_ItemInfo);
}

public sealed class ItemInfoExample : EquipmentExample
{
    public override void Open() => ItemInfoUICtrl.Open(new() { one = new() { Id = Pouch } });
}
