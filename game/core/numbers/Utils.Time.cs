using Kilnheart;

namespace Qel.Util;

/// <summary>The game counts local seconds: those since 1970 as the wall clock of the device shows them.</summary>
public static partial class Utils
{
    static readonly DateTime dtStart = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Local);
    static long _startUpTime;

    public static long GetLocalTime(bool isLocal) =>
        (long)Math.Round(((isLocal ? Clock.Now : Clock.UtcNow) - dtStart).TotalSeconds);

    /// <summary>Now. It stands still until the player has signed in.</summary>
    public static long GetTimeStamp() =>
        NetManager.NetTime == 0 ? NetManager.LocalTime : NetManager.NetTime + NetManager.SecondsSinceNetTime;

    /// <summary>The sign-in, or the first moment anybody asked for.</summary>
    public static long StartUpTime
    {
        get
        {
            if (NetManager.NetTime >= 1)
                return NetManager.NetTime;
            if (_startUpTime == 0)
                _startUpTime = GetTimeStamp();
            return _startUpTime;
        }
    }

    public static long CurrentTime =>
        StartUpTime + (NetManager.NetTime >= 1 ? NetManager.SecondsSinceNetTime : (int)Clock.RealSeconds);

    public static DateTime GetCurrentDataTime() => ConvertIntDateTime(GetTimeStamp());

    public static DateTime ConvertIntDateTime(double d) => dtStart.AddSeconds(d);

    public static double ConvertDateTimeInt(DateTime t) => (t - dtStart).TotalSeconds;

    public static long DateTimeToUnixTimestamp(DateTime dateTime, bool milliseconds)
    {
        var span = dateTime - new DateTime(1970, 1, 1, 0, 0, 0, dateTime.Kind);
        return (long)Math.Round(milliseconds ? span.TotalMilliseconds : span.TotalSeconds);
    }

    /// <summary>Of the target only its kind is used.</summary>
    public static DateTime UnixTimestampToDateTime(DateTime target, long timestamp) =>
        new DateTime(1970, 1, 1, 0, 0, 0, target.Kind).AddSeconds(timestamp);

    public static string NormalizeTimpstamp0(long timpStamp) => dtStart.AddSeconds(timpStamp).ToString("yyyy-MM-dd");

    public static TimeSpan GetTime(long second) => TimeSpan.FromSeconds(second);

    public static string GetSecond2String(int second) => FormatString("{0:D2}:{1:D2}", second / 60, second % 60);

    public static string GetSecond3String(long second) =>
        FormatString("{0:D2}:{1:D2}:{2:D2}", second / 3600, second % 3600 / 60, second % 60);

    /// <summary>How long ago a moment in local seconds was, in the player's words.</summary>
    public static string GetTimeGo(double d)
    {
        var span = GetCurrentDataTime() - ConvertIntDateTime(d);
        var (id, n) = span switch
        {
            { Days: > 364 } => ("几年前", span.Days / 365),
            { Days: >= 30 } => ("几月前", span.Days / 30),
            { Days: >= 1 } => ("几天前", span.Days),
            { Hours: >= 1 } => ("几小时前", span.Hours),
            { Minutes: < 1 } => ("几秒前", span.Seconds),
            _ => ("几分钟前", span.Minutes),
        };
        return GameLogic.Hold!.Language.GetLanguageByTID(id, n);
    }
}
