namespace TableTool;

[Table(nameof(ID))]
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
