namespace TableTool;

public partial class Goods_food
{
    /// <summary>What the pickup changes at whoever takes it. Read once a row.</summary>
    public List<Goods_goods.GoodData> Changes =>
        field ??= [.. Values.Select(static text => Goods_goods.GetGoodData(text))];

    /// <summary>Reads the changes now, instead of at their first use.</summary>
    public void DealGoodsData() => _ = Changes;

    public static int GetSymbol(string? s) => Goods_goods.GetSymbol(s);
}
