namespace TableTool;

[Table(nameof(BabyID))]
public sealed partial class Character_Baby
{
    /// <summary>Key: the pet's character id.</summary>
    public string BabyID { get; set; } = "";
    public int AttackValue { get; set; }
}
