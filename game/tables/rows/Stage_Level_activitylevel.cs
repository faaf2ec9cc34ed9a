namespace TableTool;

[Table(nameof(RoomID))]
public sealed partial class Stage_Level_activitylevel
{
    /// <summary>
    /// Key: the activity's StageLevel and the room's number in three digits. 000 is the hall before the first room.
    /// </summary>
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";

    /// <summary>Attribute texts for every monster in it.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>Attribute texts for its traps, and "HPAdd%" for healing.</summary>
    public string[] MapAttributes { get; set; } = [];

    /// <summary>What defence is measured against; 100 is usual.</summary>
    public long StandardDefence { get; set; }

    /// <summary>Maps to draw from. In the idle mode one for each chapter, in order.</summary>
    public string[] RoomIDs { get; set; } = [];

    /// <summary>The same for the second set of a match.</summary>
    public string[] RoomIDs1 { get; set; } = [];

    /// <summary>The same for the third set of a match.</summary>
    public string[] RoomIDs2 { get; set; } = [];

    /// <summary>
    /// By mode: 1010 waves, seconds between. 1020 small and large prize, as drop ids. 2102 and 3101 seconds until the
    /// wave. 2103 and 2105 seconds between waves, waves.
    /// </summary>
    public string[] Args { get; set; } = [];
}
