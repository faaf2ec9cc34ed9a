namespace TableTool;

[Table(nameof(DropID))]
public sealed partial class Drop_Drop
{
    /// <summary>Key.</summary>
    public int DropID { get; set; }
    public string Notes { get; set; } = "";

    /// <summary>1 draws from slots (Prob, Rand1 to Rand5), 2 gives the whole of Fixed.</summary>
    public int DropType { get; set; }
    public int ShowId { get; set; }

    /// <summary>A chance out of 10000 for each slot: 10000 always gives.</summary>
    public string[] Prob { get; set; } = [];

    /// <summary>
    /// What slot 1 draws from: type,id,min,max,weight. Type 1 currency, 3 equipment, 7 gem, 9 camp item.
    /// </summary>
    public string[] Rand1 { get; set; } = [];

    /// <summary>The same for slot 2.</summary>
    public string[] Rand2 { get; set; } = [];

    /// <summary>The same for slot 3.</summary>
    public string[] Rand3 { get; set; } = [];

    /// <summary>The same for slot 4.</summary>
    public string[] Rand4 { get; set; } = [];

    /// <summary>The same for slot 5.</summary>
    public string[] Rand5 { get; set; } = [];

    /// <summary>For type 2: type,id,count, or type,id,min,max,weight whose weight plays no part.</summary>
    public string[] Fixed { get; set; } = [];
}
