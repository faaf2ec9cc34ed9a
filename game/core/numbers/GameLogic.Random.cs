namespace Kilnheart;

public static partial class GameLogic
{
    /// <summary>The upper end is left out.</summary>
    public static int Random(int min, int max) => Chance.Whole(min, max);

    public static long Random(long min, long max) => Random((int)min, (int)max);

    public static float Random(float min, float max) => Chance.Number(min, max);

    /// <summary>True with a chance from 0 to 1.</summary>
    public static bool Roll(float chance) => chance >= 1 || Random(0f, 1f) < chance;

    /// <summary>So many different numbers, in the order in which they were drawn; fewer where there are no more.</summary>
    public static int[] RandomIntArray(int count, int min, int max)
    {
        var left = Enumerable.Range(min, Math.Max(0, max - min)).ToList();
        var drawn = new int[Math.Clamp(count, 0, left.Count)];
        for (int i = 0; i < drawn.Length; i++)
        {
            int at = Random(0, left.Count);
            drawn[i] = left[at];
            left.RemoveAt(at);
        }
        return drawn;
    }
}
