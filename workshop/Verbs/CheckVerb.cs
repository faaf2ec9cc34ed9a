namespace Workshop;

public sealed class CheckVerb : Verb
{
    public override string Help => "looks through all content for mistakes; exit status 1 if there are any";

    public override int Run(Arguments arguments)
    {
        int found = 0;
        foreach (var check in Program.All<Check>())
            foreach (var trouble in check.Troubles())
            {
                found++;
                Console.Error.WriteLine(trouble);
            }
        Console.WriteLine(found == 0 ? "All content is sound." : $"{found} to mend.");
        return found == 0 ? 0 : 1;
    }
}
