/*
 * Lets the player choose how many of an item to use, then takes them from the save and grants what
 * they give. Every change of the amount goes through SetAmount, which keeps it in range and brings
 * buttons and numbers up to date. Use pays with the items, hands out and shows the rewards, and
 * closes the window when none is left. It also sets hasUsedAny, without which OnClose doesn't run
 * the Transfer's callback.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class ItemUseInfoMediator() : MediatorBase("UseItemUIPanel");

/// <summary>Uses so many of an item at once. It closes when none is left.</summary>
public sealed class ItemUseUICtrl : MediatorCtrlBase
{
    public ShowpieceCtrl Showpiece = null!;
    public Label Text_Name = null!;
    public Label Text_Count = null!;
    public Label Text_UseNum = null!;
    public ButtonCtrl Button_Sub = null!;
    public ButtonCtrl Button_AddOne = null!;
    public ButtonCtrl Button_AddAll = null!;
    public ButtonCtrl Button_Use = null!;
    public ButtonCtrl Button_Close = null!;
    public ButtonCtrl Button_Shadow = null!;

    ItemInfoModuleProxy.Transfer? mTransfer;
    int amount = 1;
    bool hasUsedAny;

    int Held => mTransfer?.one.Count ?? 0;

    /// <summary>
    /// Keeps count times amount within an int, and within Rewards.MostPieces for pieces and gems.
    /// With 1000 coins in each, at most 2147483 can be used at once, which makes 2147483000. The
    /// test for a count above 0 also guards the division.
    /// </summary>
    int MostAtOnce =>
        mTransfer?.one.DropData is { count: > 0 } give
            ? (give.type is PropType.eEquip or PropType.eGem ? Rewards.MostPieces : int.MaxValue) / give.count
            : int.MaxValue;

    public static void Open(ItemInfoModuleProxy.Transfer transfer) =>
        WindowUI.Reopen(WindowID.WindowID_ItemUseInfo, new ItemInfoModuleProxy(transfer));

    public override void OnInit()
    {
        Button_Close.onClick = Button_Shadow.onClick = Leave;
        Button_Sub.onClick = () => SetAmount(amount - 1);
        Button_AddOne.onClick = () => SetAmount(amount + 1);
        Button_AddAll.onClick = () => SetAmount(Held);
        Button_Use.onClick = Use;
    }

    public override void OnOpen()
    {
        if (!WindowArguments.Take(nameof(ItemInfoModuleProxy), nameof(ItemUseUICtrl), ref mTransfer))
            Leave();
    }

    public override void OnClose()
    {
        if (hasUsedAny)
            mTransfer?.OnClose?.Invoke();
    }

    public override void OnLanguageChange()
    {
        if (mTransfer?.one is not { } item)
            return;
        Showpiece.Show(item);
        Text_Name.Text = item.Name;
        Text_Name.Colour = item.QualityColor;
        SetAmount(amount);
    }

    void SetAmount(int wanted)
    {
        int most = Math.Min(Held, MostAtOnce);
        // With 50 held and a limit of 20, Button_AddAll asks for 50 and gets 20. With none held
        // both bounds are 0, which greys the use button.
        amount = Math.Clamp(wanted, 0, most);
        Button_Sub.SetGray(amount > 0);
        Button_AddOne.SetGray(amount < most);
        Button_AddAll.SetGray(amount < most);
        Button_Use.SetGray(amount > 0);
        Text_UseNum.Text = Digits.Grouped(amount);
        Text_Count.Text = SayValue("拥有数量", Held);
    }

    void Use()
    {
        // Clamps again, as the number held may have changed since the amount was chosen: 5 chosen
        // with 3 left becomes 3.
        SetAmount(amount);
        if (amount < 1 || mTransfer!.one.DropData is not { } give)
        {
            TipsUIManager.Instance.ShowText("Count_NotEnough");
            return;
        }
        // The amount is needed here and again for the rewards, so it may be reset only after both.
        LocalSave.Instance.GetTreasureCurrencyInfo().AddNum(mTransfer.one.Id, -amount);
        List<Drop_DropModel.DropData> rewards = [new(give.type, give.id, give.count * amount)];
        NetManager.GetItemPacket(rewards, addequipmust: true).AddCurrency(isShow: true);
        WindowUI.ShowRewardSimple(rewards);
        hasUsedAny = true;
        SetAmount(0); // meant so: the window opens with it the next time
        if (Held == 0)
            Leave();
    }

    static void Leave() => WindowUI.CloseWindow(WindowID.WindowID_ItemUseInfo);
}

public sealed class ItemUseInfoExample : EquipmentExample
{
    public override void Open() => ItemUseUICtrl.Open(new() { one = new() { Id = Pouch } });
}
