namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Equip_equip
{
    /// <summary>Key: family x 100 + step. Merging gives the next id, of the next quality.</summary>
    public int Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The player's level that wearing it takes.</summary>
    public int NeedLevel { get; set; }

    /// <summary>0 is worn, 1 is a material.</summary>
    public int PropType { get; set; }

    /// <summary>1 lies in stacks: materials only.</summary>
    public int Overlying { get; set; }

    /// <summary>1 weapon, 2 cloth, 3 forehead, 4 scroll, 5 ornament, 6 pet.</summary>
    public int Position { get; set; }

    /// <summary>Weapons 101 to 104, by family.</summary>
    public int Type { get; set; }

    /// <summary>Family x 100 + Stage; of a pet its skill. Also the weapon's row in Weapon_weapon.</summary>
    public int EquipIcon { get; set; }

    /// <summary>1 to 6.</summary>
    public int Quality { get; set; }

    /// <summary>Its look within the family; suits go by it.</summary>
    public int Stage { get; set; }

    /// <summary>Attribute texts at level 1, apart by ",", or empty.</summary>
    public string attributes { get; set; } = "";

    /// <summary>What each gains with a level, apart by ",", or empty.</summary>
    public string attributesUp { get; set; } = "";

    /// <summary>How many of it a merge takes, this one included.</summary>
    public int BreakNeed { get; set; }

    /// <summary>60 at most.</summary>
    public int MaxLevel { get; set; }

    /// <summary>The material that levels take; a material names itself.</summary>
    public int UpgradeNeed { get; set; }

    /// <summary>Weapons: the hero's id less 1001.</summary>
    public int WearType { get; set; }
}
