namespace TableTool;

[Table(18, nameof(ID))]
public sealed partial class Stage_Level_activity
{
    /// The activity id.
    public int ID { get; set; }
    /// The activity's game mode.
    public int Type { get; set; }
    /// The activity's name.
    public string Notes { get; set; } = "";
    /// The difficulty level within the group, counted from 1 and shown with the row.
    public int Difficult { get; set; }
    /// The prefix of the activity's layer keys in Stage_Level_activitylevel.
    public string StageLevel { get; set; } = "";
    /// The number of rooms when the activity runs as a challenge attached to a chapter run.
    public int MaxLayer { get; set; }
    /// Room style codes of the activity's runs, used by the room style rule of .
    public string[] StyleSequence { get; set; } = [];
    /// The player level from which the activity is open.
    public int LevelCondition { get; set; }
    public int[] TimeCondition { get; set; } = [];
    /// The play count that the save's activity record starts with for the group.
    public int Number { get; set; }
    public int[] Power { get; set; } = [];
    public int[] Price { get; set; } = [];
    public float GoldRate { get; set; }
    public int EquipDropID { get; set; }
    /// Equipment drop probability handed to the run's drop data in activity runs.
    public int EquipProb { get; set; }
    public float IntegralRate { get; set; }
    /// The challenge reward: type, id, count.
    public int[] Reward { get; set; } = [];
    /// Challenge set-up: entry 0 is a mode id, optionally followed by a colon and a data text, and names the challenge mode class "ChallengeMode" + id.
    public string[] Args { get; set; } = [];
    public string StandardRoom { get; set; } = "";
    public float Integral_Ratio { get; set; }
    public int ExpBase { get; set; }
    public int ExpAdd { get; set; }
}

[Table(71, nameof(RoomID))]
public sealed partial class Stage_Level_activitylevel
{
    /// The layer's key: the activity's StageLevel followed by the layer number written with at least three digits.
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";
    /// Attribute changes applied to the monsters of the layer in activity runs.
    public string[] Attributes { get; set; } = [];
    /// Attribute texts applied to the layer's map objects, handed to the map-goods data of the typed settings.
    public string[] MapAttributes { get; set; } = [];
    /// The layer's standard defence value, handed together with MapAttributes to the map-goods data.
    public long StandardDefence { get; set; }
    /// Tile-map ids from which the room generator draws the layer's room or wave.
    public string[] RoomIDs { get; set; } = [];
    /// Second set of tile-map ids of the time-defence match mode.
    public string[] RoomIDs1 { get; set; } = [];
    /// Third set, used when the match picks row set 2.
    public string[] RoomIDs2 { get; set; } = [];
    /// Per-layer arguments whose meaning depends on the activity's game mode.
    public string[] Args { get; set; } = [];
}
