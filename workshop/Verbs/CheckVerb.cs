using Engine.Assets;

namespace Workshop;

public sealed class CheckVerb : Verb
{
    public override string Help => "looks through all content for mistakes; exit status 1 if there are any";

    public override int Run(Arguments arguments)
    {
        int found = 0;
        foreach (var check in Program.All<Check>())
        foreach (var trouble in Troubles(check))
        {
            found++;
            Console.Error.WriteLine(trouble);
        }
        Console.WriteLine(found == 0 ? "All content is sound." : $"{found} to mend.");
        return found == 0 ? 0 : 1;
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
    }
}
