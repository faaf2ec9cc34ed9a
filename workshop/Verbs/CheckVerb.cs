using Engine.Assets;

namespace Workshop;

public sealed class CheckVerb : Verb
{
    public override string Help => "looks through all content for mistakes; exit status 1 if there are any";

    public override int Run(Arguments arguments)
    {
        string[] troubles = [.. Program.All<Check>().SelectMany(Troubles).Distinct()]; // several may read the same file
        foreach (string trouble in troubles)
            Console.Error.WriteLine(trouble);
        Console.WriteLine(troubles.Length == 0 ? "All content is sound." : $"{troubles.Length} to mend.");
        return troubles.Length == 0 ? 0 : 1;
    }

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
