namespace TableTool;

/// <summary>
/// Offers by the type of the shop. Nothing is sold from here yet: the merchant's window takes those of
/// BlackShop_BlackShop.
/// </summary>
[Table(nameof(ID))]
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
