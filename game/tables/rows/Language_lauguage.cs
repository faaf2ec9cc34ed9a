namespace TableTool;

[Table(nameof(TID))]
public sealed partial class Language_lauguage
{
    /// <summary>Key. %s1 is filled where the text is looked up, {0} later.</summary>
    public string TID { get; set; } = "";

    /// <summary>Simplified Chinese.</summary>
    public string CN_s { get; set; } = "";

    /// <summary>Traditional Chinese.</summary>
    public string CN_t { get; set; } = "";

    /// <summary>English, and any language without a column.</summary>
    public string EN { get; set; } = "";

    /// <summary>French.</summary>
    public string FR { get; set; } = "";

    /// <summary>German.</summary>
    public string DE { get; set; } = "";

    /// <summary>Indonesian.</summary>
    public string ID { get; set; } = "";

    /// <summary>Japanese.</summary>
    public string JP { get; set; } = "";

    /// <summary>Korean.</summary>
    public string KR { get; set; } = "";

    /// <summary>Portuguese.</summary>
    public string PT_BR { get; set; } = "";

    /// <summary>Russian.</summary>
    public string RU { get; set; } = "";

    /// <summary>Spanish.</summary>
    public string ES_ES { get; set; } = "";

    /// <summary>Arabic.</summary>
    public string AB { get; set; } = "";
}
