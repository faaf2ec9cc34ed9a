namespace TableTool;

[Table(nameof(EventID))]
public sealed partial class Room_eventdemontext2lose
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Text id of what is lost, behind the amount.</summary>
    public string Content1 { get; set; } = "";
    public string Content2 { get; set; } = "";
    public string Image1 { get; set; } = "";

    /// <summary>The row of Goods_food that takes it; its first text is a share of the health.</summary>
    public int LoseID { get; set; }
}
