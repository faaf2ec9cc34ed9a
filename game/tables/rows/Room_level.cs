namespace TableTool;

[Table(nameof(LevelID))]
public sealed partial class Room_level
{
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The usual rooms.</summary>
    public string[] RoomIDs { get; set; } = [];

    /// <summary>Rooms for the first visit.</summary>
    public string[] RoomIDs1 { get; set; } = [];

    /// <summary>Rooms for the second visit.</summary>
    public string[] RoomIDs2 { get; set; } = [];

    /// <summary>Rooms for the third visit.</summary>
    public string[] RoomIDs3 { get; set; } = [];

    /// <summary>Rooms for the fourth visit.</summary>
    public string[] RoomIDs4 { get; set; } = [];

    /// <summary>Rooms for the fifth visit.</summary>
    public string[] RoomIDs5 { get; set; } = [];
}
