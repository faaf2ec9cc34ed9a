/*
 * Every route ends in ExcuteAttributes on the actor's m_EntityData. Rows of both tables go through
 * Apply, while a single change goes there directly and a text is first parsed by GetGoodData.
 */
namespace Kilnheart;

/// <summary>Gives the changes that tables describe to an actor.</summary>
public static class GoodsEffects
{
    extension(Goods_goods row)
    {
        public void GetGoods(EntityBase entity) => Apply(entity, row.Changes);

        public void DeadGoods(EntityBase entity) => row.GetGoods(entity);

        public static void GetAttribute(EntityBase entity, Goods_goods.GoodData data) =>
            entity.m_EntityData.ExcuteAttributes(data);

        public static void GetAttribute(EntityBase entity, string text) =>
            entity.m_EntityData.ExcuteAttributes(Goods_goods.GetGoodData(text));
    }

    extension(Goods_food row)
    {
        public void GetGoods(EntityBase entity) => Apply(entity, row.Changes);

        public void DeadGoods(EntityBase entity) => row.GetGoods(entity);
    }

    /// <summary>
    /// Serves both tables because their Changes share one type; the changes take effect in list
    /// order, and an empty list does nothing.
    /// </summary>
    static void Apply(EntityBase entity, List<Goods_goods.GoodData> changes)
    {
        foreach (var change in changes)
            entity.m_EntityData.ExcuteAttributes(change);
    }
}
