namespace Workshop;

public sealed class BenchVerb : Verb
{
    public override string Help => "[NAME ...]: measures, one line a figure: name value unit";

    public override string MoreHelp =>
        "Some also take --chapter --data --empty-cache --every --full-bag --language --moments --only --player --seconds: "
        + "their classes in workshop/Measurements tell.";

    public override int Run(Arguments arguments)
    {
        var wanted = Program
            .All<Measurement>()
            .Where(m =>
                arguments.Words.Count == 0
                || arguments.Words.Any(w => Name(m).Contains(w, StringComparison.OrdinalIgnoreCase))
            )
            .ToList();
        if (wanted.Count == 0)
        {
            Console.Error.WriteLine(
                $"Nothing is measured by that name. There are {string.Join(", ", Program.All<Measurement>().Select(Name).Order())}."
            );
            return 1;
        }
        if (wanted.Count > 1)
            return wanted.Max(m => Program.Anew("bench", Name(m))); // nobody finds the machine warmed up by another
        Engine.Steps.Log.Notes = false; // only figures
        wanted[0].Arguments = arguments;
        wanted[0].Run();
        return 0;
    }

    static string Name(Measurement one) => one.GetType().Name;
}
