namespace TableTool;

[Table(1, nameof(GoodID))]
public sealed partial class Goods_food
{
    /// The pickup's id.
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    public string DropSound { get; set; } = "";
    /// Sound id played where the hero absorbs the pickup.
    public int GetSound { get; set; }
    /// Attribute expressions applied to the actor that takes the pickup.
    public string[] Values { get; set; } = [];
}

[Table(33, nameof(GoodID))]
public sealed partial class Goods_goods
{
    /// The object's id.
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    /// The kind of cell the object makes in the room's occupancy data.
    public int GoodsType { get; set; }
    /// 0: the object's picture.
    public int Ground { get; set; }
    public string DropSound { get; set; } = "";
    public int GetSound { get; set; }
    /// The object's footprint along the grid's first axis, in cells from its own cell.
    public int SizeX { get; set; }
    /// The object's footprint along the grid's second axis, in cells from its own cell.
    public int SizeY { get; set; }
    public float OffsetX { get; set; }
    public float OffsetY { get; set; }
    /// Attribute expressions given to the actor that takes the object.
    public string[] Args { get; set; } = [];
}

[Table(60, nameof(CheckID))]
public sealed partial class Goods_water
{
    /// A pattern of nine characters, one per cell of the 3 × 3 block around a water cell, row by row in the room builder's grid: the cells at y − 1.
    public string CheckID { get; set; } = "";
    /// The tile variants for that pattern.
    public int[] WaterID { get; set; } = [];
}
