/*
 * Sums currencies, filters by type, merges and reorders reward lists. The GetDrop methods accept
 * null as an empty list and leave the list alone; the GetDiamondBox methods and RandomList change
 * the caller's list in place.
 */
using Kilnheart;

namespace TableTool;

// Lists of rewards: what is in them, and how they are put together.
public sealed partial class Drop_DropModel
{
    static int Sum(List<DropData>? list, CurrencyType id)
    {
        int sum = 0;
        foreach (var drop in list ?? [])
            if (drop.type == PropType.eCurrency && drop.id == (int)id)
                sum += drop.count;
        return sum;
    }

    public int GetDropGold(List<DropData>? list) => Sum(list, CurrencyType.Gold);

    public int GetDropDiamond(List<DropData>? list) => Sum(list, CurrencyType.Diamond);

    public int GetDropKey(List<DropData>? list) => Sum(list, CurrencyType.Key);

    public int GetDropReborn(List<DropData>? list) => Sum(list, CurrencyType.Reborn);

    public int GetDropDiamondBoxNormal(List<DropData>? list) => Sum(list, CurrencyType.DiamondBoxNormal);

    public int GetDropDiamondBoxLarge(List<DropData>? list) => Sum(list, CurrencyType.DiamondBoxLarge);

    public int GetDropExp(List<DropData>? list) => Sum(list, CurrencyType.LevelExp);

    /// <summary>
    /// The list is new but its entries are the same objects, so a changed count shows in the source
    /// list too.
    /// </summary>
    static List<DropData> Only(List<DropData>? list, PropType type) => list?.FindAll(drop => drop.type == type) ?? [];

    public List<DropData> GetDropEquips(List<DropData>? list) => Only(list, PropType.eEquip);

    public List<DropData> GetDropGems(List<DropData>? list) => Only(list, PropType.eGem);

    public List<DropData> GetDropCamp(List<DropData>? list) => Only(list, PropType.eCamp);

    /// <summary>Rolls both and puts them into the list.</summary>
    public void GetDiamondBox_ExcuteOne(List<DropData> list, int singleid, int giftid)
    {
        // The single roll is appended unmerged, so it can repeat entries; only the gift roll is
        // merged.
        list.AddRange(GetDropList(singleid));
        GetDiamondBox_ExcuteHave(list, GetDropList(giftid));
    }

    /// <summary>What the list has already becomes more.</summary>
    public void GetDiamondBox_ExcuteHave(List<DropData> list, List<DropData> giftlist)
    {
        // Type and id decide, and the first match takes the count: 5 gold onto 10 leaves one entry
        // of 15. Otherwise the gift object itself joins the list, where a later gift of the same
        // thing finds it and raises its count.
        foreach (var gift in giftlist)
            if (list.Find(gift.Equals) is { } same)
                same.count += gift.count;
            else
                list.Add(gift);
    }

    /// <summary>Equipment in any order, and everything else behind it.</summary>
    public void RandomList(List<DropData> list)
    {
        // Has to be copied out before RemoveAll drops these entries from the list.
        var others = list.FindAll(drop => drop.type != PropType.eEquip);
        // The rest ends up in reverse: gold, sword, key, ring becomes sword and ring in random
        // order, then key, gold.
        others.Reverse();
        list.RemoveAll(drop => drop.type != PropType.eEquip);
        GameTools.RandomSort(list);
        list.AddRange(others);
    }
}
