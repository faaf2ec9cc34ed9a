namespace TableTool;

[Table(nameof(GoodID))]
public sealed partial class Goods_goods
{
    /// <summary>Key: the number in maps. Its class ends with it.</summary>
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>
    /// The kind of cell: below 100 blocks walkers, 100 to 199 water, 200 to 299 trap, 300 to 399 food, 400 to 899
    /// equipment, from 900 free.
    /// </summary>
    public int GoodsType { get; set; }

    /// <summary>Not 0 lies on the ground. Only flat pictures needed to be told: clay has a depth of its own.</summary>
    public int Ground { get; set; }
    public string DropSound { get; set; } = "";
    public int GetSound { get; set; }

    /// <summary>Cells that it covers to the right, its own included.</summary>
    public int SizeX { get; set; }

    /// <summary>Cells that it covers upward, its own included.</summary>
    public int SizeY { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }

    /// <summary>Attribute texts for whoever takes it.</summary>
    public string[] Args { get; set; } = [];
}
