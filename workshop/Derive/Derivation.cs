using Engine.Objects;
using TableTool;

namespace Workshop.Derive;

/// <summary>
/// Makes the rows of some tables from what stands in content/design. Rows of one class are one table, in the order
/// given.
/// </summary>
[FoundByName]
public abstract class Derivation
{
    public abstract IEnumerable<LocalBean> Rows(Design design);

    /// <summary>An attribute text, such as "Attack% + 5".</summary>
    protected static string Plus(string name, double value) =>
        FormattableString.Invariant($"{name} + {Math.Round(value)}");

    /// <summary>Prices look like prices: two leading digits.</summary>
    protected static int Tidy(double value)
    {
        double unit = Math.Pow(10, Math.Max(0, Math.Floor(Math.Log10(Math.Max(1, value))) - 1));
        return (int)(Math.Round(value / unit) * unit);
    }
}
