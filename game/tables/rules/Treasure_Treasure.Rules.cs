namespace TableTool;

public partial class Treasure_Treasure
{
    /// <summary>Text id: how to get it.</summary>
    public string Tips => teamId is >= 1 and <= 5 ? Utils.FormatString("阵营{0}解锁", teamId) : "未解锁";

    /// <summary>What it costs to have it at once.</summary>
    public int BuyDiamonds =>
        teamId switch
        {
            1 or 2 => 688,
            3 or 4 => 1088,
            5 => 1588,
            _ => 0,
        };
}
