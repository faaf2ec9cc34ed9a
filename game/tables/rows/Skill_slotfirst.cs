namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_slotfirst
{
    /// <summary>Key: a skill that Skill_slotin has too.</summary>
    public int SkillID { get; set; }
}
