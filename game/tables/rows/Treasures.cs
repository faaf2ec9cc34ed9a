namespace TableTool;

[Table(78, nameof(id), Property = "Treasure_TreasureModel")]
public sealed partial class Treasure_Treasure
{
    /// Key; never 0.
    public int id { get; set; }
    /// The treasure; it has a row for each level.
    public int skillId { get; set; }
    /// 0 is locked.
    public int level { get; set; }
    /// 0 is everybody's; else the hero whose own skill it is.
    public int roleId { get; set; }
    /// Its highest level.
    public int maxLevel { get; set; }
    /// Energy that a use takes.
    public int costEnery { get; set; }
    /// Its sprite.
    public string icon_Name { get; set; } = "";
    /// Text id.
    public string name { get; set; } = "";
    public string skillName { get; set; } = "";
    /// 1 heals, 2 summons, 3 light, 4 ice, 5 fight.
    public int skillType { get; set; }
    /// Seconds until it can be used again.
    public int cdTime { get; set; }
    /// Seconds that types 4 and 5 last.
    public float stayTime { get; set; }
    /// Its strength: the share of the health, or a factor on the damage.
    public float proptyNum { get; set; }
    /// The camp item that the next level takes.
    public int upCurrency { get; set; }
    /// How many of it.
    public int costUpNum { get; set; }
    public int costbuyNum { get; set; }
    /// The camp that unlocks it, 1 to 5; it sets the price in diamonds too.
    public int teamId { get; set; }
    /// Text id: {0} the strength, {1} the seconds of types 4 and 5.
    public string describe { get; set; } = "";
    /// What it adds to the player's power.
    public int powerNum { get; set; }
}

[Table(79, nameof(Id), Property = "TreasureCurrency_TreasureCurrencyModel")]
public sealed partial class TreasureCurrency_TreasureCurrency
{
    /// Key: 10 prestige, 13 flower, 14 chicken leg, 15 beer, 16 contribution.
    public int Id { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// Its sprite.
    public string Icon_Name { get; set; } = "";
    /// The camps that it belongs to.
    public int[] TeamId { get; set; } = [];
    /// The treasure that it raises, or 0.
    public int SkillId { get; set; }
    /// 1 lies in the bag, 0 does not.
    public int ArticleType { get; set; }
    /// From 1.
    public int Quality { get; set; }
    /// Consumables or Material.
    public string Type { get; set; } = "";
    /// What using it gives: type_id_count.
    public string UseGive { get; set; } = "";
    /// Text id.
    public string Describ { get; set; } = "";
}
