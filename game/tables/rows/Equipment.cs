namespace TableTool;

[Table(2, nameof(Id))]
public sealed partial class Equip_equip
{
    /// The equipment id.
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// Player level needed to wear the piece.
    public int NeedLevel { get; set; }
    /// 0: equipment that can be worn.
    public int PropType { get; set; }
    /// Non-zero: a stackable item.
    public int Overlying { get; set; }
    /// Wear position 1 to 6.
    public int Position { get; set; }
    /// Kind of the piece.
    public int Type { get; set; }
    /// Icon id of the piece.
    public int EquipIcon { get; set; }
    /// Rarity grade, 1 upward.
    public int Quality { get; set; }
    /// Stage of the piece inside its family.
    public int Stage { get; set; }
    /// Base attributes at level 1: attribute expressions of  separated by ",".
    public string attributes { get; set; } = "";
    /// Per-level gain of each attribute, in the same order: decimal numbers separated by ",".
    public string attributesUp { get; set; } = "";
    /// Number of items of the same Id needed for a merge.
    public int BreakNeed { get; set; }
    /// Highest level of the piece.
    public int MaxLevel { get; set; }
    /// Equip_equip id of the stackable material a level-up consumes.
    public int UpgradeNeed { get; set; }
    /// For a weapon: the hero that may wear it, as hero id − 1001.
    public int WearType { get; set; }
}

[Table(17, nameof(LevelId))]
public sealed partial class Equip_Upgrade
{
    /// The level the item has before the step.
    public int LevelId { get; set; }
    /// Number of upgrade materials.
    public int UpMaterials { get; set; }
    /// Gold the step costs.
    public int UpCoins { get; set; }
}

[Table(27, nameof(Id))]
public sealed partial class Equip2_equip2
{
    public int Id { get; set; }
    public string Name { get; set; } = "";
    public int Position { get; set; }
    public int Type { get; set; }
    public int Icon { get; set; }
    public int DropIcon { get; set; }
    public string BaseAttributes { get; set; } = "";
    public int LevelBaseAttributes { get; set; }
    public string[] AdditionSkills { get; set; } = [];
    public int[] UnlockCondition { get; set; } = [];
    public int[] SuperID { get; set; } = [];
    public int[] CoinCost { get; set; } = [];
}

[Table(81, nameof(Id), Property = "EquipAttr_Equipattr")]
public sealed partial class EquipAttr_equipattr
{
    /// The Equip_equip id the row belongs to.
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// Total number of addition entries a piece gets: the fixed one.
    public int RandomNum { get; set; }
    /// Pool of random addition entries, separated by ",".
    public string randomAttr { get; set; } = "";
    /// Fixed addition entries, separated by ",".
    public string haveAttr { get; set; } = "";
}

[Table(83, nameof(Id))]
public sealed partial class Gem_gem
{
    /// The gem id.
    public int Id { get; set; }
    /// Icon id of the gem.
    public int GemIcon { get; set; }
    /// Language text id of the gem's name.
    public string Name { get; set; } = "";
    /// Stage of the gem, shown through the language text of "{0}阶" with the stage filled in.
    public int Stage { get; set; }
    /// What the gem adds to the piece it is set in: a decimal integer.
    public string Attribution { get; set; } = "";
}
