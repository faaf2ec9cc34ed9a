namespace TableTool;

[Table(nameof(ID))]
public sealed partial class Drop_Gold
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>Piles, each count,weight,min,max; one is drawn, and each of its pieces is worth min to max.</summary>
    public string[] GoldDropLevel { get; set; } = [];
}
