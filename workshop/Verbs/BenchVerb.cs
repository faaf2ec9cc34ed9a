namespace Workshop;

public sealed class BenchVerb : Verb
{
    public override string Help => "[NAME ...]: measures, one line a figure: name value unit";

    public override int Run(Arguments arguments)
    {
        foreach (var measurement in Program.All<Measurement>())
            if (arguments.Words.Count == 0 || arguments.Words.Any(w => measurement.GetType().Name.Contains(w, StringComparison.OrdinalIgnoreCase)))
                measurement.Run();
        return 0;
    }
}
