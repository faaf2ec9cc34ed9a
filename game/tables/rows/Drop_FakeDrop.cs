namespace TableTool;

[Table(nameof(ID))]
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

    /// <summary>Where a chain stands after one more draw of this step, which has served so many.</summary>
    public (int Step, int Draws) AfterDraw(int draws) => draws + 1 >= RandNum ? (JumpDrop, 0) : (ID, draws + 1);
}
