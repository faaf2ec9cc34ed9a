namespace TableTool;

[Table(nameof(ID))]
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
