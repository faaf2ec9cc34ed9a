using System.Globalization;
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Objects;
using Kilnheart;

namespace Workshop;

/// <summary>
/// One thing that "./kiln" can do. Its class name in small letters is the word to type; nothing else needs to know it.
/// </summary>
[FoundByName]
public abstract class Verb
{
    /// <summary>What it takes and does, in one line. Options that neither this nor <see cref="MoreHelp"/> names are refused.</summary>
    public abstract string Help { get; }

    /// <summary>Options of single things, and those that the workshop's own processes pass to each other.</summary>
    public virtual string MoreHelp => "";

    /// <summary>Works in the player's own folder. All others get an empty one, and leave nothing behind.</summary>
    public virtual bool ReadsPlayer => false;

    /// <summary>The answer is the exit status.</summary>
    public abstract int Run(Arguments arguments);

    /// <summary>Whether it takes an option, such as "--seed".</summary>
    public bool Knows(string option) =>
        Regex.IsMatch($"{Help} {MoreHelp}", $@"(?<![\w-]){Regex.Escape(option)}(?![\w-])");
}

/// <summary>Something that "./kiln show" can make a picture of.</summary>
[FoundByName]
public abstract class Exhibit
{
    /// <summary>What the things are called together, such as "creatures".</summary>
    public abstract string Kind { get; }
    public abstract IEnumerable<string> Names { get; }

    /// <summary>Writes the picture; size 0 is the exhibit's own.</summary>
    public abstract void Save(string name, string file, int width, int height, Arguments arguments);
}

/// <summary>Looks for one kind of trouble in the content; each answer names file, line and the way out.</summary>
[FoundByName]
public abstract class Check
{
    public abstract IEnumerable<string> Troubles();

    /// <summary>Where the game's code, or that of one of its folders, says something like this.</summary>
    protected static IEnumerable<(string File, int Line, Match Match)> InCode(Regex said, string folder = "") =>
        from file in CodeFiles(folder)
        let code = File.ReadAllText(file)
        from match in said.Matches(code)
        select (file, code.AsSpan(0, match.Index).Count('\n') + 1, match);

    protected static IEnumerable<string> CodeFiles(string folder) =>
        Directory
            .EnumerateFiles(
                Path.Combine(Path.GetDirectoryName(Content.Folder)!, "game", folder),
                "*.cs",
                SearchOption.AllDirectories
            )
            .Order(StringComparer.Ordinal);

    /// <summary>What is wrong with each file of a kind that can't be read.</summary>
    protected static IEnumerable<string> Unreadable<T>()
        where T : class =>
        Resources
            .Paths<T>()
            .Select(path =>
            {
                try
                {
                    Resources.Need(typeof(T), path);
                    return null;
                }
                catch (Exception e) when (e is Flaw or InvalidDataException)
                {
                    return e.Message;
                }
            })
            .OfType<string>();
}

/// <summary>One of the things that "./kiln bench" measures. Each figure is a line: name, value, unit.</summary>
[FoundByName]
public abstract class Measurement
{
    /// <summary>What stood on the command line.</summary>
    public Arguments Arguments { get; set; } = new([]);

    public abstract void Run();

    protected static void Say(string name, double value, string unit) =>
        Console.WriteLine(FormattableString.Invariant($"{name} {value:0.###} {unit}"));

    protected static double Median(IEnumerable<double> values)
    {
        double[] sorted = [.. values.Order()];
        return sorted[sorted.Length / 2];
    }
}

/// <summary>Something on the command line that can't be followed, and the way out.</summary>
public sealed class WrongArgument(string argument, string text) : Exception($"{argument}: {text}");

/// <summary>Words, and options that start with "--" and take one value, unless another option follows.</summary>
public sealed class Arguments(string[] all)
{
    public IReadOnlyList<string> Words { get; } = [.. Plain(all)];

    public string? Option(string name) =>
        Array.IndexOf(all, "--" + name) is >= 0 and var at && at + 1 < all.Length ? all[at + 1] : null;

    public string Option(string name, string otherwise) => Option(name) ?? otherwise;

    public int Whole(string name, int otherwise) => Option(name) is { } text ? Whole(name, text) : otherwise;

    public float Number(string name, float otherwise) => Option(name) is { } text ? Number(name, text) : otherwise;

    public int Hero(int otherwise = Heroes.Archer) => OneOf("hero", Heroes.All, otherwise);

    public int Chapter(int otherwise = 1) => OneOf("chapter", [.. Enumerable.Range(1, Chapters.Count)], otherwise);

    /// <summary>Such as "--chapter 2,3".</summary>
    public int[] WholeNumbers(string name, IEnumerable<int> otherwise) =>
        [.. Option(name)?.Split(',').Select(text => Whole(name, text)) ?? otherwise];

    public float[] Numbers(string name, params float[] otherwise) =>
        Option(name) is { } text ? [.. text.Split(',').Select(part => Number(name, part))] : otherwise;

    /// <summary>The numbers behind the first word, such as those of creatures.</summary>
    public IEnumerable<int> Ids =>
        Words
            .Skip(1)
            .Select(word =>
                int.TryParse(word, out int id) ? id : throw new WrongArgument(word, "Write a number here.")
            );

    /// <summary>Such as "--size 540x960"; 0 by 0 without it.</summary>
    public (int Width, int Height) Size =>
        Option("size") is not { } text ? (0, 0)
        : text.Split('x') is [var wide, var high]
        && int.TryParse(wide, out int width)
        && int.TryParse(high, out int height)
            ? (width, height)
        : throw new WrongArgument($"--size {text}", "Write width and height, such as 540x960.");

    public bool Has(string name) => all.Contains("--" + name);

    /// <summary>All options with their values.</summary>
    public IEnumerable<string> Options =>
        all.Where((text, at) => text.StartsWith("--") || at > 0 && all[at - 1].StartsWith("--"));

    /// <summary>The same options for one word.</summary>
    public string[] For(string word) => [word, .. Options];

    int OneOf(string name, int[] all, int otherwise)
    {
        int number = Whole(name, otherwise);
        return all.Contains(number)
            ? number
            : throw new WrongArgument($"--{name} {number}", $"Take one of {string.Join(", ", all)}.");
    }

    static int Whole(string name, string text) =>
        int.TryParse(text, out int number)
            ? number
            : throw new WrongArgument($"--{name} {text}", "Write a whole number.");

    static float Number(string name, string text) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out float number)
            ? number
            : throw new WrongArgument($"--{name} {text}", "Write a number.");

    static IEnumerable<string> Plain(string[] all)
    {
        for (int i = 0; i < all.Length; i++)
            if (!all[i].StartsWith("--") && (i == 0 || !all[i - 1].StartsWith("--")))
                yield return all[i];
    }
}
