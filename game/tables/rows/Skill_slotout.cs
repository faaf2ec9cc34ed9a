namespace TableTool;

[Table(nameof(GroupID))]
public sealed partial class Skill_slotout
{
    /// <summary>Key, from 101; 108 is the harvest.</summary>
    public int GroupID { get; set; }
    public int Type { get; set; }

    /// <summary>1 to 3.</summary>
    public int Quality { get; set; }

    /// <summary>Attribute texts at level 1.</summary>
    public string[] BaseAttributes { get; set; } = [];

    /// <summary>What each gains with a level, in its own unit.</summary>
    public float[] AddAttributes { get; set; } = [];

    /// <summary>Its highest level.</summary>
    public int LevelLimit { get; set; }
    public string InitialPower { get; set; } = "";
    public string AddPower { get; set; } = "";
}
