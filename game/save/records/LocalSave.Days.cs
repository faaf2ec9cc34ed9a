using System.Globalization;

namespace Kilnheart;

// Some counters begin anew at midnight, others at 05:00, each when it is first read after that hour. The clock is the
// device's. Setting it back resets nothing.
public sealed partial class LocalSave
{
    const long Day = 86400;
    static readonly DateTime Beginning = new(1970, 1, 1);

    public DateTime GetSeverTime() => Clock.Now;

    public string GetNowTime() => TextOf(Clock.Now);

    /// <summary>Seconds since 1970 on the device's wall clock.</summary>
    public long GetCurLocalTime() => (long)Math.Round((Clock.Now - Beginning).TotalSeconds);

    public long GetCurZeroPointTime() => (long)(Clock.Now.Date - Beginning).TotalSeconds;

    public void SetNetTime() => NetManager.SetNetTime(GetCurLocalTime());

    /// <summary>The time stamp of the last 05:00.</summary>
    public long GetAfterRefreshTime()
    {
        int since = (int)Utils.GetCurrentDataTime().TimeOfDay.TotalSeconds - 5 * 3600;
        return Utils.GetTimeStamp() - (since < 0 ? since + Day : since);
    }

    /// <summary>Whether the last reset was more than a day ago.</summary>
    public bool isRefeshTime(long lasttime) => Utils.GetTimeStamp() - lasttime > Day;

    /// <summary>
    /// Whether a counter that was last reset at this moment begins anew. The moment then becomes the last 05:00.
    /// </summary>
    bool NewDay(ref long lastReset)
    {
        bool isDue = isRefeshTime(lastReset);
        lastReset = isDue ? GetAfterRefreshTime() : Math.Min(lastReset, GetAfterRefreshTime());
        return isDue;
    }

    /// <summary>
    /// A stored time, or now if it lies in the future: it was stored while the clock was ahead, and would stop whatever
    /// counts from it until then.
    /// </summary>
    internal static long NoLaterThanNow(long stored) => Math.Min(stored, Utils.GetTimeStamp());

    internal static DateTime NoLaterThanNow(DateTime stored) => stored > Clock.Now ? Clock.Now : stored;

    /// <summary>Whether at least 24 hours lie between two moments, both written as texts.</summary>
    public bool TimeComparison(string old, string now) => (DateOf(now) - DateOf(old)).Days > 0;

    internal static string TextOf(DateTime date) => date.ToString(CultureInfo.InvariantCulture);

    /// <summary>Reads a date. A text that is none gives the smallest date.</summary>
    internal static DateTime DateOf(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date) ? date : default;

    /// <summary>The day to which the counters of videos belong.</summary>
    public DateTime lastTime
    {
        get => StoredDate("lastTime");
        set => StoreDate("lastTime", value);
    }

    static DateTime StoredDate(string key) => DateOf(UPlayerUtils.GetString(key, ""));

    static void StoreDate(string key, DateTime date) => UPlayerUtils.Save(key, TextOf(date));

    /// <summary>Resets the counters that begin anew at midnight, if one has passed.</summary>
    public void CheckTime()
    {
        long today = GetCurZeroPointTime();
        userInfo.lastTime = Math.Min(userInfo.lastTime, today);
        if (today - userInfo.lastTime < Day)
            return;
        UPlayerUtils.Save(DiamondVideos, VideosADay);
        userInfo.lastTime = today;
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
    }

    public string GetFreeGoldOrDiamondTime(int type) => UPlayerUtils.GetString("FreeByAD" + type, GetNowTime());

    public void SetFreeGoldOrDiamondTime(int type) => UPlayerUtils.Save("FreeByAD" + type, GetNowTime());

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

        /// <summary>Guard fights for the camp that are left today.</summary>
        public int CampGuardCount
        {
            get
            {
                if (Instance.NewDay(ref lastGuardRefreshTime))
                    CampGuardCount = 2;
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
