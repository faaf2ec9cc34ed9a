namespace Kilnheart;

/// <summary>What it costs to open the same chest again and again.</summary>
/// <param name="proxy">Names the source in reports.</param>
public abstract class ChestPrices(string proxy)
{
    public EquipSource source;

    /// <summary>The price of each paid opening in a row; the last one holds for all that follow.</summary>
    public int[] diamonds = [];

    /// <summary>Paid openings in this row so far.</summary>
    public int count = 1;

    /// <summary>Pays for the same chest again, and opens it.</summary>
    public Action? retry_callback;

    public int GetCurrentDiamond() => PriceOf(count);

    public int GetStartDiamond() => PriceOf(0);

    public void AddCount() => count++;

    public void ResetCount() => count = 0;

    int PriceOf(int opening)
    {
        if (diamonds.Length > 0)
            return diamonds[Math.Min(opening, diamonds.Length - 1)];
        SdkManager.Bugly_Report(proxy, "diamonds is null");
        return 0;
    }
}
