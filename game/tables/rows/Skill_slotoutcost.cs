namespace TableTool;

[Table(nameof(Id))]
public sealed partial class Skill_slotoutcost
{
    /// <summary>Key, from 1: the talent upgrades bought so far, and this one.</summary>
    public int Id { get; set; }
    public int UpperLimit { get; set; }

    /// <summary>The same as Id.</summary>
    public int LowerLimit { get; set; }

    /// <summary>The gold that it costs.</summary>
    public int CoinCost { get; set; }
    public int TimeCost { get; set; }

    /// <summary>The player's level that it takes.</summary>
    public int NeedLevel { get; set; }
}
