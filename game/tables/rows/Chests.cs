namespace TableTool;

[Table(5, nameof(ID))]
public sealed partial class Box_SilverNormalBox
{
    /// The player's stage.
    public int ID { get; set; }
    public int Type { get; set; }
    /// Diamond price of one open, by the shop's open counter.
    public int[] Price1 { get; set; } = [];
    /// Diamond price of a ten-open, by the shop's open counter.
    public int[] Price2 { get; set; } = [];
    /// Minutes between two free opens.
    public int Time { get; set; }
    /// Drop_Drop id rolled by one open.
    public int SingleDrop { get; set; }
    /// Drop_Drop id of a ten-open.
    public int TenDrop { get; set; }
    /// A level range: two integers separated by a comma, the lowest and the highest level.
    public string NeedLevel { get; set; } = "";
}

[Table(16, nameof(ID))]
public sealed partial class Box_ChapterBox
{
    /// The box's place in the opening order.
    public int ID { get; set; }
    /// The highest level the player must have reached for this box to open.
    public int Chapter { get; set; }
    /// The box's rewards as reward texts, for the normal difficulty.
    public string[] Reward { get; set; } = [];
    /// The box's rewards as reward texts, used while the hard difficulty is selected.
    public string[] RewardHard { get; set; } = [];
}

[Table(23, nameof(ID))]
public sealed partial class Box_Activity
{
    /// The gift pack id.
    public int ID { get; set; }
    public float PayId { get; set; }
    public string[] ShowCond { get; set; } = [];
    public string[] CloseCond { get; set; } = [];
    /// The pack's rewards, each a reward text.
    public string[] Reward { get; set; } = [];
    public int Multiple { get; set; }
}

[Table(34, nameof(ID))]
public sealed partial class Box_SilverBox
{
    /// The player's stage.
    public int ID { get; set; }
    public int Type { get; set; }
    /// Diamond price of one open, by the shop's open counter, as in Box_SilverNormalBox.
    public int[] Price1 { get; set; } = [];
    /// Diamond price of a ten-open.
    public int Price10 { get; set; }
    /// Minutes between two free opens.
    public int Time { get; set; }
    /// Drop_Drop id rolled by one open.
    public int SingleDrop { get; set; }
    public int GiftDrop { get; set; }
    public int PurpleDrop { get; set; }
    /// Drop_Drop id of a ten-open.
    public int TenDrop { get; set; }
    /// A level range as in Box_SilverNormalBox.
    public string NeedLevel { get; set; } = "";
}

[Table(52, nameof(ID))]
public sealed partial class Box_TimeBox
{
    /// The player's stage.
    public int ID { get; set; }
    public int Time { get; set; }
    /// Drop_Drop id of the stage's timed chest.
    public int DropId { get; set; }
}
