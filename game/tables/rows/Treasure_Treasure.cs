namespace TableTool;

[Table(nameof(id), Property = "Treasure_TreasureModel")]
public sealed partial class Treasure_Treasure
{
    /// <summary>Key; never 0.</summary>
    public int id { get; set; }

    /// <summary>The treasure; it has a row for each level.</summary>
    public int skillId { get; set; }

    /// <summary>0 is locked.</summary>
    public int level { get; set; }

    /// <summary>0 is everybody's; else the hero whose own skill it is.</summary>
    public int roleId { get; set; }

    /// <summary>Its highest level.</summary>
    public int maxLevel { get; set; }

    /// <summary>Energy that a use takes.</summary>
    public int costEnery { get; set; }

    /// <summary>Its sprite.</summary>
    public string icon_Name { get; set; } = "";

    /// <summary>Text id.</summary>
    public string name { get; set; } = "";
    public string skillName { get; set; } = "";

    /// <summary>1 heals, 2 summons, 3 light, 4 ice, 5 fight.</summary>
    public int skillType { get; set; }

    /// <summary>Seconds until it can be used again.</summary>
    public int cdTime { get; set; }

    /// <summary>Seconds that types 4 and 5 last.</summary>
    public float stayTime { get; set; }

    /// <summary>Its strength: the share of the health, or a factor on the damage.</summary>
    public float proptyNum { get; set; }

    /// <summary>The camp item that the next level takes.</summary>
    public int upCurrency { get; set; }

    /// <summary>How many of it.</summary>
    public int costUpNum { get; set; }
    public int costbuyNum { get; set; }

    /// <summary>The camp that unlocks it, 1 to 5; it sets the price in diamonds too.</summary>
    public int teamId { get; set; }

    /// <summary>Text id: {0} the strength, {1} the seconds of types 4 and 5.</summary>
    public string describe { get; set; } = "";

    /// <summary>What it adds to the player's power.</summary>
    public int powerNum { get; set; }
}
