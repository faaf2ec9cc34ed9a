namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_skill
{
    /// <summary>Key.</summary>
    public int SkillID { get; set; }

    /// <summary>The number of its icon, its name and its description.</summary>
    public int SkillIcon { get; set; }

    /// <summary>Attribute texts for the owner.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>What it does, rows of Skill_alone.</summary>
    public int[] Effects { get; set; } = [];

    /// <summary>Buffs for the owner.</summary>
    public int[] Buffs { get; set; } = [];

    /// <summary>Buffs for whoever the owner hits.</summary>
    public int[] Debuffs { get; set; } = [];

    /// <summary>Effect when it is learned, or 0.</summary>
    public int LearnEffectID { get; set; }

    /// <summary>What its effects ask for, by their place.</summary>
    public string[] Args { get; set; } = [];
}
