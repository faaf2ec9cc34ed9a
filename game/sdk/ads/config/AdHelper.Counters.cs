/*
 * Keeps play counts in DataHelper under keys that contain the day, so counting starts again at
 * zero on a new day without any reset.
 */
using System.Globalization;

namespace Kilnheart;

// Plays of each unit and at each position, by the device's local day.
public sealed partial class AdHelper
{
    public const string DayFormat = "yyyy-MM-dd";

    public static string GetDayKey() => Clock.Now.ToString(DayFormat, CultureInfo.InvariantCulture);

    /// <summary>
    /// The pool is not part of the key, so a unit listed in two pools spends one shared limit.
    /// </summary>
    public static string GetUniqueKey(AdDetail unit) =>
        $"{GetDayKey()}_pushitem_{unit.mAdUnitType}_{unit.mAdAppID}_{unit.mAdUnitID}";

    static string PositionKey(int position) => $"position_{position}_{GetDayKey()}";

    /// <summary>
    /// With a limit of 5, this turns false once five plays are counted.
    /// </summary>
    public bool isPushItemHasPlayTimeToday(AdDetail unit) => GetPushItemAlreadyPlayTimesToday(unit) < unit.mAdUnitLimit;

    public int GetPushItemAlreadyPlayTimesToday(AdDetail unit) => DataHelper.GetInt(GetUniqueKey(unit), 0);

    public void AddPushItemAlreadyPlayTimesToday(AdDetail unit) => DataHelper.Increase(GetUniqueKey(unit));

    public int GetAdPlayedTimesToDayAtPosition(int position) => DataHelper.GetInt(PositionKey(position), 0);

    public void AddAdPlayedTimesToDayAtPosition(int position) => DataHelper.Increase(PositionKey(position));
}
