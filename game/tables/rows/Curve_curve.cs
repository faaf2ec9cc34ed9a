namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Curve_curve
{
    /// <summary>Key.</summary>
    public int ID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Keys: time,value,slope before,slope after; times rise from 0 to 1.</summary>
    public string[] Values { get; set; } = [];
}
