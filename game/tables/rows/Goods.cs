namespace TableTool;

[Table(1, nameof(GoodID))]
public sealed partial class Goods_food
{
    /// Key.
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    public string DropSound { get; set; } = "";
    /// Sound where the hero takes it, or 0.
    public int GetSound { get; set; }
    /// Attribute texts for whoever takes it.
    public string[] Values { get; set; } = [];
}

[Table(33, nameof(GoodID))]
public sealed partial class Goods_goods
{
    /// Key: the number in maps. Its class ends with it.
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    /// The kind of cell: below 100 blocks walkers, 100 to 199 water, 200 to 299 trap, 300 to 399 food, 400 to 899 equipment, from 900 free.
    public int GoodsType { get; set; }
    /// 0 is drawn by its depth in the room; anything else lies on the ground.
    public int Ground { get; set; }
    public string DropSound { get; set; } = "";
    public int GetSound { get; set; }
    /// Cells that it covers to the right, its own included.
    public int SizeX { get; set; }
    /// Cells that it covers upward, its own included.
    public int SizeY { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }
    /// Attribute texts for whoever takes it.
    public string[] Args { get; set; } = [];
}

[Table(60, nameof(CheckID))]
public sealed partial class Goods_water
{
    /// Key: the nine cells around and with the water, row by row: 1 water, 0 not, _ either.
    public string CheckID { get; set; } = "";
    /// Pictures to draw from.
    public int[] WaterID { get; set; } = [];
}
