namespace TableTool;

[Table(2, nameof(Id))]
public sealed partial class Equip_equip
{
    /// Key: family x 100 + step. Merging gives the next id, of the next quality.
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// The player's level that wearing it takes.
    public int NeedLevel { get; set; }
    /// 0 is worn, 1 is a material.
    public int PropType { get; set; }
    /// 1 lies in stacks: materials only.
    public int Overlying { get; set; }
    /// 1 weapon, 2 cloth, 3 forehead, 4 scroll, 5 ornament, 6 pet.
    public int Position { get; set; }
    /// Weapons 101 to 104, by family.
    public int Type { get; set; }
    /// Family x 100 + Stage; of a pet its skill. Also the weapon's row in Weapon_weapon.
    public int EquipIcon { get; set; }
    /// 1 to 6.
    public int Quality { get; set; }
    /// Its look within the family; suits go by it.
    public int Stage { get; set; }
    /// Attribute texts at level 1, apart by ",", or empty.
    public string attributes { get; set; } = "";
    /// What each gains with a level, apart by ",", or empty.
    public string attributesUp { get; set; } = "";
    /// How many of it a merge takes, this one included.
    public int BreakNeed { get; set; }
    /// 60 at most.
    public int MaxLevel { get; set; }
    /// The material that levels take; a material names itself.
    public int UpgradeNeed { get; set; }
    /// Weapons: the hero's id less 1001.
    public int WearType { get; set; }
}

[Table(17, nameof(LevelId))]
public sealed partial class Equip_Upgrade
{
    /// Key: the level before the step.
    public int LevelId { get; set; }
    /// Materials that the step takes.
    public int UpMaterials { get; set; }
    /// Gold that the step takes; 70 % comes back when the piece is sold.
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
    /// Key: the piece.
    public int Id { get; set; }
    public string Name { get; set; } = "";
    /// How many lines it gets, the fixed one included.
    public int RandomNum { get; set; }
    /// Lines to draw from, apart by ",": attribute texts or skill ids; or empty.
    public string randomAttr { get; set; } = "";
    /// Fixed lines, of which it gets one; or empty.
    public string haveAttr { get; set; } = "";
}

[Table(83, nameof(Id))]
public sealed partial class Gem_gem
{
    /// Key; three make the next.
    public int Id { get; set; }
    /// Its icon.
    public int GemIcon { get; set; }
    /// Text id.
    public string Name { get; set; } = "";
    /// 1 to 6.
    public int Stage { get; set; }
    /// The attribute text that it adds to the piece it is set in.
    public string Attribution { get; set; } = "";
}
