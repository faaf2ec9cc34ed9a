namespace TableTool;

[Table(10, nameof(ItemID))]
public sealed partial class Shop_item
{
    /// <summary>Key: the potion.</summary>
    public int ItemID { get; set; }
    public int Type { get; set; }

    /// <summary>Of the notice that shows it.</summary>
    public int Quality { get; set; }

    /// <summary>1 has effects of its own, 2 draws another potion.</summary>
    public int EffectType { get; set; }

    /// <summary>Attribute texts; or weight,potion with potion 0 for a blank.</summary>
    public string[] EffectArgs { get; set; } = [];
}

[Table(25, nameof(ID))]
public sealed partial class Shop_MysticShop
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>The chapters that it can come in.</summary>
    public int[] Stage { get; set; } = [];

    /// <summary>The type of shop, 1 to 5, which have 1, 2, 2, 3 and 3 places.</summary>
    public int ShopType { get; set; }

    /// <summary>The places that it can fill, from 1.</summary>
    public int[] Position { get; set; } = [];
    public int ProductType { get; set; }

    /// <summary>The equipment.</summary>
    public int ProductId { get; set; }

    /// <summary>How many.</summary>
    public int ProductNum { get; set; }

    /// <summary>1 gold, 2 diamonds.</summary>
    public int PriceType { get; set; }

    /// <summary>Its price.</summary>
    public int Price { get; set; }

    /// <summary>How readily it comes.</summary>
    public int Weights { get; set; }
    public int AdProb { get; set; }
}

[Table(50, nameof(ID))]
public sealed partial class Shop_MysticShopShow
{
    /// <summary>Key: the chapter.</summary>
    public int ID { get; set; }

    /// <summary>Chance out of 10000 that the shop stands at a door, at first and after each time it did.</summary>
    public int ShowProb { get; set; }

    /// <summary>What each door without it adds.</summary>
    public int AddProb { get; set; }

    /// <summary>The first and the last room that it can stand at.</summary>
    public int[] ShowRoom { get; set; } = [];

    /// <summary>Weights of the five types of shop.</summary>
    public int[] ShopTypeProb { get; set; } = [];
}

[Table(55, nameof(ID))]
public sealed partial class Shop_ReadyShop
{
    public int ID { get; set; }
    public int ProductType { get; set; }

    /// <summary>The potion, a row of Shop_item; also the number of its icon and text.</summary>
    public int ProductId { get; set; }
    public int ProductNum { get; set; }

    /// <summary>1 gold, 2 diamonds.</summary>
    public int PriceType { get; set; }

    /// <summary>Below 65536.</summary>
    public int Price { get; set; }
}

[Table(57, nameof(ID))]
public sealed partial class Shop_Shop
{
    /// <summary>Key. 101, 102 and 103 are the gold packs.</summary>
    public int ID { get; set; }
    public int ShopType { get; set; }
    public int[] ShowCond { get; set; } = [];
    public int[] CloseCond { get; set; } = [];
    public int Position { get; set; }
    public int ProductType { get; set; }
    public int ProductId { get; set; }
    public int ProductNum { get; set; }
    public int PriceType { get; set; }

    /// <summary>In whole diamonds.</summary>
    public float Price { get; set; }
}

[Table(66, nameof(ID))]
public sealed partial class Shop_Gold
{
    public int ID { get; set; }

    /// <summary>The best room that the player has reached, from which this row holds; rising.</summary>
    public int Level { get; set; }

    /// <summary>The gold that a diamond buys.</summary>
    public int Price { get; set; }
}

[Table(80, nameof(Id), Property = "BlackShop_BlackShopModel")]
public sealed partial class BlackShop_BlackShop
{
    public int Id { get; set; }

    /// <summary>The equipment that can come.</summary>
    public int[] EquipId { get; set; } = [];

    /// <summary>How readily each comes.</summary>
    public int[] Weight { get; set; } = [];

    /// <summary>The chapter.</summary>
    public int UnlockStage { get; set; }

    /// <summary>The currency of each: 1 gold, else diamonds.</summary>
    public int[] CostType { get; set; } = [];

    /// <summary>The price of each.</summary>
    public int[] CostNum { get; set; } = [];
}
