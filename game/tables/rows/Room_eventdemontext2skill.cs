namespace TableTool;

[Table(nameof(EventID))]
public sealed partial class Room_eventdemontext2skill
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Prices to draw from, rows of Room_eventdemontext2lose.</summary>
    public int[] Loses { get; set; } = [];

    /// <summary>The skill that a demon offers.</summary>
    public int GetID { get; set; }

    /// <summary>How readily it comes; above 0.</summary>
    public int Weight { get; set; }
}
