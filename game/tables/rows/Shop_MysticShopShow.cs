namespace TableTool;

[Table(nameof(ID))]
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
