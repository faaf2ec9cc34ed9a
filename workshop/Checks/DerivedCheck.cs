using Workshop.Derive;

namespace Workshop;

/// <summary>What is changed by hand in a derived table would be lost with the next change of a curve.</summary>
public sealed class DerivedCheck : Check
{
    public override IEnumerable<string> Troubles() =>
        DerivedTables
            .Make()
            .Where(table => !File.Exists(table.File) || Lines(table.File) != table.Text)
            .Select(table =>
                $"{table.File}:1: This is not what content/design says. Change it there or in design/corrections.tsv, then ./kiln derive."
            );

    /// <summary>Editors on Windows may end them in their own way.</summary>
    static string Lines(string file) => File.ReadAllText(file).Replace("\r\n", "\n");
}
