namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Box_SilverNormalBox
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }
    public int Type { get; set; }

    /// <summary>Diamonds for one opening: the first, the second ... and the last for all after.</summary>
    public int[] Price1 { get; set; } = [];

    /// <summary>The same for ten openings at once.</summary>
    public int[] Price2 { get; set; } = [];

    /// <summary>Minutes until the next free opening.</summary>
    public int Time { get; set; }

    /// <summary>What one opening gives, a row of Drop_Drop.</summary>
    public int SingleDrop { get; set; }

    /// <summary>The same for each of ten at once: one slot, drawn by weight.</summary>
    public int TenDrop { get; set; }

    /// <summary>lowest,highest level of the player, or empty.</summary>
    public string NeedLevel { get; set; } = "";
}
