namespace TableTool;

[Table(nameof(id), Property = "MercenarySkill_MercenarySkillModel")]
public sealed partial class MercenarySkill_MercenarySkill
{
    /// <summary>Key.</summary>
    public int id { get; set; }

    /// <summary>The skill; it has a row for each level.</summary>
    public int skillId { get; set; }

    /// <summary>From 1.</summary>
    public int Level { get; set; }

    /// <summary>Its highest level.</summary>
    public int MaxLevel { get; set; }

    /// <summary>Its sprite.</summary>
    public string icon { get; set; } = "";

    /// <summary>Text id, and a sprite's name.</summary>
    public string Name { get; set; } = "";

    /// <summary>What it gives, apart by ";": attribute texts, or skill ids that only describe.</summary>
    public string ProptyAdds { get; set; } = "";

    /// <summary>0 is the corps'; else the hero whose own treasure it is.</summary>
    public int isRole { get; set; }

    /// <summary>What the next level costs: 0 gold, else contribution.</summary>
    public int costType { get; set; }

    /// <summary>Otherwise it costs contribution.</summary>
    public bool CostsGold => costType == 0;

    /// <summary>How much of it.</summary>
    public int costNum { get; set; }

    /// <summary>Heroes that it serves, apart by ";", or empty for all.</summary>
    public string isOnlyRole { get; set; } = "";

    /// <summary>The group that it is listed in.</summary>
    public int teamId { get; set; }

    /// <summary>What it adds to the player's power.</summary>
    public int powerNum { get; set; }
}
