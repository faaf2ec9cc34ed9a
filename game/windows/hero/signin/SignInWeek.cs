namespace Kilnheart;

/// <summary>The seven days of gifts, counted from 0. They begin with the first sign-in and never come again.</summary>
public static class SignInWeek
{
    public const int LastDay = 6;

    const string SIGNINDAYKEY = "SignInDay";
    const string SIGNINFIRSTDAYKEY = "SignInFirstDay";
    const string LaterFirstDayKey = "SignInLaterFirstDay";
    const string RepairCountKey = "RepairSignInCount";
    const int DiamondsPerRepair = 50;

    /// <summary>Calendar days since the first sign-in; 0 before it.</summary>
    public static int Today
    {
        get
        {
            if (LocalSave.IsCalendarSet)
                Correct();
            return FirstDay is { } first ? Math.Max(0, (Clock.Now.Date - first.Date).Days) : 0;
        }
    }

    public static bool IsOver => Today > LastDay;

    public static int RepairPrice => Repairs * DiamondsPerRepair;

    /// <summary>The one day that can be repaired; -1 if none was missed.</summary>
    public static int FirstMissed =>
        Enumerable.Range(0, Math.Min(Today, LastDay + 1)).FirstOrDefault(static day => !IsSigned(day), -1);

    /// <summary>Which repair the next one is, from 1.</summary>
    static int Repairs => Math.Max(1, UPlayerUtils.GetInt(RepairCountKey, 1));

    static DateTime? FirstDay => Stored(SIGNINFIRSTDAYKEY);

    static DateTime? Stored(string key) =>
        LocalSave.DateOf(UPlayerUtils.GetString(key, "Once")) is var date && date != default ? date : null;

    /// <summary>
    /// A first day that lies ahead is from a clock that was wrong, or the clock is wrong now. So today takes its place, until
    /// the calendar has reached it.
    /// </summary>
    static void Correct()
    {
        if (Stored(LaterFirstDayKey) is { } later && later.Date <= Clock.Now.Date)
        {
            UPlayerUtils.Save(SIGNINFIRSTDAYKEY, LocalSave.TextOf(later));
            UPlayerUtils.DeleteKey(LaterFirstDayKey);
        }
        if (FirstDay is not { } first)
            return;
        bool isBeyondAnyFlight = first.Date > Clock.Now.Date.AddDays(1);
        if (isBeyondAnyFlight && Stored(LaterFirstDayKey) == null)
            UPlayerUtils.Save(LaterFirstDayKey, LocalSave.TextOf(first));
        if (isBeyondAnyFlight || !LocalSave.IsPossible(first))
            Begin();
    }

    public static bool IsSigned(int day) => UPlayerUtils.GetInt(SIGNINDAYKEY + day, 0) == 1;

    public static void Sign(int day)
    {
        if (FirstDay == null)
            Begin();
        UPlayerUtils.Save(SIGNINDAYKEY + day, 1);
    }

    /// <summary>False, and nothing changes, if the diamonds are too few.</summary>
    public static bool PayRepair()
    {
        if (LocalSave.Instance.GetDiamond() < RepairPrice)
            return false;
        LocalSave.Instance.Modify_Diamond(-RepairPrice, updateui: true);
        UPlayerUtils.Save(RepairCountKey, Repairs + 1);
        return true;
    }

    static void Begin() => UPlayerUtils.Save(SIGNINFIRSTDAYKEY, LocalSave.TextOf(Clock.Now));
}
