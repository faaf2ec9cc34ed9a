using TableTool;

namespace Tests;

/// <summary>
/// For a test that changes rows of the shared tables, or needs certain figures in them: those of the game are balanced anew
/// now and then. The next test has the rows as they are written.
/// </summary>
public sealed class ChangedRows : IDisposable
{
    public ChangedRows(params (string Table, string Cells)[] changes)
    {
        foreach (var (table, cells) in changes)
            Change(table, cells);
    }

    /// <summary>Puts cells in place of the game's. They are written like <see cref="SmallTables"/>; the first column finds the row.</summary>
    public static void Change(string table, string cells)
    {
        var model = LocalModelManager.Instance.All.First(model => model.Filename == table);
        string text = SmallTables.Text(cells);
        var columns = text.Split('\n')[0].Split('\t').Select(name => model.RowType.GetProperty(name)!).ToList();
        foreach (var (_, changed) in TableText.Read(model.RowType, text, table))
        {
            var row = model.Rows.Single(row => Equals(columns[0].GetValue(row), columns[0].GetValue(changed)));
            foreach (var column in columns)
                column.SetValue(row, column.GetValue(changed));
        }
    }

    public void Dispose() => LocalModelManager.Forget();
}
