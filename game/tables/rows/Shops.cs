namespace TableTool;

[Table(10, nameof(ItemID))]
public sealed partial class Shop_item
{
    /// Key: the potion.
    public int ItemID { get; set; }
    public int Type { get; set; }
    /// Of the notice that shows it.
    public int Quality { get; set; }
    /// 1 has effects of its own, 2 draws another potion.
    public int EffectType { get; set; }
    /// Attribute texts; or weight,potion with potion 0 for a blank.
    public string[] EffectArgs { get; set; } = [];
}

[Table(25, nameof(ID))]
public sealed partial class Shop_MysticShop
{
    /// Key.
    public int ID { get; set; }
    /// The chapters that it can come in.
    public int[] Stage { get; set; } = [];
    /// The type of shop, 1 to 5, which have 1, 2, 2, 3 and 3 places.
    public int ShopType { get; set; }
    /// The places that it can fill, from 1.
    public int[] Position { get; set; } = [];
    public int ProductType { get; set; }
    /// The equipment.
    public int ProductId { get; set; }
    /// How many.
    public int ProductNum { get; set; }
    /// 1 gold, 2 diamonds.
    public int PriceType { get; set; }
    /// Its price.
    public int Price { get; set; }
    /// How readily it comes.
    public int Weights { get; set; }
    public int AdProb { get; set; }
}

[Table(50, nameof(ID))]
public sealed partial class Shop_MysticShopShow
{
    /// Key: the chapter.
    public int ID { get; set; }
    /// Chance out of 10000 that the shop stands at a door, at first and after each time it did.
    public int ShowProb { get; set; }
    /// What each door without it adds.
    public int AddProb { get; set; }
    /// The first and the last room that it can stand at.
    public int[] ShowRoom { get; set; } = [];
    /// Weights of the five types of shop.
    public int[] ShopTypeProb { get; set; } = [];
}

[Table(55, nameof(ID))]
public sealed partial class Shop_ReadyShop
{
    public int ID { get; set; }
    public int ProductType { get; set; }
    /// The potion, a row of Shop_item; also the number of its icon and text.
    public int ProductId { get; set; }
    public int ProductNum { get; set; }
    /// 1 gold, 2 diamonds.
    public int PriceType { get; set; }
    /// Below 65536.
    public int Price { get; set; }
}

[Table(57, nameof(ID))]
public sealed partial class Shop_Shop
{
    /// Key. 101, 102 and 103 are the gold packs.
    public int ID { get; set; }
    public int ShopType { get; set; }
    public int[] ShowCond { get; set; } = [];
    public int[] CloseCond { get; set; } = [];
    public int Position { get; set; }
    public int ProductType { get; set; }
    public int ProductId { get; set; }
    public int ProductNum { get; set; }
    public int PriceType { get; set; }
    /// In whole diamonds.
    public float Price { get; set; }
}

[Table(66, nameof(ID))]
public sealed partial class Shop_Gold
{
    public int ID { get; set; }
    /// The best room that the player has reached, from which this row holds; rising.
    public int Level { get; set; }
    /// The gold that a diamond buys.
    public int Price { get; set; }
}

[Table(80, nameof(Id), Property = "BlackShop_BlackShopModel")]
public sealed partial class BlackShop_BlackShop
{
    public int Id { get; set; }
    /// The equipment that can come.
    public int[] EquipId { get; set; } = [];
    /// How readily each comes.
    public int[] Weight { get; set; } = [];
    /// The chapter.
    public int UnlockStage { get; set; }
    /// The currency of each: 1 gold, else diamonds.
    public int[] CostType { get; set; } = [];
    /// The price of each.
    public int[] CostNum { get; set; } = [];
}
