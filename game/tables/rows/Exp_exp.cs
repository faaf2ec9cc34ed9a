namespace TableTool;

[Table(nameof(LevelID))]
public sealed partial class Exp_exp
{
    /// <summary>Key: the hero's level in a run.</summary>
    public int LevelID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Experience from here to the next level.</summary>
    public int Exp { get; set; }
}
