using Engine.Drawing;

namespace Kilnheart;

/// <summary>One of the shop's three packs of gold, counted from 0. What it holds grows with the chapter.</summary>
public readonly record struct GoldPack(int Index)
{
    const int FirstRow = 101;

    public int Gold => LocalSave.Instance.mShop.get_buy_golds(Index);

    /// <summary>In diamonds.</summary>
    public int Price => LocalModelManager.Instance.Shop_Shop.get_buy_gold_diamond(Index);
    public string Name => Say($"商店_金币{FirstRow + Index}");
    public Sprite? Icon => SpriteManager.GetMain($"ic_coin_{Index + 1}");
}
