namespace TableTool;

[Table(nameof(Id), Property = "BlackShop_BlackShopModel")]
public sealed partial class BlackShop_BlackShop
{
    public int Id { get; set; }

    /// <summary>The equipment that can come.</summary>
    public int[] EquipId { get; set; } = [];

    /// <summary>How readily each comes.</summary>
    public int[] Weight { get; set; } = [];

    /// <summary>The chapter.</summary>
    public int UnlockStage { get; set; }

    /// <summary>The currency of each: 1 gold, else diamonds.</summary>
    public int[] CostType { get; set; } = [];

    /// <summary>The price of each.</summary>
    public int[] CostNum { get; set; } = [];
}
