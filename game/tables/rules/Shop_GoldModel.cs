using Kilnheart;

namespace TableTool;

public partial class Shop_GoldModel
{
    /// <summary>The gold that a diamond buys, by the best room that the player has reached.</summary>
    public int GetDiamond2Gold() =>
        GetGold(GetAllBeans(), LocalSave.Instance.mStage.MaxLevel, 0, GetAllBeans().Count - 1);

    /// <summary>Of the rows start to end, in rising order, the last that the level reaches.</summary>
    public int GetGold(List<Shop_Gold> list, int level, int start, int end)
    {
        if (start > end)
            return 0;
        while (start < end && list[start + 1].Level <= level)
            start++;
        return list[start].Price;
    }
}
