namespace TableTool;

[Table(4, nameof(ID))]
public sealed partial class Config_config
{
    /// The setting's id.
    public int ID { get; set; }
    public string Notes { get; set; } = "";
    /// The setting's value.
    public float Value { get; set; }
}
