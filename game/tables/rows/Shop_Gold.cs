namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Shop_Gold
{
    public int ID { get; set; }

    /// <summary>The best room that the player has reached, from which this row holds; rising.</summary>
    public int Level { get; set; }

    /// <summary>The gold that a diamond buys.</summary>
    public int Price { get; set; }
}
