namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_super
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>Seconds until it can be used again.</summary>
    public float CD { get; set; }

    /// <summary>What its class asks for.</summary>
    public float[] Args { get; set; } = [];
}
