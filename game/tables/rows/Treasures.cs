namespace TableTool;

[Table(78, nameof(id), Property = "Treasure_TreasureModel")]
public sealed partial class Treasure_Treasure
{
    public int id { get; set; }
    /// The treasure skill.
    public int skillId { get; set; }
    /// The level this row describes.
    public int level { get; set; }
    /// 0: a treasure skill.
    public int roleId { get; set; }
    /// The highest level.
    public int maxLevel { get; set; }
    /// Energy.
    public int costEnery { get; set; }
    /// Icon sprite name.
    public string icon_Name { get; set; } = "";
    /// Text id of the name.
    public string name { get; set; } = "";
    public string skillName { get; set; } = "";
    /// The battle effect of a treasure skill: 1 heals the hero by proptyNum times its maximum health.
    public int skillType { get; set; }
    /// Cool-down in seconds after a use.
    public int cdTime { get; set; }
    /// Duration in seconds of the effect of types 4 and 5.
    public float stayTime { get; set; }
    /// Strength of the effect, a factor.
    public float proptyNum { get; set; }
    /// The camp item.
    public int upCurrency { get; set; }
    /// How many of that item one upgrade costs.
    public int costUpNum { get; set; }
    public int costbuyNum { get; set; }
    /// The camp.
    public int teamId { get; set; }
    /// Text id of the description: a format whose {0} receives the strength as a percentage text and, for types 4 and 5, {1} the duration.
    public string describe { get; set; } = "";
    public int powerNum { get; set; }
}

[Table(79, nameof(Id), Property = "TreasureCurrency_TreasureCurrencyModel")]
public sealed partial class TreasureCurrency_TreasureCurrency
{
    /// The camp item id.
    public int Id { get; set; }
    /// Text id of the name.
    public string Name { get; set; } = "";
    /// Icon sprite name.
    public string Icon_Name { get; set; } = "";
    /// The camps the item belongs to.
    public int[] TeamId { get; set; } = [];
    /// The treasure skill whose upgrades spend this item.
    public int SkillId { get; set; }
    /// Above 0: the item is listed in the player's item bag.
    public int ArticleType { get; set; }
    /// The item's quality.
    public int Quality { get; set; }
    /// The item's kind: the name of an ItemType value, "Consumables".
    public string Type { get; set; } = "";
    /// What using the item gives: a reward written as three integers joined by underscores, in the order type, id, count.
    public string UseGive { get; set; } = "";
    /// Text id of the description.
    public string Describ { get; set; } = "";
}
