namespace TableTool;

[Table(76, nameof(id), Property = "Mercenary_MercenaryModel")]
public sealed partial class Mercenary_Mercenary
{
    /// Key: the corps' level.
    public int id { get; set; }
    /// The level as it is shown.
    public int Level { get; set; }
    /// Experience from here to the next level; 300 or more.
    public int needExp { get; set; }
    /// Text id; {0} is the step within ten levels.
    public string LevelName { get; set; } = "";
    /// What it gives, apart by ";": health, energy, attack, resistance.
    public string ProptyAdds { get; set; } = "";
    /// The camp item that training takes.
    public int CostUpType { get; set; }
    /// How many of it.
    public int CostUpNum { get; set; }
    /// At 10, 20 ... 80: the camp item that the break-through takes.
    public int CostBreakType { get; set; }
    /// How many of it.
    public int CostBreakNum { get; set; }
}

[Table(77, nameof(id), Property = "MercenarySkill_MercenarySkillModel")]
public sealed partial class MercenarySkill_MercenarySkill
{
    /// Key.
    public int id { get; set; }
    /// The skill; it has a row for each level.
    public int skillId { get; set; }
    /// From 1.
    public int Level { get; set; }
    /// Its highest level.
    public int MaxLevel { get; set; }
    /// Its sprite.
    public string icon { get; set; } = "";
    /// Text id, and a sprite's name.
    public string Name { get; set; } = "";
    /// What it gives, apart by ";": attribute texts, or skill ids that only describe.
    public string ProptyAdds { get; set; } = "";
    /// 0 is the corps'; else the hero whose own treasure it is.
    public int isRole { get; set; }
    /// What the next level costs: 0 gold, else contribution.
    public int costType { get; set; }
    /// How much of it.
    public int costNum { get; set; }
    /// Heroes that it serves, apart by ";", or empty for all.
    public string isOnlyRole { get; set; } = "";
    /// The group that it is listed in.
    public int teamId { get; set; }
    /// What it adds to the player's power.
    public int powerNum { get; set; }
}
