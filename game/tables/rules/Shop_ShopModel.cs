namespace TableTool;

public partial class Shop_ShopModel
{
    const int FirstPack = 101,
        Packs = 3;

    /// <summary>The price of a gold pack; 0 for one that there is not.</summary>
    public int get_buy_gold_diamond(int index) =>
        index is >= 0 and < Packs
            ? (int?)GetBeanById(FirstPack + index)?.Price ?? Prices.Missing("Shop_Shop", FirstPack + index)
            : 0;
}
