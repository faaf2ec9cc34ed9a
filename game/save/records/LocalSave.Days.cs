using System.Globalization;

namespace Kilnheart;

// Some counters begin anew at midnight, others at 05:00, each when it is first read after that hour. A day is marked by the
// second since 1970 at which the wall clock showed its beginning: it stays the same day in every time zone. All else that is
// stored is a moment in UTC: see Utils.GetTimeStamp.
public sealed partial class LocalSave
{
    internal const long Day = 86400;

    /// <summary>Nobody has played before.</summary>
    const int FirstYear = 2026;

    /// <summary>Now, in UTC.</summary>
    public DateTime GetSeverTime() => Clock.UtcNow;

    /// <summary>Now, as a text for Utils.MomentOf.</summary>
    public string GetNowTime() => Utils.TextOfMoment(Utils.CurrentTime);

    /// <summary>Seconds since 1970 on the device's wall clock. The time server counts them too.</summary>
    public long GetCurLocalTime() => Utils.GetLocalTime(true);

    /// <summary>Marks the day that began at the last midnight.</summary>
    public long GetCurZeroPointTime() => DayOf(Clock.Now);

    /// <summary>Marks the day that began at the last 05:00.</summary>
    public long GetAfterRefreshTime() => DayOf(Clock.Now.AddHours(-5)) + 5 * 3600;

    /// <summary>Both marks: another value says that a day has begun for some of the counters.</summary>
    public (long Midnight, long Five) DayMarks => (GetCurZeroPointTime(), GetAfterRefreshTime());

    static long DayOf(DateTime date) => (long)(date.Date - DateTime.UnixEpoch).TotalSeconds;

    internal static long SecondsToMidnight => Day - (long)Clock.Now.TimeOfDay.TotalSeconds;

    /// <summary>
    /// False while the calendar can't be right: without a battery it begins in a year long gone, until the network tells it
    /// the date. What was stored is then no mistake of an earlier day.
    /// </summary>
    internal static bool IsCalendarSet => IsPossible(Clock.UtcNow);

    internal static bool IsPossible(DateTime date) => date.Year >= FirstYear;

    public void SetNetTime() => NetManager.SetNetTime(Utils.GetLocalTime(false));

    /// <summary>Whether a moment is more than 24 hours ago.</summary>
    public bool isRefeshTime(long lasttime) => Utils.GetTimeStamp() - lasttime > Day;

    /// <summary>Whether a counter that was last reset at 05:00 of the marked day begins anew. The mark follows.</summary>
    bool NewDay(ref long lastReset) => NewDay(ref lastReset, GetAfterRefreshTime());

    /// <summary>
    /// Whether today is later than the marked day. The mark then becomes today. A flight to the west may bring yesterday
    /// back: nothing is reset twice for it. A mark further ahead is from a wrong clock, and comes back to today.
    /// </summary>
    static bool NewDay(ref long marked, long today)
    {
        bool isLater = today > marked;
        if (isLater || marked > today + Day)
            marked = today;
        return isLater;
    }

    /// <summary>
    /// The same for a counter in the preferences, which keep its day under a name: true once, after each midnight.
    /// </summary>
    public bool NewDay(string name)
    {
        long stored = DayOf(DateOf(UPlayerUtils.GetString(name, "")));
        long marked = stored;
        bool isLater = NewDay(ref marked, GetCurZeroPointTime());
        if (marked != stored)
            UPlayerUtils.Save(name, TextOf(Clock.Now));
        return isLater;
    }

    /// <summary>
    /// A stored moment, or now if it lies in the future: it was stored while the clock was ahead, and would stop whatever
    /// counts from it until then.
    /// </summary>
    internal static long NoLaterThanNow(long stored) => Math.Min(stored, Utils.GetTimeStamp());

    internal static DateTime NoLaterThanNow(DateTime stored) => stored > Clock.UtcNow ? Clock.UtcNow : stored;

    /// <summary>Whether at least 24 hours lie between two moments, both written as texts.</summary>
    public bool TimeComparison(string old, string now) => Utils.MomentOf(now) - Utils.MomentOf(old) >= Day;

    internal static string TextOf(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads a date of the wall clock. A text that is none gives the smallest date.</summary>
    internal static DateTime DateOf(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : default;

    /// <summary>Resets the counters that begin anew at midnight, if one has passed.</summary>
    public void CheckTime()
    {
        if (!NewDay(ref userInfo.lastTime, GetCurZeroPointTime()))
            return;
        UPlayerUtils.Save(DiamondVideos, VideosADay);
        userInfo.showTime = 0;
        userInfo.showAd = true;
        userInfo.showLargerAd = false;
        var boxes = mSaveData.mTimeBoxData;
        if (boxes.list.TryGetValue(TimeBoxType.BoxChoose_DiamondNormal, out var normal))
            normal.watchTime = 0;
        if (boxes.list.TryGetValue(TimeBoxType.BoxChoose_DiamondLarge, out var large))
            large.extraAdCount = 1;
        Send(NotifyConst.MainUI.ShopRedCountUpdate);
        boxes.Refresh();
        userInfo.Refresh();
        Send(NotifyConst.ShopUI.UpdateUI);
    }

    /// <summary>When free gold (0) or free diamonds (1) were last renewed, on the wall clock.</summary>
    public string GetFreeGoldOrDiamondTime(int type) => UPlayerUtils.GetString("FreeByAD" + type, TextOf(Clock.Now));

    public void SetFreeGoldOrDiamondTime(int type) => UPlayerUtils.Save("FreeByAD" + type, TextOf(Clock.Now));

    public sealed partial class UserInfo
    {
        /// <summary>Whether another video for unlocking a hero may be watched today.</summary>
        public bool isShowVideo
        {
            get
            {
                Instance.CheckTime();
                return showTime < 5;
            }
        }

        /// <summary>By video mission: 1 while it can still be taken today.</summary>
        public Dictionary<int, int> videoCount
        {
            get
            {
                if (!Instance.NewDay(ref lastVideoRefreshTime))
                    return _videoCount;
                foreach (int mission in _videoCount.Keys)
                    _videoCount[mission] = mission == 0 ? 0 : 1;
                Refresh();
                return _videoCount;
            }
        }

        public const int GuardFightsADay = 2;

        /// <summary>Guard fights for the camp that are left today.</summary>
        public int CampGuardCount
        {
            get
            {
                if (Instance.NewDay(ref lastGuardRefreshTime))
                    CampGuardCount = GuardFightsADay;
                return _campGuardCount;
            }
            set
            {
                _campGuardCount = value;
                Refresh();
            }
        }
    }
}
