namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_greedyskill
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>0 the large pool, 2 none, else the small one.</summary>
    public int Type { get; set; }

    /// <summary>How readily it comes.</summary>
    public int Weight { get; set; }
    public int Gold { get; set; }
}
