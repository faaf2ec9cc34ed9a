namespace TableTool;

[Table(7, nameof(EventID))]
public sealed partial class Room_eventgameturn
{
    /// Key.
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// The skill that can be won.
    public int GetID { get; set; }
    /// How readily it comes; above 0.
    public int Weight { get; set; }
}

[Table(15, nameof(EventID))]
public sealed partial class Room_eventangelskill
{
    /// Key.
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// The skill that an angel offers.
    public int GetID { get; set; }
    /// How readily it comes; above 0.
    public int Weight { get; set; }
}

[Table(20, nameof(EventID))]
public sealed partial class Room_eventdemontext2lose
{
    /// Key.
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Text id of what is lost, behind the amount.
    public string Content1 { get; set; } = "";
    public string Content2 { get; set; } = "";
    public string Image1 { get; set; } = "";
    /// The row of Goods_food that takes it; its first text is a share of the health.
    public int LoseID { get; set; }
}

[Table(35, nameof(RoomID))]
public sealed partial class Room_soldierup
{
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public string[] Attributes { get; set; } = [];
}

[Table(43, nameof(RoomID))]
public sealed partial class Room_room
{
    /// Key: 1 for maps 21 high, 2 for 15, 3 for 11.
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public int Difficult { get; set; }
    /// x and z of the first cell.
    public float[] GoodsOffset { get; set; } = [];
    public int Shape { get; set; }
    /// How far the camera goes: lowest x, highest x, lowest y, highest y.
    public float[] CameraRound { get; set; } = [];
}

[Table(44, nameof(EventID))]
public sealed partial class Room_eventdemontext2skill
{
    /// Key.
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Prices to draw from, rows of Room_eventdemontext2lose.
    public int[] Loses { get; set; } = [];
    /// The skill that a demon offers.
    public int GetID { get; set; }
    /// How readily it comes; above 0.
    public int Weight { get; set; }
}

[Table(47, nameof(ID))]
public sealed partial class Room_colorstyle
{
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    public int StyleID { get; set; }
}

[Table(53, nameof(RoomID))]
public sealed partial class Preload_load
{
    /// Key: the room; 0 is the start of a run.
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    /// id,count: bullets of the hero to have ready.
    public string[] PlayerBulletsPath { get; set; } = [];
    /// id,count: other bullets.
    public string[] BulletsPath { get; set; } = [];
    /// path,count: effects.
    public string[] EffectsPath { get; set; } = [];
    /// path,count: effects of the room.
    public string[] MapEffectsPath { get; set; } = [];
    /// id,count: pickups.
    public string[] GoodsPath { get; set; } = [];
    /// Sounds to load.
    public int[] SoundPath { get; set; } = [];
}

[Table(54, nameof(LevelID))]
public sealed partial class Room_level
{
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";
    /// The usual rooms.
    public string[] RoomIDs { get; set; } = [];
    /// Rooms for the first visit.
    public string[] RoomIDs1 { get; set; } = [];
    /// Rooms for the second visit.
    public string[] RoomIDs2 { get; set; } = [];
    /// Rooms for the third visit.
    public string[] RoomIDs3 { get; set; } = [];
    /// Rooms for the fourth visit.
    public string[] RoomIDs4 { get; set; } = [];
    /// Rooms for the fifth visit.
    public string[] RoomIDs5 { get; set; } = [];
}

[Table(89, nameof(GuideId), Property = "Guide_guide", File = "Guide_guide", Model = "Guide_guideModel")]
public sealed partial class Guide_Guide
{
    /// Key: the step.
    public int GuideId { get; set; }
    public int StageId { get; set; }
    public int RoomId { get; set; }
    public int RoomPos { get; set; }
    public string ShowContent { get; set; } = "";
    public string ColliderContent { get; set; } = "";
    public string MiddleAniName { get; set; } = "";
    public string ThirdObjName { get; set; } = "";
}
