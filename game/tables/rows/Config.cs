namespace TableTool;

[Table(4, nameof(ID))]
public sealed partial class Config_config
{
    /// Key; GameConfig says what each is.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// Whole numbers are exact up to 16777216.
    public float Value { get; set; }
}
