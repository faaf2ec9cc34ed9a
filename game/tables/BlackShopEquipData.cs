namespace TableTool;

/// <summary>An offer of the black shop. CostType: 1 gold, else diamonds.</summary>
public sealed class BlackShopEquipData
{
    public int Id,
        CostType,
        CostNum;
}
