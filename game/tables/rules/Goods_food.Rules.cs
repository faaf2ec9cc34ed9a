using Kilnheart;

namespace TableTool;

public partial class Goods_food
{
    readonly List<Goods_goods.GoodData> list = [];

    public static int GetSymbol(string? s) => Goods_goods.GetSymbol(s);

    public static void GetAttribute(EntityBase entity, Goods_goods.GoodData data) =>
        Goods_goods.GetAttribute(entity, data);

    public static void GetAttribute(EntityBase entity, string text) => Goods_goods.GetAttribute(entity, text);

    public void DealGoodsData() => Goods_goods.Parse(Values, list);

    public void DeadGoods(EntityBase entity) => Goods_goods.Apply(entity, list);

    public void GetGoods(EntityBase entity)
    {
        DealGoodsData();
        DeadGoods(entity);
    }
}
