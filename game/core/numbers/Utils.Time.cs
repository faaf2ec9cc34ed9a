using System.Globalization;
using Kilnheart;

namespace Qel.Util;

/// <summary>
/// The game's clock. A moment is a number of seconds since 1970 in UTC, so that neither a flight nor summer time moves it.
/// The time zone only says when a day begins: see LocalSave.Days.
/// </summary>
public static partial class Utils
{
    /// <summary>The end of the year 9999: no date lies beyond it.</summary>
    const long LastMoment = 253402300799;

    static readonly DateTime dtStart = new(1970, 1, 1);

    static long SecondsOfZone => (long)Clock.Calendar().Offset.TotalSeconds;

    /// <summary>Seconds since 1970, in UTC or as the device's wall clock shows them.</summary>
    public static long GetLocalTime(bool isLocal) =>
        (long)Math.Round(((isLocal ? Clock.Now : Clock.UtcNow) - dtStart).TotalSeconds);

    /// <summary>Now. It stands still until the player has signed in.</summary>
    public static long GetTimeStamp() => NetManager.NetTime == 0 ? NetManager.LocalTime : CurrentTime;

    /// <summary>The sign-in, or the first moment anybody asked for.</summary>
    public static long StartUpTime => NetManager.NetTime == 0 ? NetManager.LocalTime : NetManager.NetTime;

    /// <summary>
    /// Now, also before the sign-in. It follows the calendar: a steady clock would stand still while a laptop sleeps.
    /// </summary>
    public static long CurrentTime => GetLocalTime(false) + NetManager.SecondsAhead;

    public static DateTime GetCurrentDataTime() => ConvertIntDateTime(GetTimeStamp());

    /// <summary>What the wall clock shows at a moment.</summary>
    public static DateTime ConvertIntDateTime(double d) => dtStart.AddSeconds(d + SecondsOfZone);

    public static double ConvertDateTimeInt(DateTime t) => (t - dtStart).TotalSeconds - SecondsOfZone;

    /// <summary>
    /// A moment that an older game stored as the wall clock showed it. 0 and less stand for no moment, and stay.
    /// </summary>
    public static long FromWallClock(long seconds) => seconds > 0 ? Math.Max(0, seconds - SecondsOfZone) : seconds;

    /// <summary>A moment as text that bears its zone. Older games stored the wall clock's time, and no zone.</summary>
    public static string TextOfMoment(long moment) =>
        dtStart.AddSeconds(Math.Clamp(moment, 0, LastMoment)).ToString("u", CultureInfo.InvariantCulture);

    /// <summary>Reads such a text, also one of an older game; 0 for a text that is no moment.</summary>
    public static long MomentOf(string text)
    {
        if (long.TryParse(text, CultureInfo.InvariantCulture, out long seconds))
            return FromWallClock(seconds);
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out var date))
            return 0;
        long moment = (long)(date - dtStart).TotalSeconds;
        return date.Kind == DateTimeKind.Utc ? moment : FromWallClock(moment);
    }

    public static long DateTimeToUnixTimestamp(DateTime dateTime, bool milliseconds)
    {
        var span = dateTime - new DateTime(1970, 1, 1, 0, 0, 0, dateTime.Kind);
        return (long)Math.Round(milliseconds ? span.TotalMilliseconds : span.TotalSeconds);
    }

    /// <summary>Of the target only its kind is used.</summary>
    public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) =>
        new DateTime(1970, 1, 1, 0, 0, 0, target.Kind).AddSeconds(timestamp);

    public static string NormalizeTimpstamp0(long timpStamp) => ConvertIntDateTime(timpStamp).ToString("yyyy-MM-dd");

    public static TimeSpan GetTime(long second) => TimeSpan.FromSeconds(second);

    public static string GetSecond2String(int second) => FormatString("{0:D2}:{1:D2}", second / 60, second % 60);

    public static string GetSecond3String(long second) =>
        FormatString("{0:D2}:{1:D2}:{2:D2}", second / 3600, second % 3600 / 60, second % 60);

    /// <summary>How long ago a moment was, in the player's words.</summary>
    public static string GetTimeGo(double d)
    {
        var span = TimeSpan.FromSeconds(Math.Max(0, CurrentTime - Math.Clamp(d, 0, LastMoment)));
        var (id, n) = span switch
        {
            { Days: > 364 } => ("几年前", span.Days / 365),
            { Days: >= 30 } => ("几月前", span.Days / 30),
            { Days: >= 1 } => ("几天前", span.Days),
            { Hours: >= 1 } => ("几小时前", span.Hours),
            { Minutes: < 1 } => ("几秒前", span.Seconds),
            _ => ("几分钟前", span.Minutes),
        };
        return Say(id, n);
    }
}
