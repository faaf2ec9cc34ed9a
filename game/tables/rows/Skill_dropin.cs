namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Skill_dropin
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>How readily it comes.</summary>
    public int Weight { get; set; }
}
