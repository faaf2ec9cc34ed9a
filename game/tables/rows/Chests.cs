namespace TableTool;

[Table(5, nameof(ID))]
public sealed partial class Box_SilverNormalBox
{
    /// Key: the chapter that the player is in.
    public int ID { get; set; }
    public int Type { get; set; }
    /// Diamonds for one opening: the first, the second ... and the last for all after.
    public int[] Price1 { get; set; } = [];
    /// The same for ten openings at once.
    public int[] Price2 { get; set; } = [];
    /// Minutes until the next free opening.
    public int Time { get; set; }
    /// What one opening gives, a row of Drop_Drop.
    public int SingleDrop { get; set; }
    /// The same for each of ten at once: one slot, drawn by weight.
    public int TenDrop { get; set; }
    /// lowest,highest level of the player, or empty.
    public string NeedLevel { get; set; } = "";
}

[Table(16, nameof(ID))]
public sealed partial class Box_ChapterBox
{
    /// Key, from 1 in the order of opening.
    public int ID { get; set; }
    /// The room at which it opens, counted over all chapters.
    public int Chapter { get; set; }
    /// 1,id,count with 1 gold, 2 diamonds, 3 keys.
    public string[] Reward { get; set; } = [];
    /// The same on the harder difficulty.
    public string[] RewardHard { get; set; } = [];
}

[Table(23, nameof(ID))]
public sealed partial class Box_Activity
{
    /// Key.
    public int ID { get; set; }
    public float PayId { get; set; }
    public string[] ShowCond { get; set; } = [];
    public string[] CloseCond { get; set; } = [];
    /// type,id,count. Equipment that lies in stacks is a drop id too, and is rolled.
    public string[] Reward { get; set; } = [];
    public int Multiple { get; set; }
}

[Table(34, nameof(ID))]
public sealed partial class Box_SilverBox
{
    /// Key: the chapter that the player is in.
    public int ID { get; set; }
    public int Type { get; set; }
    /// Diamonds for one opening: the first, the second ... and the last for all after.
    public int[] Price1 { get; set; } = [];
    /// Diamonds for ten openings at once.
    public int Price10 { get; set; }
    /// Minutes until the next free opening.
    public int Time { get; set; }
    /// What one opening gives, a row of Drop_Drop.
    public int SingleDrop { get; set; }
    public int GiftDrop { get; set; }
    public int PurpleDrop { get; set; }
    /// The same for each of ten at once: one slot, drawn by weight.
    public int TenDrop { get; set; }
    /// lowest,highest level of the player, or empty.
    public string NeedLevel { get; set; } = "";
}

[Table(52, nameof(ID))]
public sealed partial class Box_TimeBox
{
    /// Key: the chapter that the player is in.
    public int ID { get; set; }
    public int Time { get; set; }
    /// What it gives, a row of Drop_Drop.
    public int DropId { get; set; }
}
