using Engine.Animation;

namespace Kilnheart;

/// <summary>The values of Weapon_weapon.Ballistic.</summary>
public enum BallisticType
{
    Straight,
    Ray,
    Arc,
    Fall,
}

/// <summary>The geometry that bullets and their aim lines share.</summary>
public static class Ballistics
{
    public const int ArcCurveId = 100002;
    public const int FallCurveId = 100003;

    /// <summary>The height at which bullets fly that don't leave a muzzle.</summary>
    public const float FlightHeight = 1;

    const float LowestFlight = .5f;

    /// <summary>Level shots fly where they can hit everybody, however large or small their shooter is.</summary>
    public static Vector3 AtFlightHeight(this Vector3 point) =>
        point.AtHeight(Math.Clamp(point.Y, LowestFlight, FlightHeight));

    public static Curve Curve(int id) => LocalModelManager.Instance.Curve_curve.GetCurve(id);

    public static Vector3 AtHeight(this Vector3 point, float height) => point with { Y = height };

    public static float GroundDistance(Vector3 a, Vector3 b) => (a - b).AtHeight(0).Length();

    /// <summary>A point on the ground within so many units of the origin along each axis.</summary>
    public static Vector3 Scatter(float range) =>
        new(GameLogic.Random(-range, range), 0, GameLogic.Random(-range, range));

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        float distance = Vector3.Distance(from, to);
        return distance <= step ? to : Vector3.Lerp(from, to, step / distance);
    }

    /// <summary>The rotation of what looks along a heading.</summary>
    public static Quaternion Yaw(float heading) => Node.TurnOf(new(0, heading, 0));

    /// <summary>The degrees between two headings, the shorter way round.</summary>
    public static float AngleBetween(float a, float b) => MathF.Abs(MathF.IEEERemainder(a - b, 360));

    /// <summary>A height curve as if its first key had the given value. The shared curve is not changed.</summary>
    public static float AtWithStart(this Curve curve, float time, float startValue)
    {
        float t = MathQel.Clamp01(time / curve.Keys[1].Time);
        float firstKeyWeight = (2 * t - 3) * t * t + 1;
        return curve.At(time) + (startValue - curve.Keys[0].Value) * firstKeyWeight;
    }
}
