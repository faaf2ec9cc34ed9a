/*
 * Shows one article with its name and price, and a stamp once it is bought. Init fills it and sets
 * it unsold, and Buy swaps the price for the stamp. The stamp's visibility is itself the record of
 * the sale, which bBuy reads.
 */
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
    public int mIndex { get; private set; }
    public bool bBuy => Image_Buy.Active;
    /// <summary>
    /// Whatever is not priced in gold counts as priced in diamonds.
    /// </summary>
    public CurrencyType Currency =>
        mData.PriceType == (int)CurrencyType.Gold ? CurrencyType.Gold : CurrencyType.Diamond;

    public void Init(int index, Shop_MysticShop offer)
    {
        mIndex = index;
        mData = offer;
        // An unknown product is reported and the rest is skipped. Index and data are already set
        // by then, but the item, name, price and stamp stay as they were.
        if (LocalModelManager.Instance.Equip_equip.GetBeanById(offer.ProductId) == null)
        {
            SdkManager.Bugly_Report("BlackItemOneCtrl", Utils.FormatString("Init Equip_equip:{0} is null", offer.ID));
            return;
        }
        mItem.InitEquip(offer.ProductId, offer.ProductNum);
        Text_Name.Text = new LocalSave.EquipOne { EquipID = offer.ProductId }.NameOnlyString;
        mGoldCtrl.SetCurrencyType(Currency);
        mGoldCtrl.SetValue(offer.Price);
        mGoldCtrl.UseTextRed();
        // Needed when the same node is filled again, since it may still carry a stamp.
        SetBuy(false);
    }

    public void SetCurrencyShow(bool show) => mGoldCtrl.Node.Active = show;

    public void UpdateCurrency() => mGoldCtrl.UpdateTextRed();

    public void ShowSelected(bool selected)
    {
        foreach (var mark in marks)
            mark.Active = selected;
    }

    public void Buy() => SetBuy(true);

    void SetBuy(bool bought)
    {
        SetCurrencyShow(!bought);
        Image_Buy.Active = bought;
        if (!bought)
            return;
        // Starts from nothing so that the stamp grows into place, in unscaled time so that a pause
        // does not hold it.
        Image_Buy.LocalScale = Vector3.Zero;
        Image_Buy.ScaleTo(1, StampSeconds).Ease(Ease.BackOut).Unscaled();
    }
}
