namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Character_Level
{
    /// <summary>Key: the player's level.</summary>
    public int ID { get; set; }

    /// <summary>Experience from here to the next level.</summary>
    public int Exp { get; set; }

    /// <summary>What reaching it gives: 1,id,count with 1 gold, 2 diamonds, 3 keys.</summary>
    public string[] Rewards { get; set; } = [];
}
