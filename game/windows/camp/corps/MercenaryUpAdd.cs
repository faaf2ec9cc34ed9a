namespace Kilnheart;

/// <summary>An amount of corps experience, for rolls below its weight.</summary>
public sealed record MercenaryUpAdd(int addNum, int weight)
{
    /// <summary>Of the first entry whose weight lies above the roll; 0 without one.</summary>
    public static int GetAddExpNum(List<MercenaryUpAdd> entries, int roll) =>
        entries.Find(entry => entry.weight > roll)?.addNum ?? 0;
}
