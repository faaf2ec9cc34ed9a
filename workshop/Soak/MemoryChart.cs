using System.Diagnostics;
using Engine.Objects;

namespace Workshop.Soaking;

/// <summary>What the game holds at moments when it stands on the battle page.</summary>
public sealed class MemoryChart
{
    const int MostGrowthMegabytes = 25;
    const int FewestSamples = 8;

    public readonly record struct Sample(long HeapMegabytes, long ProcessMegabytes, int Nodes);

    readonly List<Sample> samples = [];

    /// <summary>The most that was resident at any moment of this process, the code of all libraries included.</summary>
    public static long PeakMegabytes
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            return process.PeakWorkingSet64 >> 20;
        }
    }

    public Sample Take()
    {
        long resident = Environment.WorkingSet;
        long heap = GC.GetTotalMemory(forceFullCollection: true);
        var sample = new Sample(heap >> 20, resident >> 20, World.RootNodes.Sum(Count));
        samples.Add(sample);
        return sample;
    }

    /// <summary>Caches fill in the first half. After that the lowest marks must stay where they are.</summary>
    public string? Trouble()
    {
        if (samples.Count < FewestSamples)
            return null;
        int quarter = samples.Count / 4;
        long growth = Lowest(samples[^quarter..]) - Lowest(samples[^(2 * quarter)..^quarter]);
        return growth > MostGrowthMegabytes ? $"The heap still grew by {growth} MB in the last quarter" : null;
    }

    static long Lowest(List<Sample> some) => some.Min(sample => sample.HeapMegabytes);

    static int Count(Node node) => 1 + node.Children.Sum(Count);
}
