using Engine.Objects;

namespace Workshop;

/// One thing that "./kiln" can do. Its class name in small letters is the word to type; nothing else needs to know it.
[FoundByName]
public abstract class Verb
{
    /// What it takes and does, in one line.
    public abstract string Help { get; }
    /// The answer is the exit status.
    public abstract int Run(Arguments arguments);
}

/// Something that "./kiln show" can make a picture of.
[FoundByName]
public abstract class Exhibit
{
    /// What the things are called together, such as "creatures".
    public abstract string Kind { get; }
    public abstract IEnumerable<string> Names { get; }
    /// Writes the picture; size 0 is the exhibit's own.
    public abstract void Save(string name, string file, int width, int height, Arguments arguments);
}

/// Looks for one kind of trouble in the content; each answer names file, line and the way out.
[FoundByName]
public abstract class Check
{
    public abstract IEnumerable<string> Troubles();
}

/// One of the things that "./kiln bench" measures. Each figure is a line: name, value, unit.
[FoundByName]
public abstract class Measurement
{
    public abstract void Run();

    protected static void Say(string name, double value, string unit) => Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###} {unit}"));

    protected static double Median(IEnumerable<double> values) { double[] sorted = [.. values.Order()]; return sorted[sorted.Length / 2]; }
}

/// Words, and options that start with "--" and take one value.
public sealed class Arguments(string[] all)
{
    public IReadOnlyList<string> Words { get; } = [.. Plain(all)];

    public string? Option(string name) => Array.IndexOf(all, "--" + name) is >= 0 and var at && at + 1 < all.Length ? all[at + 1] : null;
    public string Option(string name, string otherwise) => Option(name) ?? otherwise;

    /// The same options for one word.
    public string[] For(string word) => [word, .. all.Except(Words)];

    static IEnumerable<string> Plain(string[] all)
    {
        for (int i = 0; i < all.Length; i++)
            if (all[i].StartsWith("--")) i++; else yield return all[i];
    }
}
