namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Sound_sound
{
    /// <summary>Key.</summary>
    public int ID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>The clip below Sound; most kinds of sounds have the id behind it.</summary>
    public string Path { get; set; } = "";

    /// <summary>0 to 1.</summary>
    public float Volumn { get; set; }
}
