/*
 * Holds stateless arithmetic: trigonometry on degrees, rounding to whole numbers, signs, limits
 * and turns between headings. DeltaAngle finds the short way round, and MoveTowardsAngle cuts that
 * turn to one step. The random sign and the random bool both draw from GameLogic.Random.
 */
using Kilnheart;

namespace Qel.Util;

/// <summary>Numbers as the game counts them: angles in degrees, halves to the even neighbour.</summary>
public static class MathQel
{
    public static float Sin(float angle) => MathF.Sin(angle * 3.1415927f / 180f);

    public static float Cos(float angle) => MathF.Cos(angle * 3.1415927f / 180f);

    public static int CeilToInt(float value) => (int)MathF.Ceiling(value);

    public static int FloorToInt(float value) => (int)MathF.Floor(value);

    public static int RoundToInt(float value) => (int)MathF.Round(value);

    /// <summary>Away from zero.</summary>
    public static int CeilBig(float value) => (value > 0 ? 1 : -1) * CeilToInt(Abs(value));

    /// <summary>0 counts as negative.</summary>
    public static int GetSymbol(float value) => value > 0 ? 1 : -1;

    public static int GetSymbol(int value) => value < 1 ? -1 : 1;

    public static int GetSymbol(long value) => value <= 0 ? -1 : 1;

    /// <summary>0 counts as positive.</summary>
    public static string GetSymbolString(long value) => value < 0 ? "-" : "+";

    /// <summary>
    /// The smallest int has no positive counterpart: unchecked lets it come back negative instead
    /// of throwing.
    /// </summary>
    public static int Abs(int value) => value < 0 ? unchecked(-value) : value;

    public static long Abs(long value) => value < 0 ? unchecked(-value) : value;

    public static float Abs(float value) => MathF.Abs(value);

    /// <summary>
    /// Takes the short way round and doesn't wrap the result: from 358 toward 10 by 5 gives 363. A
    /// target nearer than maxDelta is returned as given, so the heading can't swing past it.
    /// </summary>
    public static float MoveTowardsAngle(float current, float target, float maxDelta)
    {
        float d = DeltaAngle(current, target);
        return -maxDelta < d && d < maxDelta ? target : current + maxDelta * GetSymbol(d);
    }

    /// <summary>
    /// Unlike Math.Clamp, this doesn't throw when min lies above max, and NaN passes through.
    /// </summary>
    public static float Clamp(float value, float min, float max) =>
        value < min ? min
        : value > max ? max
        : value;

    public static int Clamp(int value, int min, int max) =>
        value < min ? min
        : value > max ? max
        : value;

    public static long Clamp(long value, long min, long max) =>
        value < min ? min
        : value > max ? max
        : value;

    public static float Clamp01(float value) => Clamp(value, 0f, 1f);

    /// <summary>The shortest turn from one heading to another: above -180, up to 180 degrees.</summary>
    public static float DeltaAngle(float from, float to)
    {
        // The remainder keeps the sign of the difference and stays within 360 either way, so one
        // correction is enough: 350 to 10 gives -340, then 20.
        float turn = (to - from) % 360;
        if (turn > 180)
            return turn - 360;
        // Exactly -180 becomes 180, so a half turn has one form only.
        return turn <= -180 ? turn + 360 : turn;
    }

    public static float Pow(float f, float p) => MathF.Pow(f, p);

    public static int RandomSymbol() => GameLogic.Random(0, 2) == 1 ? -1 : 1;

    public static bool RandomBool() => GameLogic.Random(0, 2) == 0;
}
