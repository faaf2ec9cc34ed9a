namespace TableTool;

[Table(nameof(CharID))]
public sealed partial class Soldier_soldier
{
    /// <summary>Key: the monster.</summary>
    public int CharID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>Gold that falls where it dies, a row of Drop_Gold; no mode asks for it, since experience pays the gold.</summary>
    public int GoldDropLevel { get; set; }

    /// <summary>Its equipment experience; no mode asks for it, see Stage_Level_stagechapter.ScrollRate.</summary>
    public int ScrollDropLevel { get; set; }

    /// <summary>What it loses piece by piece in the gold mode, a row of Drop_Gold.</summary>
    public int GoldDropGold1 { get; set; }

    /// <summary>As GoldDropLevel, for the gold mode; not asked for either.</summary>
    public int GoldDropGold2 { get; set; }

    /// <summary>How readily it drops equipment; see Stage_Level_stagechapter.EquipProb.</summary>
    public float EquipRate { get; set; }

    /// <summary>Experience in the run; 10 is a large orb.</summary>
    public int Exp { get; set; }

    /// <summary>How far its drops scatter.</summary>
    public int DropRadius { get; set; }

    /// <summary>Chance in percent of something that heals.</summary>
    public int HPDrop1 { get; set; }

    /// <summary>Chance of a second one, drawn by itself.</summary>
    public int HPDrop2 { get; set; }

    /// <summary>Chance of a third one, drawn by itself.</summary>
    public int HPDrop3 { get; set; }

    /// <summary>Sound of its touch.</summary>
    public int BodyHitSoundID { get; set; }
}
