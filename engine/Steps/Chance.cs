namespace Engine.Steps;

/// The game's random numbers. Drawing has its own, so that it never changes the course of a run.
public static class Chance
{
    static Random random = new();

    public static int Seed { set => random = new(value); }
    /// The upper end is left out.
    public static int Whole(int from, int to) => to <= from ? from : random.Next(from, to);
    /// Both ends can come up.
    public static float Number(float from, float to) => from + (to - from) * (random.Next(0x1000001) / (float)0x1000000);
    public static float Share => Number(0, 1);
}
