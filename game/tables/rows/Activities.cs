namespace TableTool;

[Table(18, nameof(ID))]
public sealed partial class Stage_Level_activity
{
    /// Key. Below 2000 the activities' page; from 2101 without a gap the challenges.
    public int ID { get; set; }
    /// The game mode, which also groups the rows on the activities' page.
    public int Type { get; set; }
    /// Its name; the page shows that of the group's lowest id.
    public string Notes { get; set; } = "";
    /// From 1; each row of a group has its own. Also the folder of the gold and chest modes' maps.
    public int Difficult { get; set; }
    /// Begins the keys of its rooms in Stage_Level_activitylevel: X makes X001, X002 ...
    public string StageLevel { get; set; } = "";
    /// How many rooms, when it runs as a challenge within a chapter.
    public int MaxLayer { get; set; }
    /// A style for each ten rooms, such as 0101 | 0201.
    public string[] StyleSequence { get; set; } = [];
    /// The player's level that opens it.
    public int LevelCondition { get; set; }
    public int[] TimeCondition { get; set; } = [];
    /// How often it can be played; that of the group's lowest id counts.
    public int Number { get; set; }
    public int[] Power { get; set; } = [];
    public int[] Price { get; set; } = [];
    public float GoldRate { get; set; }
    public int EquipDropID { get; set; }
    /// How readily equipment drops.
    public int EquipProb { get; set; }
    public float IntegralRate { get; set; }
    /// Of a challenge: type, id, count. Type 1 currency, 3 equipment, 5 talent card.
    public int[] Reward { get; set; } = [];
    /// First the task, number:data, such as 103:120,10; then conditions, such as 206:5.
    public string[] Args { get; set; } = [];
    public string StandardRoom { get; set; } = "";
    public float Integral_Ratio { get; set; }
    public int ExpBase { get; set; }
    public int ExpAdd { get; set; }
}

[Table(71, nameof(RoomID))]
public sealed partial class Stage_Level_activitylevel
{
    /// Key: the activity's StageLevel and the room's number in three digits. 000 is the hall before the first room.
    public string RoomID { get; set; } = "";
    public string Notes { get; set; } = "";
    /// Attribute texts for every monster in it.
    public string[] Attributes { get; set; } = [];
    /// Attribute texts for its traps, and "HPAdd%" for healing.
    public string[] MapAttributes { get; set; } = [];
    /// What defence is measured against; 100 is usual.
    public long StandardDefence { get; set; }
    /// Maps to draw from. In the idle mode one for each chapter, in order.
    public string[] RoomIDs { get; set; } = [];
    /// The same for the second set of a match.
    public string[] RoomIDs1 { get; set; } = [];
    /// The same for the third set of a match.
    public string[] RoomIDs2 { get; set; } = [];
    /// By mode: 1010 waves, seconds between. 1020 small and large prize, as drop ids. 2102 and 3101 seconds until the wave. 2103 and 2105 seconds between waves, waves.
    public string[] Args { get; set; } = [];
}
