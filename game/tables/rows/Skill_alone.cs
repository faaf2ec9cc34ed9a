namespace TableTool;

[Table(nameof(SkillID))]
public sealed partial class Skill_alone
{
    /// <summary>Key: the number in the class SkillAlone + id.</summary>
    public int SkillID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Attribute texts while it is there.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>Buffs for everybody in the areas that it makes.</summary>
    public int[] DeBuffs { get; set; } = [];

    /// <summary>Effect on the owner while it is there, or 0.</summary>
    public int CreateEffectID { get; set; }

    /// <summary>What its class asks for.</summary>
    public string[] Args { get; set; } = [];
    public string ArgsNote { get; set; } = "";
}
