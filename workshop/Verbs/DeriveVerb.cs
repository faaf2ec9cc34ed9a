using Workshop.Derive;

namespace Workshop;

public sealed class DeriveVerb : Verb
{
    public override string Help =>
        "makes tables from content/design: change a curve there, derive, and look at what has changed";

    public override int Run(Arguments arguments)
    {
        int changed = 0;
        foreach (var (file, text) in DerivedTables.Make())
        {
            if (File.Exists(file) && File.ReadAllText(file) == text)
                continue;
            File.WriteAllText(file, text);
            Console.WriteLine(Path.GetFileNameWithoutExtension(file));
            changed++;
        }
        Console.WriteLine($"{changed} changed.");
        return 0;
    }
}
