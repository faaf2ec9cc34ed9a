namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Video_video
{
    /// <summary>Key.</summary>
    public int Id { get; set; }

    /// <summary>Text id.</summary>
    public string Name { get; set; } = "";

    /// <summary>The reward's icon.</summary>
    public string IconName { get; set; } = "";

    /// <summary>The reward: type,id,count.</summary>
    public string Data { get; set; } = "";
}
