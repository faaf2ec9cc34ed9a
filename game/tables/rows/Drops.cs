namespace TableTool;

[Table(14, nameof(ID))]
public sealed partial class Drop_FakeDrop
{
    /// Key: a step of a chain of scripted drops.
    public int ID { get; set; }
    /// What each draw of this step gives, a row of Drop_Drop.
    public int DropID { get; set; }
    /// How many draws it serves.
    public int RandNum { get; set; }
    /// The step that follows; the last one names itself.
    public int JumpDrop { get; set; }
}

[Table(51, nameof(ID))]
public sealed partial class Drop_harvest
{
    /// Key: the chapter that the player is in.
    public int ID { get; set; }
    /// Gold for each idle minute.
    public int GoldDrop { get; set; }
    /// Chance out of 10000, each idle minute, of one of the items.
    public int EquipExp { get; set; }
    /// The items, each id_weight.
    public string[] EquipIdAndWeight { get; set; } = [];
}

[Table(69, nameof(ID))]
public sealed partial class Drop_Gold
{
    /// Key.
    public int ID { get; set; }
    /// Piles, each count,weight,min,max; one is drawn, and each of its pieces is worth min to max.
    public string[] GoldDropLevel { get; set; } = [];
}

[Table(70, nameof(DropID))]
public sealed partial class Drop_Drop
{
    /// Key.
    public int DropID { get; set; }
    public string Notes { get; set; } = "";
    /// 1 draws from slots (Prob, Rand1 to Rand5), 2 gives the whole of Fixed.
    public int DropType { get; set; }
    public int ShowId { get; set; }
    /// A chance out of 10000 for each slot: 10000 always gives.
    public string[] Prob { get; set; } = [];
    /// What slot 1 draws from: type,id,min,max,weight. Type 1 currency, 3 equipment, 7 gem, 9 camp item.
    public string[] Rand1 { get; set; } = [];
    /// The same for slot 2.
    public string[] Rand2 { get; set; } = [];
    /// The same for slot 3.
    public string[] Rand3 { get; set; } = [];
    /// The same for slot 4.
    public string[] Rand4 { get; set; } = [];
    /// The same for slot 5.
    public string[] Rand5 { get; set; } = [];
    /// For type 2: type,id,count, or type,id,min,max,weight whose weight plays no part.
    public string[] Fixed { get; set; } = [];
}

[Table(75, nameof(stageID), Property = "StageDrop_StageDropModel")]
public sealed partial class StageDrop_StageDrop
{
    /// The chapter.
    public int id { get; set; }
    /// Key: the chapter once more.
    public int stageID { get; set; }
    /// Stars of each item that the chapter's page shows, apart by ","; 0 hides them.
    public string equipStar { get; set; } = "";
    /// Their icons.
    public string icon_name { get; set; } = "";
    /// Their qualities, which choose the frames.
    public string bg_name { get; set; } = "";
    /// The icons on the harder difficulty.
    public string iconHard_name { get; set; } = "";
    /// The qualities on the harder difficulty.
    public string bgHard_name { get; set; } = "";
}
