namespace TableTool;

[Table(nameof(CheckID))]
public sealed partial class Goods_water
{
    /// <summary>Key: the nine cells around and with the water, row by row: 1 water, 0 not, _ either.</summary>
    public string CheckID { get; set; } = "";

    /// <summary>Pictures to draw from.</summary>
    public int[] WaterID { get; set; } = [];
}
