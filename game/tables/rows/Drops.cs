namespace TableTool;

[Table(14, nameof(ID))]
public sealed partial class Drop_FakeDrop
{
    /// A step of a scripted drop chain.
    public int ID { get; set; }
    /// Drop_Drop id rolled for each draw taken while this step is current.
    public int DropID { get; set; }
    /// How many draws this step serves.
    public int RandNum { get; set; }
    /// ID of the step that follows.
    public int JumpDrop { get; set; }
}

[Table(51, nameof(ID))]
public sealed partial class Drop_harvest
{
    /// The player's current stage.
    public int ID { get; set; }
    /// Idle gold per minute.
    public int GoldDrop { get; set; }
    /// Chance out of 10000, drawn once per idle minute, of one item from EquipIdAndWeight.
    public int EquipExp { get; set; }
    /// The items of that draw, each two integers joined by an underscore: an item id, then its weight.
    public string[] EquipIdAndWeight { get; set; } = [];
}

[Table(69, nameof(ID))]
public sealed partial class Drop_Gold
{
    /// The gold drop id.
    public int ID { get; set; }
    /// The piles to choose from.
    public string[] GoldDropLevel { get; set; } = [];
}

[Table(70, nameof(DropID))]
public sealed partial class Drop_Drop
{
    /// The drop id that the roll operations take.
    public int DropID { get; set; }
    public string Notes { get; set; } = "";
    /// How the row rolls: 1 probability slots.
    public int DropType { get; set; }
    public int ShowId { get; set; }
    /// One entry per slot: entry 1 is the chance of slot 1.
    public string[] Prob { get; set; } = [];
    /// Rule entries of slot 1, each of five parts.
    public string[] Rand1 { get; set; } = [];
    /// Rule entries of slot 2.
    public string[] Rand2 { get; set; } = [];
    /// Rule entries of slot 3.
    public string[] Rand3 { get; set; } = [];
    /// Rule entries of slot 4.
    public string[] Rand4 { get; set; } = [];
    /// Rule entries of slot 5.
    public string[] Rand5 { get; set; } = [];
    /// Rule entries given whole when DropType is 2.
    public string[] Fixed { get; set; } = [];
}

[Table(75, nameof(stageID), Property = "StageDrop_StageDropModel")]
public sealed partial class StageDrop_StageDrop
{
    /// The chapter number.
    public int id { get; set; }
    public int stageID { get; set; }
    /// Comma-separated star counts, one per shown item.
    public string equipStar { get; set; } = "";
    /// Comma-separated icon names of the shown items.
    public string icon_name { get; set; } = "";
    /// Comma-separated quality numbers.
    public string bg_name { get; set; } = "";
    /// As icon_name, for the hard difficulty.
    public string iconHard_name { get; set; } = "";
    /// As bg_name, for the hard difficulty.
    public string bgHard_name { get; set; } = "";
}
