namespace Kilnheart;

/// <summary>
/// What <see cref="GoodsEffects"/> does with a single change, under the pickups' name too. One class can't hold both.
/// </summary>
public static class FoodEffects
{
    extension(Goods_food)
    {
        public static void GetAttribute(EntityBase entity, Goods_goods.GoodData data) =>
            Goods_goods.GetAttribute(entity, data);

        public static void GetAttribute(EntityBase entity, string text) => Goods_goods.GetAttribute(entity, text);
    }
}
