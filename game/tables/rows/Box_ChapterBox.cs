namespace TableTool;

[Table(nameof(ID))]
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
