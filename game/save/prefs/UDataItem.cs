namespace Kilnheart;

/// <summary>An item that the toolkit knows: what a player has of it to begin with, and its level.</summary>
public sealed class UDataItem : UDataBase
{
    public const int MIN_ID = -100,
        MAX_ID = 999;

    public string describe { get; set; } = "";
    public string icon { get; set; } = "";
    public bool canBeUsed { get; set; }
    public float sellPrice { get; set; }
    public int pileAmount { get; set; }
    public int value { get; set; }
    public int shopId { get; set; }
    public int roleType { get; set; }
    public int cardType { get; set; }
    public string smallIcon { get; set; } = "";
    public string roleHeadIconInCardPanel { get; set; } = "";
    public string nameIcon { get; set; } = "";
    public string roleIcon { get; set; } = "";
    public string roleHeadIconInFight { get; set; } = "";
    public int unLockLevel { get; set; }
    public int levelLimit { get; set; }
    public int sellGetType { get; set; }
    public int sellGetNum { get; set; }
    public int pieceCompose { get; set; }
    public float simpleCardQZ { get; set; }
    public float fiveCardQZ { get; set; }
    public int startLevel { get; set; }
    public string tag { get; set; } = "";
    public int stars { get; set; }
}
