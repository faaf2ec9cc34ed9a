using Kilnheart;

namespace Qel.Util;

/// <summary>Two rules that battle and shop share.</summary>
public static class Formula
{
    /// <summary>The share of a hit that a defence takes away, before further rules.</summary>
    public static float GetDefence(long defence) =>
        defence / ((float)(defence + GameConfig.MapGood.GetStandardDefence()) + 100);

    /// <summary>
    /// What an amount of gold costs in diamonds, by the prices of the three packs. Beyond the last pack its price goes
    /// on.
    /// </summary>
    public static long GetNeedDiamond(long gold)
    {
        var (size, price) = (LocalSave.Instance.mShop, LocalModelManager.Instance.Shop_Shop);
        for (int pack = 0; ; pack++)
        {
            long from = pack == 0 ? 0 : size.get_buy_golds(pack - 1),
                to = size.get_buy_golds(pack);
            if (gold > to && pack < 2)
                continue;
            int paid = pack == 0 ? 0 : price.get_buy_gold_diamond(pack - 1);
            return paid
                + MathQel.CeilToInt((gold - from) / (float)(to - from) * (price.get_buy_gold_diamond(pack) - paid));
        }
    }
}
