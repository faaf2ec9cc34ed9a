/*
 * Runs all derivations on one Design, gathers their rows by class, lays the corrections over them
 * and yields each table as text. The order of steps carries the checks: Design.Finish can only
 * judge once all rows are made, and Corrections.Finish once all tables were corrected.
 */
using System.Text;
using Engine.Assets;
using TableTool;

namespace Workshop.Derive;

/// <summary>All tables that follow from content/design, as the text of their files.</summary>
public static class DerivedTables
{
    const string Heading =
        "// Derived from content/design: change it there. What one row needs on its own stands in content/design/corrections.tsv.\n";

    /// <summary>
    /// An iterator: nothing is read or checked until the caller enumerates it.
    /// </summary>
    public static IEnumerable<(string File, string Text)> Make()
    {
        // Has to precede the new Design, whose constructor already reads through the cache.
        Design.Begin();
        var design = new Design();
        var corrections = Corrections.Read();
        // ToLookup runs every derivation to its end here, lazy ones included, so all keys have
        // been asked for before Design.Finish.
        var tables = Program.All<Derivation>().SelectMany(d => d.Rows(design)).ToLookup(row => row.GetType());
        Design.Finish();
        foreach (var table in tables)
        {
            string[] columns = [.. table.Key.GetProperties().Where(TableText.IsColumn).Select(p => p.Name)];
            List<string[]> rows = [.. table.Select(row => TableText.Line(row).Split('\t'))];
            corrections.Apply(table.Key.Name, columns, rows);
            var text = new StringBuilder(Heading);
            foreach (var line in rows.Prepend(columns))
                text.AppendJoin('\t', line).Append('\n');
            yield return (Path.Combine(Content.Folder, "tables", table.Key.Name + ".tsv"), text.ToString());
        }
        // Reached only when the caller has taken all the tables.
        corrections.Finish();
    }
}
