namespace Kilnheart;

/// <summary>How the publisher's toolkit sees the player's things. The game puts its own in place at start.</summary>
public abstract class UDataSupport
{
    public static UDataSupport Instance { get; set; } = new UDataSupportImpl();

    public abstract void OpenLevel(int levelTo);
    public abstract int PassedGameLevel { get; }
    public abstract int CurrentGameLevel { get; }
    public abstract bool IsGaming { get; }

    /// <summary>All that the player has, as "id_count_level,".</summary>
    public abstract string GetPakcageData();
    public abstract int GetItemLevel(int itemId);
    public abstract void UpgradeItemLevel(int itemId, int levelUp);
    public abstract int GetItemCount(int itemId);
    public abstract void AddItemCount(int itemId, int addCount);

    /// <summary>False, and nothing taken, where there isn't enough.</summary>
    public abstract bool UseItemCount(int itemId, int useCount);
    public abstract string? GetItemName(int itemId);

    public int CoinCount => GetItemCount(UConstants.COIN_ID);

    public void AddCoin(int n) => AddItemCount(UConstants.COIN_ID, n);

    public bool UseCoin(int n) => UseItemCount(UConstants.COIN_ID, n);

    public int DiamondCount => GetItemCount(UConstants.DIAMOND_ID);

    public void AddDiamond(int n) => AddItemCount(UConstants.DIAMOND_ID, n);

    public bool UseDiamond(int n) => UseItemCount(UConstants.DIAMOND_ID, n);
}
