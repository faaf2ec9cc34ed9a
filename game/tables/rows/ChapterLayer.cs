namespace TableTool;

/// <summary>One layer of a chapter. Its place in the file counts, not its key.</summary>
public abstract class ChapterLayer : LocalBean
{
    /// <summary>Key. The place in the file, not this, is the room's number.</summary>
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";

    /// <summary>Attribute texts for every monster in it. "GoldDrop% + 0.5" is half as much gold again.</summary>
    public string[] Attributes { get; set; } = [];

    /// <summary>Attribute texts for its traps ("TrapHit%"), and "HPAdd%" for healing.</summary>
    public string[] MapAttributes { get; set; } = [];

    /// <summary>What defence is measured against; 100 is usual.</summary>
    public long StandardDefence { get; set; }

    /// <summary>Maps to draw from; none comes twice in a run.</summary>
    public string[] RoomIDs { get; set; } = [];

    /// <summary>The same until the player has been here once; empty for no difference.</summary>
    public string[] RoomIDs1 { get; set; } = [];
}
