using Engine.Interface;

namespace Kilnheart;

/// <summary>One bottle of the potion seller.</summary>
public sealed class FirstItemOnectrl : Component
{
    public ButtonCtrl Button_Buy = null!;
    public GoldTextCtrl Price = null!;
    public Node alreadybuy = null!;
    public Image Image_Icon = null!;
    public Label Text_Content = null!;

    public Shop_ReadyShop mData { get; private set; } = null!;

    public void Init(Shop_ReadyShop offer, bool bought)
    {
        mData = offer;
        Text_Content.Text = Say($"药水效果描述{offer.ProductId}");
        Image_Icon.Sprite = SpriteManager.GetBattle($"ShopStart_{offer.ProductId}");
        Button_Buy.ShowCost((CurrencyType)offer.PriceType);
        Price.SetCurrencyType(offer.PriceType);
        Price.SetValue(offer.Price);
        Price.UseTextRed();
        ShowBought(bought);
    }

    public void ShowBought(bool bought)
    {
        alreadybuy.Active = bought;
        Button_Buy.Node.Active = !bought;
    }
}
