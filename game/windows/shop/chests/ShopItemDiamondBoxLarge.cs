namespace Kilnheart;

public sealed class ShopItemDiamondBoxLarge() : ShopItemDiamondBoxBase(DiamondChest.Large);
