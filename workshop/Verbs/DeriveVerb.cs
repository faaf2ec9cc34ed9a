using System.Text;
using Engine.Assets;
using TableTool;
using Workshop.Derive;

namespace Workshop;

public sealed class DeriveVerb : Verb
{
    const string Heading = "// Derived from content/design: change it there. What one row needs on its own stands in content/design/corrections.tsv.\n";

    public override string Help => "makes tables from content/design: change a curve there, derive, and look at what has changed";

    public override int Run(Arguments arguments)
    {
        var design = new Design();
        var corrections = Corrections.Read();
        foreach (var table in Program.All<Derivation>().SelectMany(d => d.Rows(design)).GroupBy(row => row.GetType()))
        {
            string[] columns = [.. table.Key.GetProperties().Where(TableText.IsColumn).Select(p => p.Name)];
            List<string[]> rows = [.. table.Select(row => TableText.Line(row).Split('\t'))];
            corrections.Apply(table.Key.Name, columns, rows);
            Console.WriteLine($"{(Write(table.Key.Name, [columns, .. rows]) ? "changed" : ""),-8}{table.Key.Name} {rows.Count}");
        }
        corrections.Finish();
        return 0;
    }

    static bool Write(string table, List<string[]> lines)
    {
        var text = new StringBuilder(Heading);
        foreach (var line in lines) text.AppendJoin('\t', line).Append('\n');
        var file = Path.Combine(Content.Folder, "tables", table + ".tsv");
        var made = text.ToString();
        if (File.Exists(file) && File.ReadAllText(file) == made) return false;
        File.WriteAllText(file, made);
        return true;
    }
}
