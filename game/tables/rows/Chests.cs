namespace TableTool;

[Table(5, nameof(ID))]
public sealed partial class Box_SilverNormalBox
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }
    public int Type { get; set; }

    /// <summary>Diamonds for one opening: the first, the second ... and the last for all after.</summary>
    public int[] Price1 { get; set; } = [];

    /// <summary>The same for ten openings at once.</summary>
    public int[] Price2 { get; set; } = [];

    /// <summary>Minutes until the next free opening.</summary>
    public int Time { get; set; }

    /// <summary>What one opening gives, a row of Drop_Drop.</summary>
    public int SingleDrop { get; set; }

    /// <summary>The same for each of ten at once: one slot, drawn by weight.</summary>
    public int TenDrop { get; set; }

    /// <summary>lowest,highest level of the player, or empty.</summary>
    public string NeedLevel { get; set; } = "";
}

[Table(16, nameof(ID))]
public sealed partial class Box_ChapterBox
{
    /// <summary>Key, from 1 in the order of opening.</summary>
    public int ID { get; set; }

    /// <summary>The room at which it opens, counted over all chapters.</summary>
    public int Chapter { get; set; }

    /// <summary>1,id,count with 1 gold, 2 diamonds, 3 keys.</summary>
    public string[] Reward { get; set; } = [];

    /// <summary>The same on the harder difficulty.</summary>
    public string[] RewardHard { get; set; } = [];
}

[Table(23, nameof(ID))]
public sealed partial class Box_Activity
{
    /// <summary>Key.</summary>
    public int ID { get; set; }
    public float PayId { get; set; }
    public string[] ShowCond { get; set; } = [];
    public string[] CloseCond { get; set; } = [];

    /// <summary>type,id,count. Equipment that lies in stacks is a drop id too, and is rolled.</summary>
    public string[] Reward { get; set; } = [];
    public int Multiple { get; set; }
}

[Table(34, nameof(ID))]
public sealed partial class Box_SilverBox
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }
    public int Type { get; set; }

    /// <summary>Diamonds for one opening: the first, the second ... and the last for all after.</summary>
    public int[] Price1 { get; set; } = [];

    /// <summary>Diamonds for ten openings at once.</summary>
    public int Price10 { get; set; }

    /// <summary>Minutes until the next free opening.</summary>
    public int Time { get; set; }

    /// <summary>What one opening gives, a row of Drop_Drop.</summary>
    public int SingleDrop { get; set; }
    public int GiftDrop { get; set; }
    public int PurpleDrop { get; set; }

    /// <summary>The same for each of ten at once: one slot, drawn by weight.</summary>
    public int TenDrop { get; set; }

    /// <summary>lowest,highest level of the player, or empty.</summary>
    public string NeedLevel { get; set; } = "";
}

[Table(52, nameof(ID))]
public sealed partial class Box_TimeBox
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }
    public int Time { get; set; }

    /// <summary>What it gives, a row of Drop_Drop.</summary>
    public int DropId { get; set; }
}
