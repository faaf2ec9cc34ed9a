namespace TableTool;

/// Pickups that change their taker.
[Table(1, nameof(GoodID))]
public sealed partial class Goods_food
{
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    public string DropSound { get; set; } = "";
    /// Played where the hero takes it; 0 is silent.
    public int GetSound { get; set; }
    /// Attribute texts, applied in their order.
    public string[] Values { get; set; } = [];
}
