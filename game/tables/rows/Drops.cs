namespace TableTool;

[Table(14, nameof(ID))]
public sealed partial class Drop_FakeDrop
{
    /// <summary>Key: a step of a chain of scripted drops.</summary>
    public int ID { get; set; }

    /// <summary>What each draw of this step gives, a row of Drop_Drop.</summary>
    public int DropID { get; set; }

    /// <summary>How many draws it serves.</summary>
    public int RandNum { get; set; }

    /// <summary>The step that follows; the last one names itself.</summary>
    public int JumpDrop { get; set; }
}

[Table(51, nameof(ID))]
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

[Table(69, nameof(ID))]
public sealed partial class Drop_Gold
{
    /// <summary>Key.</summary>
    public int ID { get; set; }

    /// <summary>Piles, each count,weight,min,max; one is drawn, and each of its pieces is worth min to max.</summary>
    public string[] GoldDropLevel { get; set; } = [];
}

[Table(70, nameof(DropID))]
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

[Table(75, nameof(stageID), Property = "StageDrop_StageDropModel")]
public sealed partial class StageDrop_StageDrop
{
    /// <summary>The chapter.</summary>
    public int id { get; set; }

    /// <summary>Key: the chapter once more.</summary>
    public int stageID { get; set; }

    /// <summary>Stars of each item that the chapter's page shows, apart by ","; 0 hides them.</summary>
    public string equipStar { get; set; } = "";

    /// <summary>Their icons.</summary>
    public string icon_name { get; set; } = "";

    /// <summary>Their qualities, which choose the frames.</summary>
    public string bg_name { get; set; } = "";

    /// <summary>The icons on the harder difficulty.</summary>
    public string iconHard_name { get; set; } = "";

    /// <summary>The qualities on the harder difficulty.</summary>
    public string bgHard_name { get; set; } = "";
}
