using System.Globalization;
using Engine.Animation;
using Kilnheart;

namespace TableTool;

// What weapons, effects and curves know of themselves.

public partial class Weapon_weapon
{
    // The column is a sum; too high a one means everything.
    bool Has(int flag) => (Math.Clamp(SpecialAttribute, 0, 31) & flag) != 0;

    /// <summary>Stays in play: neither actors nor walls end it.</summary>
    public bool bCache => Has(1);
    public bool bThroughWall => Has(2);
    public bool bThroughEntity => Has(4) || bCache;

    /// <summary>Inner walls only.</summary>
    public bool bThroughInsideWall => Has(8);

    /// <summary>May hit the same actor again.</summary>
    public bool bMoreHit => Has(16);

    public LayerManager.BulletLayer mLayer =>
        bThroughWall ? LayerManager.BulletLayer.eNone
        : bThroughInsideWall ? LayerManager.BulletLayer.eOnlyOut
        : LayerManager.BulletLayer.eAll;

    /// <summary>The physics layers that it meets.</summary>
    public int GetLayer() => LayerManager.GetBullet(mLayer);
}

public partial class Beat_beatModel
{
    /// <summary>The share of players that a score beats, as a text.</summary>
    public string GetBeat(int layer)
    {
        if (GetBeatOne(layer, 0, GetBeanKeyList().Count - 1) is not { } row)
            return $"{Math.Clamp(layer, 0, 100)}%";
        if (row.ID == 0)
            return "0.1%";
        float rate = row.Rate;
        if (GetBeanById(row.ID - 1) is { } before && before.Score != row.Score)
            rate = (layer - before.Score) / (float)(row.Score - before.Score) * (row.Rate - before.Rate) + before.Rate;
        return Utils.FormatString("{0}%", Utils.GetFloat2(rate * 100));
    }

    /// <summary>The first of the rows start to end that reaches the score, or else the last.</summary>
    public Beat_beat? GetBeatOne(long score, int start, int end)
    {
        while (true)
        {
            int middle = start + (end - start) / 2;
            if (GetBeanById(middle) is not { } row || end == start)
                return GetBeanById(middle);
            if (row.Score < score)
                start = middle + 1;
            else
                end = middle;
        }
    }
}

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
            if (numbers is [var time, var value, var into, var outOf] && !numbers.Contains(float.NaN))
                curve.Add(new(time, value, into, outOf));
            else
                SdkManager.Bugly_Report("Curve_curve", Utils.FormatString("curve {0}: \"{1}\" is no key", ID, key));
        }
        return curve;
    }
}

public partial class Curve_curveModel
{
    /// <summary>A missing curve is reported, and is 0 all along.</summary>
    public Curve GetCurve(int id)
    {
        if (GetBeanById(id) is { } row)
            return row.GetCurve();
        SdkManager.Bugly_Report("Curve_curveModel", Utils.FormatString("curve {0} is missing", id));
        return new();
    }

    /// <summary>One swing.</summary>
    public Curve GetSin() => GetCurve(200002);
}
