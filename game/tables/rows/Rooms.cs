namespace TableTool;

[Table(7, nameof(EventID))]
public sealed partial class Room_eventgameturn
{
    /// Entry id in the pool "GameTurntable".
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Skill id won.
    public int GetID { get; set; }
    /// Draw weight in the pool.
    public int Weight { get; set; }
}

[Table(15, nameof(EventID))]
public sealed partial class Room_eventangelskill
{
    /// Entry id in the pool "AngelSkill".
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Skill id offered.
    public int GetID { get; set; }
    /// Draw weight in the pool.
    public int Weight { get; set; }
}

[Table(20, nameof(EventID))]
public sealed partial class Room_eventdemontext2lose
{
    /// Price id.
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Language text id of what is lost, shown after the lost amount.
    public string Content1 { get; set; } = "";
    public string Content2 { get; set; } = "";
    public string Image1 { get; set; } = "";
    /// Goods_food id given to the hero as goods on accepting.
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
    /// Map resource id.
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    public int Difficult { get; set; }
    /// Two values, x and y: the origin of the room's tile grid.
    public float[] GoodsOffset { get; set; } = [];
    public int Shape { get; set; }
    /// Four values: the camera's minimum x, maximum x, minimum y and maximum y in a room of this resource.
    public float[] CameraRound { get; set; } = [];
}

[Table(44, nameof(EventID))]
public sealed partial class Room_eventdemontext2skill
{
    /// Entry id in the pool "DemonSkill".
    public int EventID { get; set; }
    public string Notes { get; set; } = "";
    /// Room_eventdemontext2lose ids.
    public int[] Loses { get; set; } = [];
    /// Skill id the hero learns on accepting.
    public int GetID { get; set; }
    /// Draw weight in the pool.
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
    /// Room number of the run.
    public int RoomID { get; set; }
    public string Notes { get; set; } = "";
    /// Bullet id and count: that many bullets of the id are created in the player's bullet pool and returned to it.
    public string[] PlayerBulletsPath { get; set; } = [];
    /// Bullet id and count: the same in the shared bullet pool.
    public string[] BulletsPath { get; set; } = [];
    /// Effect path and count: that many effects of the path are taken from the effect pool.
    public string[] EffectsPath { get; set; } = [];
    /// Effect path and count: that many effects of the path are taken from the map-effect pool.
    public string[] MapEffectsPath { get; set; } = [];
    /// Goods id and count: that many goods objects "Game/Food/" + id are created and returned to the effect pool.
    public string[] GoodsPath { get; set; } = [];
    /// Sound_sound ids played once at volume 0, to load them.
    public int[] SoundPath { get; set; } = [];
}

[Table(54, nameof(LevelID))]
public sealed partial class Room_level
{
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";
    /// Default room list.
    public string[] RoomIDs { get; set; } = [];
    /// Room list for count 0.
    public string[] RoomIDs1 { get; set; } = [];
    /// Room list for count 1.
    public string[] RoomIDs2 { get; set; } = [];
    /// Room list for count 2.
    public string[] RoomIDs3 { get; set; } = [];
    /// Room list for count 3.
    public string[] RoomIDs4 { get; set; } = [];
    /// Room list for count 4.
    public string[] RoomIDs5 { get; set; } = [];
}

[Table(89, nameof(GuideId), Property = "Guide_guide", File = "Guide_guide", Model = "Guide_guideModel")]
public sealed partial class Guide_Guide
{
    /// Guide step number.
    public int GuideId { get; set; }
    public int StageId { get; set; }
    public int RoomId { get; set; }
    public int RoomPos { get; set; }
    public string ShowContent { get; set; } = "";
    public string ColliderContent { get; set; } = "";
    public string MiddleAniName { get; set; } = "";
    public string ThirdObjName { get; set; } = "";
}
