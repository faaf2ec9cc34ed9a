namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Box_TimeBox
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }
    public int Time { get; set; }

    /// <summary>What it gives, a row of Drop_Drop.</summary>
    public int DropId { get; set; }
}
