using Engine.Assets;

namespace Workshop.Derive;

/// <summary>
/// Cells set by hand in derived tables: content/design/corrections.tsv, one a line, each with its reason.
/// </summary>
public sealed class Corrections
{
    sealed record Cell(int Line, string Table, string Row, string Column, string Value)
    {
        public bool Used;
    }

    static string Place => Path.Combine(Design.Folder, "corrections.tsv");
    readonly List<Cell> cells = [];

    public static Corrections Read()
    {
        var read = new Corrections();
        int number = 0;
        foreach (var line in File.ReadLines(Place))
        {
            number++;
            if (line.Length == 0 || line.StartsWith("//"))
                continue;
            var parts = line.Split('\t');
            if (parts.Length != 5)
                throw new Flaw(Place, number, "A line is: table, row, column, value, reason.");
            read.cells.Add(new(number, parts[0], parts[1], parts[2], parts[3]));
        }
        return read;
    }

    /// <summary>Rows are found by their first column.</summary>
    public void Apply(string table, string[] columns, IReadOnlyList<string[]> rows)
    {
        foreach (var cell in cells.Where(c => c.Table == table))
        {
            int column = Array.IndexOf(columns, cell.Column);
            if (column < 0)
                throw new Flaw(Place, cell.Line, $"{table} has no column {cell.Column}.");
            foreach (var row in rows.Where(r => r[0] == cell.Row))
            {
                row[column] = cell.Value;
                cell.Used = true;
            }
        }
    }

    /// <summary>A correction of a row that is gone would mislead whoever reads it.</summary>
    public void Finish()
    {
        if (cells.Find(c => !c.Used) is { } lost)
            throw new Flaw(Place, lost.Line, $"No derived table {lost.Table} has a row {lost.Row}.");
    }
}
