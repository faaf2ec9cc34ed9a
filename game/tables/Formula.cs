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
        const int LastPack = 2;
        var sizes = LocalSave.Instance.mShop;
        var prices = LocalModelManager.Instance.Shop_Shop;
        int pack = 0;
        while (pack < LastPack && gold > sizes.get_buy_golds(pack))
            pack++;
        long sizeBefore = pack == 0 ? 0 : sizes.get_buy_golds(pack - 1);
        int priceBefore = pack == 0 ? 0 : prices.get_buy_gold_diamond(pack - 1);
        float share = (gold - sizeBefore) / (float)(sizes.get_buy_golds(pack) - sizeBefore);
        return priceBefore + MathQel.CeilToInt(share * (prices.get_buy_gold_diamond(pack) - priceBefore));
    }
}
