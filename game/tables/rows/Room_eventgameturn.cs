namespace TableTool;

[Table(nameof(EventID))]
public sealed partial class Room_eventgameturn
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The skill that can be won.</summary>
    public int GetID { get; set; }

    /// <summary>How readily it comes; above 0.</summary>
    public int Weight { get; set; }
}
