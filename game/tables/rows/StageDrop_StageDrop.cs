namespace TableTool;

[Table(nameof(stageID), Property = "StageDrop_StageDropModel")]
public sealed partial class StageDrop_StageDrop
{
    /// <summary>The chapter.</summary>
    public int id { get; set; }

    /// <summary>Key: the chapter once more.</summary>
    public int stageID { get; set; }

    /// <summary>Stars of each item that the chapter's page shows, apart by ","; 0 hides them.</summary>
    public string equipStar { get; set; } = "";

    /// <summary>Their icons.</summary>
    public string icon_name { get; set; } = "";

    /// <summary>Their qualities, which choose the frames.</summary>
    public string bg_name { get; set; } = "";

    /// <summary>The icons on the harder difficulty.</summary>
    public string iconHard_name { get; set; } = "";

    /// <summary>The qualities on the harder difficulty.</summary>
    public string bgHard_name { get; set; } = "";
}
