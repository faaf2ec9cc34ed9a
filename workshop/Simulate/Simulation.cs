using Engine.Objects;

namespace Workshop.Simulate;

/// <summary>One question about the balance. "CareersSimulation" is "./kiln simulate careers".</summary>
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

    /// <summary>The mean with its standard error. A difference under twice the error may be chance.</summary>
    protected static string Mean<T>(IEnumerable<T> all, Func<T, double> of)
    {
        double[] values = [.. all.Select(of)];
        double mean = values.Average();
        double variance = values.Sum(value => Math.Pow(value - mean, 2)) / Math.Max(1, values.Length - 1);
        return $"{mean:0.00} ±{Math.Sqrt(variance / values.Length):0.00}";
    }
}
