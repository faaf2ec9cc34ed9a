namespace TableTool;

[Table(10, nameof(ItemID))]
public sealed partial class Shop_item
{
    /// The potion id.
    public int ItemID { get; set; }
    public int Type { get; set; }
    /// Quality shown with the potion's notice.
    public int Quality { get; set; }
    /// 1: the potion applies EffectArgs.
    public int EffectType { get; set; }
    /// For EffectType 1: attribute changes, each an attribute expression of  applied to the hero.
    public string[] EffectArgs { get; set; } = [];
}

[Table(25, nameof(ID))]
public sealed partial class Shop_MysticShop
{
    /// The offer.
    public int ID { get; set; }
    /// The stages.
    public int[] Stage { get; set; } = [];
    /// The shop type.
    public int ShopType { get; set; }
    /// The shelf positions.
    public int[] Position { get; set; } = [];
    public int ProductType { get; set; }
    /// The equipment id sold.
    public int ProductId { get; set; }
    /// How many pieces of it.
    public int ProductNum { get; set; }
    /// Currency of the price: 1 gold, 2 diamonds.
    public int PriceType { get; set; }
    /// The price.
    public int Price { get; set; }
    /// Weight of the offer in the draw for each of its positions.
    public int Weights { get; set; }
    public int AdProb { get; set; }
}

[Table(50, nameof(ID))]
public sealed partial class Shop_MysticShopShow
{
    /// The stage.
    public int ID { get; set; }
    /// The chance out of 10000 that the shop shows up at a door: the chance at the start of the stage and again after each time it shows up.
    public int ShowProb { get; set; }
    /// Added to the chance after each door at which the shop did not show up, and after each door of a run in which it already showed up.
    public int AddProb { get; set; }
    /// Exactly two room numbers: the first and the last room at whose door the shop can appear.
    public int[] ShowRoom { get; set; } = [];
    /// Weights of the shop types of the stage: entry i.
    public int[] ShopTypeProb { get; set; } = [];
}

[Table(55, nameof(ID))]
public sealed partial class Shop_ReadyShop
{
    public int ID { get; set; }
    public int ProductType { get; set; }
    /// The Shop_item id offered.
    public int ProductId { get; set; }
    public int ProductNum { get; set; }
    /// Currency of the price: 1 gold, 2 diamonds, any other value free.
    public int PriceType { get; set; }
    /// The price.
    public int Price { get; set; }
}

[Table(57, nameof(ID))]
public sealed partial class Shop_Shop
{
    public int ID { get; set; }
    public int ShopType { get; set; }
    public int[] ShowCond { get; set; } = [];
    public int[] CloseCond { get; set; } = [];
    public int Position { get; set; }
    public int ProductType { get; set; }
    public int ProductId { get; set; }
    public int ProductNum { get; set; }
    public int PriceType { get; set; }
    /// Diamond price of the row.
    public float Price { get; set; }
}

[Table(66, nameof(ID))]
public sealed partial class Shop_Gold
{
    public int ID { get; set; }
    /// The player's highest level from which this row's rate applies.
    public int Level { get; set; }
    /// Gold bought by one diamond.
    public int Price { get; set; }
}

[Table(80, nameof(Id), Property = "BlackShop_BlackShopModel")]
public sealed partial class BlackShop_BlackShop
{
    public int Id { get; set; }
    /// The equipment ids the black shop can offer.
    public int[] EquipId { get; set; } = [];
    /// Weight of each id, same index.
    public int[] Weight { get; set; } = [];
    /// The stage.
    public int UnlockStage { get; set; }
    /// Currency of each offer's price, same index: 1 gold, any other value diamonds.
    public int[] CostType { get; set; } = [];
    /// Price of each offer, same index.
    public int[] CostNum { get; set; } = [];
}
