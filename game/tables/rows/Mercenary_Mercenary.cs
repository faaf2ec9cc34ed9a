namespace TableTool;

[Table(nameof(id), Property = "Mercenary_MercenaryModel")]
public sealed partial class Mercenary_Mercenary
{
    /// <summary>Key: the corps' level.</summary>
    public int id { get; set; }

    /// <summary>The level as it is shown.</summary>
    public int Level { get; set; }

    /// <summary>Experience from here to the next level; 300 or more.</summary>
    public int needExp { get; set; }

    /// <summary>Text id; {0} is the step within ten levels.</summary>
    public string LevelName { get; set; } = "";

    /// <summary>What it gives, apart by ";": health, energy, attack, resistance.</summary>
    public string ProptyAdds { get; set; } = "";

    /// <summary>The camp item that training takes.</summary>
    public int CostUpType { get; set; }

    /// <summary>How many of it.</summary>
    public int CostUpNum { get; set; }

    /// <summary>At 10, 20 ... 80: the camp item that the break-through takes.</summary>
    public int CostBreakType { get; set; }

    /// <summary>How many of it.</summary>
    public int CostBreakNum { get; set; }
}
