namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Drop_harvest
{
    /// <summary>Key: the chapter that the player is in.</summary>
    public int ID { get; set; }

    /// <summary>Gold for each idle minute.</summary>
    public int GoldDrop { get; set; }

    /// <summary>Chance out of 10000, each idle minute, of one of the items.</summary>
    public int EquipExp { get; set; }

    /// <summary>The items, each id_weight.</summary>
    public string[] EquipIdAndWeight { get; set; } = [];
}
