/*
 * Turns a timestamp into a date or into an age such as "3 days ago", both measured by the game's
 * Clock. Text that is not a whole number throws in Read.
 */
using System.Globalization;

namespace Kilnheart;

/// <summary>The publisher's times, which are seconds since 1970 in digits, in the toolkit's words.</summary>
public static class TimestapUtil
{
    /// <summary>
    /// The time is moved to the calendar's offset first, so that day and hour are those of the
    /// game's clock.
    /// </summary>
    public static string GetTime(string seconds) =>
        Read(seconds).ToOffset(Clock.Calendar().Offset).ToString("M月d日 H时mm分", CultureInfo.InvariantCulture);

    public static string DateStringFromNow(string seconds)
    {
        var age = Clock.Calendar() - Read(seconds);
        // The first match wins and the limits themselves are excluded: 90 minutes give 1小时前, but
        // exactly 60 seconds give 60秒前. A time in the future gives 1秒前.
        return age switch
        {
            { TotalDays: > 90 } => "3个月前",
            { TotalDays: > 60 } => "2个月前",
            { TotalDays: > 30 } => "1个月前",
            { TotalDays: > 14 } => "2周前",
            { TotalDays: > 7 } => "1周前",
            { TotalDays: > 1 } => $"{age.Days}天前",
            { TotalHours: > 1 } => $"{(int)age.TotalHours}小时前",
            { TotalMinutes: > 1 } => $"{(int)age.TotalMinutes}分钟前",
            _ => $"{(int)Math.Max(1, age.TotalSeconds)}秒前",
        };
    }

    static DateTimeOffset Read(string seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(long.Parse(seconds, CultureInfo.InvariantCulture));
}
