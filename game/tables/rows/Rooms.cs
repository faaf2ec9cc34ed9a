namespace TableTool;

[Table(7, nameof(EventID))]
public sealed partial class Room_eventgameturn
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The skill that can be won.</summary>
    public int GetID { get; set; }

    /// <summary>How readily it comes; above 0.</summary>
    public int Weight { get; set; }
}

[Table(15, nameof(EventID))]
public sealed partial class Room_eventangelskill
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The skill that an angel offers.</summary>
    public int GetID { get; set; }

    /// <summary>How readily it comes; above 0.</summary>
    public int Weight { get; set; }
}

[Table(20, nameof(EventID))]
public sealed partial class Room_eventdemontext2lose
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Text id of what is lost, behind the amount.</summary>
    public string Content1 { get; set; } = "";
    public string Content2 { get; set; } = "";
    public string Image1 { get; set; } = "";

    /// <summary>The row of Goods_food that takes it; its first text is a share of the health.</summary>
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
    /// <summary>Key: 1 for maps 21 high, 2 for 15, 3 for 11.</summary>
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public int Difficult { get; set; }

    /// <summary>x and z of the first cell.</summary>
    public float[] GoodsOffset { get; set; } = [];
    public int Shape { get; set; }

    /// <summary>How far the camera goes: lowest x, highest x, lowest y, highest y.</summary>
    public float[] CameraRound { get; set; } = [];
}

[Table(44, nameof(EventID))]
public sealed partial class Room_eventdemontext2skill
{
    /// <summary>Key.</summary>
    public int EventID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Prices to draw from, rows of Room_eventdemontext2lose.</summary>
    public int[] Loses { get; set; } = [];

    /// <summary>The skill that a demon offers.</summary>
    public int GetID { get; set; }

    /// <summary>How readily it comes; above 0.</summary>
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
    /// <summary>Key: the room; 0 is the start of a run.</summary>
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>id,count: bullets of the hero to have ready.</summary>
    public string[] PlayerBulletsPath { get; set; } = [];

    /// <summary>id,count: other bullets.</summary>
    public string[] BulletsPath { get; set; } = [];

    /// <summary>path,count: effects.</summary>
    public string[] EffectsPath { get; set; } = [];

    /// <summary>path,count: effects of the room.</summary>
    public string[] MapEffectsPath { get; set; } = [];

    /// <summary>id,count: pickups.</summary>
    public string[] GoodsPath { get; set; } = [];

    /// <summary>Sounds to load.</summary>
    public int[] SoundPath { get; set; } = [];
}

[Table(54, nameof(LevelID))]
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

[Table(89, nameof(GuideId), Property = "Guide_guide", File = "Guide_guide", Model = "Guide_guideModel")]
public sealed partial class Guide_Guide
{
    /// <summary>Key: the step.</summary>
    public int GuideId { get; set; }
    public int StageId { get; set; }
    public int RoomId { get; set; }
    public int RoomPos { get; set; }
    public string ShowContent { get; set; } = "";
    public string ColliderContent { get; set; } = "";
    public string MiddleAniName { get; set; } = "";
    public string ThirdObjName { get; set; } = "";
}
