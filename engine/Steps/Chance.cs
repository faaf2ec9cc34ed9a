namespace Engine.Steps;

/// <summary>The game's random numbers. Drawing has its own, so that it never changes the course of a run.</summary>
public static class Chance
{
    static Random random = new();

    public static int Seed
    {
        set => random = new(value);
    }

    /// <summary>What it draws comes again with the same seed, and leaves all other draws as they would have been.</summary>
    public static T Replay<T>(int seed, Func<T> draw)
    {
        var others = random;
        random = new(seed);
        try
        {
            return draw();
        }
        finally
        {
            random = others;
        }
    }

    /// <summary>The upper end is left out.</summary>
    public static int Whole(int from, int to) => to <= from ? from : random.Next(from, to);

    /// <summary>Both ends can come up.</summary>
    public static float Number(float from, float to) =>
        from + (to - from) * (random.Next(0x1000001) / (float)0x1000000);
}
