namespace TableTool;

[Table(14, nameof(ID))]
public sealed partial class Drop_FakeDrop
{
    /// <summary>Key: a step of a chain of scripted drops.</summary>
    public int ID { get; set; }

    /// <summary>What each draw of this step gives, a row of Drop_Drop.</summary>
    public int DropID { get; set; }

    /// <summary>How many draws it serves.</summary>
    public int RandNum { get; set; }

    /// <summary>The step that follows; the last one names itself.</summary>
    public int JumpDrop { get; set; }
}
