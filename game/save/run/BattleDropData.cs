namespace Kilnheart;

public enum FoodType
{
    eHP = 101,
    eGold = 102,
    eExp = 103,
    eEquip = 104,
    eGem = 105,
    eCamp = 106,
}

public enum FoodOneType
{
    eHP0020 = 1001,
    eGold01 = 2001,
    eGold02 = 2002,
    eGold03 = 2003,
    eGold04 = 2004,
    eExp01 = 3001,
    eExp02 = 3002,
}

/// <summary>One pickup that a kill or an event drops.</summary>
public sealed class BattleDropData
{
    public FoodType type;
    public FoodOneType childtype;

    /// <summary>The amount of gold, or the record of the equipment or camp good.</summary>
    public object? data;

    public BattleDropData(FoodType type, FoodOneType childtype, object? data) => Init(type, childtype, data);

    /// <summary>Gold, whose pile grows with the amount, equipment or a camp good.</summary>
    public BattleDropData(FoodType type, object data)
    {
        if (type == FoodType.eGold)
            Init(type, GoldPile((int)data), data);
        else if (type is FoodType.eEquip or FoodType.eCamp)
            Init(type, FoodOneType.eGold01, data);
        else
            SdkManager.Bugly_Report("GameData.BattleDropData", $"new BattleDropData type[{type}] is error!");
    }

    public void Init(FoodType type, FoodOneType childtype, object? data)
    {
        this.type = type;
        this.childtype = childtype;
        this.data = data;
    }

    public override string ToString() => $"FoodType:{type} FoodOneType:{childtype} data:{data}";

    static FoodOneType GoldPile(int amount) =>
        amount switch
        {
            < 10 => FoodOneType.eGold01,
            < 100 => FoodOneType.eGold02,
            < 1000 => FoodOneType.eGold03,
            _ => FoodOneType.eGold04,
        };
}
