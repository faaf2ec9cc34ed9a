using Engine.Objects;

namespace Workshop.Soaking;

/// <summary>What the game holds at moments when it stands on the battle page.</summary>
public sealed class MemoryChart
{
    const int MostProcessMegabytes = 400;
    const int MostGrowthMegabytes = 25;
    const int FewestSamples = 8;

    /// <param name="OwnMegabytes">The process without the files that it shares with others, such as the graphics driver's code.</param>
    public readonly record struct Sample(long HeapMegabytes, long ProcessMegabytes, long OwnMegabytes, int Nodes);

    readonly List<Sample> samples = [];

    public Sample Take()
    {
        long heap = GC.GetTotalMemory(forceFullCollection: true);
        var sample = new Sample(
            heap >> 20,
            Environment.WorkingSet >> 20,
            Environment.WorkingSet - SharedBytes() >> 20,
            World.RootNodes.Sum(Count)
        );
        samples.Add(sample);
        return sample;
    }

    /// <summary>Caches fill in the first half. After that the lowest marks must stay where they are.</summary>
    public string? Trouble()
    {
        long most = samples.Select(sample => sample.OwnMegabytes).DefaultIfEmpty().Max();
        if (most > MostProcessMegabytes)
            return $"The process took {most} MB of its own";
        if (samples.Count < FewestSamples)
            return null;
        int quarter = samples.Count / 4;
        long growth = Lowest(samples[^quarter..]) - Lowest(samples[^(2 * quarter)..^quarter]);
        return growth > MostGrowthMegabytes ? $"The heap still grew by {growth} MB in the last quarter" : null;
    }

    /// <summary>0 where the system doesn't tell.</summary>
    static long SharedBytes()
    {
        const string Pages = "/proc/self/statm";
        return File.Exists(Pages) ? long.Parse(File.ReadAllText(Pages).Split(' ')[2]) * Environment.SystemPageSize : 0;
    }

    static long Lowest(List<Sample> some) => some.Min(sample => sample.HeapMegabytes);

    static int Count(Node node) => 1 + node.Children.Sum(Count);
}
