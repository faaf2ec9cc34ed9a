namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_slotin
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>How readily it is offered; 0 never.</summary>
    public int Weight { get; set; }

    /// <summary>The chapter that adds it.</summary>
    public int UnlockStage { get; set; }
}
