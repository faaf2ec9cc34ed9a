namespace Kilnheart;

/// <summary>A currency that the shop gives away: a fixed amount for each rewarded video, five times a day.</summary>
/// <param name="countKey">Where the number of videos is stored.</param>
/// <param name="dayKey">Where the day of that number is stored.</param>
public sealed class DailyGift(CurrencyType currency, int amount, string countKey, string dayKey)
{
    public const int TimesADay = 5;

    public static readonly DailyGift Gold = new(CurrencyType.Gold, 3000, "FreeGoldCoin", "FreeByAD0");
    public static readonly DailyGift Diamonds = new(CurrencyType.Diamond, 15, "FreeDiamond", "FreeByAD1");

    public CurrencyType Currency => currency;
    public int Amount => amount;

    /// <summary>How often it can still be taken today.</summary>
    public int Left
    {
        get
        {
            if (LocalSave.Instance.NewDay(dayKey))
                UPlayerUtils.Save(countKey, 0);
            return TimesADay - UPlayerUtils.GetInt(countKey, 0);
        }
    }

    public void Take(int times, bool updateui)
    {
        UPlayerUtils.Save(countKey, TimesADay - Left + times);
        if (currency == CurrencyType.Gold)
            LocalSave.Instance.Modify_Gold(times * amount, updateui);
        else
            LocalSave.Instance.Modify_Diamond(times * amount, updateui);
    }
}
