using Engine.Drawing;
using Engine.Interface;

namespace Kilnheart;

/// <summary>
/// A price in goods of the camps: their picture, and how many the player has of how many it takes. The button that it
/// stands on is grey while they are too few.
/// </summary>
public sealed class GoodsCost : Component
{
    static readonly Colour lacking = Colour.Parse("#ff8a8a");

    public Image Icon = null!;
    public Label Text_Cost = null!;

    static LocalSave.TreasureCurrencyData Owned => LocalSave.Instance.GetTreasureCurrencyInfo();

    /// <summary>Takes the goods, or tells the player that they are too few.</summary>
    public static bool TryPay(int goods, int price)
    {
        if (Owned.GetCurrencyNum(goods) < price)
        {
            TipsUIManager.Instance.ShowText("Tips_EquipMaterialNotEnough");
            return false;
        }
        Owned.AddNum(goods, -price);
        SoundUIType.eRewardPop.Play();
        return true;
    }

    public void Show(int goods, int price)
    {
        int owned = Owned.GetCurrencyNum(goods);
        Node.GetAbove<ButtonCtrl>()?.SetGray(owned >= price); // before the price gets its colour
        Icon.Grey = false; // it shows what to look for
        Icon.Sprite = new LocalSave.TreasureCurrencyOne { Id = goods }.Icon;
        Text_Cost.Text = $"{Digits.Grouped(owned)}/{price}";
        Text_Cost.Colour = owned < price ? lacking : Colour.White;
    }
}
