/*
 * Keeps each item's count in UPlayerUtils under a prefix plus the item id, while level progress
 * gets fixed answers and empty methods. Adding and spending both start from GetItemCount, so a
 * starting amount from the item's row is stored before the change is worked out.
 */
namespace Kilnheart;

/// <summary>
/// The item store: the home of gold (item 2) and diamonds (item 1), and the count of gift packs that were claimed.
/// </summary>
public sealed class UDataSupportImpl : UDataSupport
{
    public const string CountKey = "itemCount_";
    public const string LevelKey = "itemLv_";

    static UDataItem? Row(int itemId) => UDataManager.GetValueById<UDataItem>(itemId);

    public override int PassedGameLevel => 1;
    public override int CurrentGameLevel => 1;
    public override bool IsGaming => false;

    public override void OpenLevel(int levelTo) { }

    public override void UpgradeItemLevel(int itemId, int levelUp) { }

    /// <summary>
    /// Fifty of item 2 at level 1 become "2_50_1,"; items with no count are left out.
    /// </summary>
    public override string GetPakcageData() =>
        string.Concat(
            UDataManager
                .Find<UDataItem>("", "")
                .Where(item => GetItemCount(item.id) > 0)
                .Select(item => $"{item.id}_{GetItemCount(item.id)}_{GetItemLevel(item.id)},")
        );

    public override int GetItemLevel(int itemId) =>
        UPlayerUtils.GetInt(LevelKey + itemId, Row(itemId)?.startLevel ?? 1);

    public override string? GetItemName(int itemId) => UDataManager.GetValueById(itemId)?.name;

    /// <summary>What the toolkit's table gives to begin with is stored at the first look.</summary>
    public override int GetItemCount(int itemId)
    {
        // The key's presence decides, not the count: an item that starts with 5 and is spent down
        // to 0 stays at 0.
        int start = Row(itemId)?.value ?? 0;
        if (start > 0 && !UPlayerUtils.HasKey(CountKey + itemId))
            UPlayerUtils.Save(CountKey + itemId, start);
        return UPlayerUtils.GetInt(CountKey + itemId, start);
    }

    public override void AddItemCount(int itemId, int addCount) =>
        UPlayerUtils.Save(CountKey + itemId, GetItemCount(itemId) + addCount);

    public override bool UseItemCount(int itemId, int useCount)
    {
        int have = GetItemCount(itemId);
        // Refusing zero and negative amounts keeps a use from raising the count. With 30 held, 30
        // leaves 0, while 31 changes nothing.
        if (useCount <= 0 || have < useCount)
            return false;
        UPlayerUtils.Save(CountKey + itemId, have - useCount);
        return true;
    }
}
