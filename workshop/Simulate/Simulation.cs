using Engine.Objects;

namespace Workshop.Simulate;

/// <summary>One question about the balance. "EconomySimulation" is "./kiln simulate economy".</summary>
[FoundByName]
public abstract class Simulation
{
    public string Word => GetType().Name.Replace(nameof(Simulation), "").ToLowerInvariant();
    public abstract string Options { get; }

    public abstract void Run(Arguments arguments);

    protected static double Median<T>(IEnumerable<T> all, Func<T, double> of)
    {
        double[] sorted = [.. all.Select(of).Order()];
        return sorted[sorted.Length / 2];
    }

    /// <summary>The numbers of an option such as "--chapter 2,3".</summary>
    protected static int[] Numbers(Arguments arguments, string option, IEnumerable<int> otherwise) =>
        [.. arguments.Option(option)?.Split(',').Select(int.Parse) ?? otherwise];
}
