/*
 * Rows keyed by ID that name a product by type, id and number, with its price.
 */
namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Shop_Shop
{
    /// <summary>Key. 101, 102 and 103 are the gold packs.</summary>
    public int ID { get; set; }
    public int ShopType { get; set; }
    /// <summary>
    /// Empty unless set, so it can be looped over without a null check.
    /// </summary>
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
