/*
 * Builds the row's curve from Values at first use and keeps it, so a change to the returned object
 * reaches all its users.
 */
using System.Globalization;
using Engine.Animation;
using Kilnheart;

namespace TableTool;

public partial class Curve_curve
{
    Curve? curve;

    /// <summary>Everybody gets the same one.</summary>
    public Curve GetCurve()
    {
        if (curve != null)
            return curve;
        curve = new();
        foreach (var key in Values)
        {
            float[] numbers =
            [
                .. key.Split(',')
                    .Select(part =>
                        float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : float.NaN
                    ),
            ];
            // A key needs exactly four readable numbers, as in "1,0.5,0,0"; "1,0.5" or "1,x,0,0"
            // is reported and skipped, and the other keys stay. Contains does find NaN, which ==
            // would not.
            if (numbers is [var time, var value, var into, var outOf] && !numbers.Contains(float.NaN))
                curve.Add(new(time, value, into, outOf));
            else
                SdkManager.Bugly_Report("Curve_curve", Utils.FormatString("curve {0}: \"{1}\" is no key", ID, key));
        }
        return curve;
    }
}
