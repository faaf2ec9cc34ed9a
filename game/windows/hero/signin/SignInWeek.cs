namespace Kilnheart;

/// <summary>The seven days of gifts, counted from 0. They begin with the first sign-in and never come again.</summary>
public static class SignInWeek
{
    public const int LastDay = 6;

    const string SIGNINDAYKEY = "SignInDay";
    const string SIGNINFIRSTDAYKEY = "SignInFirstDay";
    const string RepairCountKey = "RepairSignInCount";
    const int DiamondsPerRepair = 50;

    /// <summary>Calendar days since the first sign-in; 0 before it.</summary>
    public static int Today
    {
        get
        {
            if (FirstDay is not { } first)
                return 0;
            bool isBeyondAnyFlight = first.Date > Clock.Now.Date.AddDays(1);
            if (isBeyondAnyFlight && LocalSave.IsCalendarSet)
                Begin(); // the clock was ahead and has come back
            return Math.Max(0, (Clock.Now.Date - first.Date).Days);
        }
    }

    public static bool IsOver => Today > LastDay;

    public static int RepairPrice => Repairs * DiamondsPerRepair;

    /// <summary>The one day that can be repaired; -1 if none was missed.</summary>
    public static int FirstMissed =>
        Enumerable.Range(0, Math.Min(Today, LastDay + 1)).FirstOrDefault(static day => !IsSigned(day), -1);

    /// <summary>Which repair the next one is, from 1.</summary>
    static int Repairs => Math.Max(1, UPlayerUtils.GetInt(RepairCountKey, 1));

    static DateTime? FirstDay =>
        LocalSave.DateOf(UPlayerUtils.GetString(SIGNINFIRSTDAYKEY, "Once")) is var date && date != default
            ? date
            : null;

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
