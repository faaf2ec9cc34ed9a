namespace Kilnheart;

/// <summary>Evenly spaced angles for the patterns of weapons, in degrees.</summary>
public static class Angles
{
    /// <summary>From edge to edge of a fan that is centred on 0.</summary>
    public static float[] Fan(int count, float degrees) =>
        [.. Enumerable.Range(0, count).Select(i => Utils.GetBulletAngle(i, count, degrees))];

    /// <summary>Once around, clockwise from 0.</summary>
    public static float[] Ring(int count) => Steps(count, 360f / count);

    public static float[] Steps(int count, float step) => [.. Enumerable.Range(0, count).Select(i => i * step)];

    /// <summary>Anywhere up to so many degrees to either side.</summary>
    public static float Within(float degrees) => GameLogic.Random(-degrees, degrees);
}
