using Engine.Interface;

namespace Kilnheart;

/// <summary>One offer of the travelling merchant.</summary>
public sealed class BlackItemOnectrl : Component
{
    const float StampSeconds = .5f;

    public ButtonCtrl button = null!;
    public PropOneEquip mItem = null!;
    public Label Text_Name = null!;
    public GoldTextCtrl mGoldCtrl = null!;
    public Node Image_Buy = null!;

    /// <summary>What shows only on the selected offer.</summary>
    public Node[] marks = null!;

    public Shop_MysticShop mData { get; set; } = null!;
    public bool bBuy => Image_Buy.Active;
    public CurrencyType Currency =>
        mData.PriceType == (int)CurrencyType.Gold ? CurrencyType.Gold : CurrencyType.Diamond;

    public void Init(Shop_MysticShop offer)
    {
        mData = offer;
        mItem.InitEquip(offer.ProductId, offer.ProductNum);
        Text_Name.Text = new LocalSave.EquipOne { EquipID = offer.ProductId }.NameOnlyString;
        mGoldCtrl.Node.Active = true;
        mGoldCtrl.SetCurrencyType(Currency);
        mGoldCtrl.SetValue(offer.Price);
        mGoldCtrl.UseTextRed();
        Image_Buy.Active = false;
    }

    public void ShowSelected(bool selected)
    {
        foreach (var mark in marks)
            mark.Active = selected;
    }

    public void Buy()
    {
        mGoldCtrl.Node.Active = false;
        Image_Buy.Active = true;
        Image_Buy.LocalScale = Vector3.Zero;
        Image_Buy.ScaleTo(1, StampSeconds).Ease(Ease.BackOut).Unscaled();
    }
}
