namespace TableTool;

[Table(nameof(Id), Property = "EquipAttr_Equipattr")]
public sealed partial class EquipAttr_equipattr
{
    /// <summary>Key: the piece.</summary>
    public int Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>How many lines it gets, the fixed one included.</summary>
    public int RandomNum { get; set; }

    /// <summary>Lines to draw from, apart by ",": attribute texts or skill ids; or empty.</summary>
    public string randomAttr { get; set; } = "";

    /// <summary>Fixed lines, of which it gets one; or empty.</summary>
    public string haveAttr { get; set; } = "";
}
