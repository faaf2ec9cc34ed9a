namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Config_config
{
    /// <summary>Key; GameConfig says what each is.</summary>
    public int ID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>Whole numbers are exact up to 16777216.</summary>
    public float Value { get; set; }
}
