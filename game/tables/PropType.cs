namespace TableTool;

/// <summary>The kinds of rewards.</summary>
public enum PropType
{
    eCurrency = 1,
    eEquip = 3,
    eGift = 5,
    eGem = 7,
    eCamp = 9,
}
