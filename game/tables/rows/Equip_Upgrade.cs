namespace TableTool;

[Table(nameof(LevelId))]
public sealed partial class Equip_Upgrade
{
    /// <summary>Key: the level before the step.</summary>
    public int LevelId { get; set; }

    /// <summary>Materials that the step takes.</summary>
    public int UpMaterials { get; set; }

    /// <summary>Gold that the step takes; 70 % comes back when the piece is sold.</summary>
    public int UpCoins { get; set; }
}
