using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Steps;

namespace Workshop;

public sealed partial class CheckVerb : Verb
{
    public override string Help => "looks through all content for mistakes; exit status 1 if there are any";

    public override int Run(Arguments arguments)
    {
        var heard = new List<string>();
        Log.ToConsole = false;
        Log.Written += (text, _, kind) =>
        {
            lock (heard)
                if (kind >= LogKind.Error)
                    heard.Add(text);
        };
        string[] troubles = Join([.. Program.All<Check>().SelectMany(Troubles)], heard);
        foreach (string trouble in troubles)
            Console.Error.WriteLine(trouble);
        Console.WriteLine(troubles.Length == 0 ? "All content is sound." : $"{troubles.Length} to mend.");
        return troubles.Length == 0 ? 0 : 1;
    }

    /// <summary>
    /// What the game itself has said of the content counts too, unless a check names the same line. Several checks may
    /// read the same file.
    /// </summary>
    public static string[] Join(List<string> found, List<string> heard)
    {
        var places = found.Select(PlaceOf).ToHashSet();
        return [.. found.Concat(heard.Where(text => !places.Contains(PlaceOf(text)))).Distinct()];
    }

    /// <summary>The file and line with which it begins, or all of it.</summary>
    static string PlaceOf(string trouble) =>
        FileAndLine().Match(trouble) is { Success: true } place ? place.Value : trouble;

    [GeneratedRegex(@"^.+?:\d+: ")]
    private static partial Regex FileAndLine();

    /// <summary>A file that a check can't even read is its only trouble; the others go on.</summary>
    static IEnumerable<string> Troubles(Check check)
    {
        try
        {
            return [.. check.Troubles()];
        }
        catch (Flaw flaw)
        {
            return [flaw.Message];
        }
        catch (Exception e)
        {
            return [$"{check.GetType().Name} could not go on, and names no line: {e}"];
        }
    }
}
