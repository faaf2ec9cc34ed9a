namespace TableTool;

[Table(nameof(GoodID))]
public sealed partial class Goods_food
{
    /// <summary>Key.</summary>
    public int GoodID { get; set; }
    public string Notes { get; set; } = "";
    public string DropSound { get; set; } = "";

    /// <summary>Sound where the hero takes it, or 0.</summary>
    public int GetSound { get; set; }

    /// <summary>Attribute texts for whoever takes it.</summary>
    public string[] Values { get; set; } = [];
}
