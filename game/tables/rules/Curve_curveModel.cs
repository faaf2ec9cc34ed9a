using Engine.Animation;
using Kilnheart;

namespace TableTool;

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
