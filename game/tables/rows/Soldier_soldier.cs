namespace TableTool;

[Table(61, nameof(CharID))]
public sealed partial class Soldier_soldier
{
    /// <summary>Key: the monster.</summary>
    public int CharID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>Gold where it dies, a row of Drop_Gold; 0 for none.</summary>
    public int GoldDropLevel { get; set; }

    /// <summary>Its equipment experience, by the modes that ask for it.</summary>
    public int ScrollDropLevel { get; set; }

    /// <summary>Gold while it is hit, a row of Drop_Gold.</summary>
    public int GoldDropGold1 { get; set; }

    /// <summary>Gold where it dies in the gold mode.</summary>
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
