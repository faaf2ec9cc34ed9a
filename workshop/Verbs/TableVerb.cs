using Engine.Assets;
using Kilnheart;
using TableTool;

namespace Workshop;

public sealed class TableVerb : Verb
{
    const int Widest = 28;

    public override string Help =>
        "[NAME [KEY]]: a table with what is wrong in it, or one row with what its columns mean; alone: all tables, and the attributes that no row changes";

    public override int Run(Arguments arguments)
    {
        var book = Book.OfContent();
        var troubles = AllTables.In(book).ToList();
        if (arguments.Words.Count == 0)
            return Overview(book, troubles);
        var name = arguments.Words[0];
        if (!LocalModelManager.RowTypes.TryGetValue(name, out var type))
        {
            var like = LocalModelManager
                .RowTypes.Keys.Where(table => table.Contains(name, StringComparison.OrdinalIgnoreCase))
                .ToList();
            Console.Error.WriteLine(
                like.Count == 0
                    ? $"There is no table \"{name}\". \"./kiln table\" lists them."
                    : $"Which one? {string.Join(" ", like)}"
            );
            return 1;
        }
        if (arguments.Words.Count > 1)
            return OneRow(book, type, arguments.Words[1]);
        if (book.All(type).Count == 0)
            Meanings(type, null);
        else
            Print(book, type);
        var here = troubles.FindAll(flaw => IsIn(flaw, type));
        foreach (var flaw in here)
            Console.Error.WriteLine(flaw.Message);
        return here.Count == 0 ? 0 : 1;
    }

    static bool IsIn(Flaw flaw, Type type) =>
        LocalModelManager.RowTypes.GetValueOrDefault(Path.GetFileNameWithoutExtension(flaw.File)) == type;

    static int Overview(Book book, List<Flaw> troubles)
    {
        foreach (var (name, type) in LocalModelManager.RowTypes)
        {
            int rows = book.All(type).Count;
            int wrong = troubles.Count(flaw => IsIn(flaw, type));
            Console.WriteLine(
                $"{name, -36}{(rows == 0 ? "no rows" : $"{rows} rows"), 10}{(wrong == 0 ? "" : $"   {wrong} to mend")}"
            );
        }
        Console.WriteLine($"\nAttributes that no row changes: {string.Join(", ", UnusedAttributes(book))}");
        return 0;
    }

    /// <summary>The game knows them all: a new skill or piece of equipment may take one.</summary>
    static IEnumerable<string> UnusedAttributes(Book book)
    {
        var texts = LocalModelManager
            .RowTypes.Values.SelectMany(type =>
                Columns.Of(type).SelectMany(column => book.All(type).Select(column.GetValue))
            )
            .Select(TableText.Text);
        var used = string.Join(' ', texts).Split([' ', ',', ':', ';']).ToHashSet();
        return EntityAttributeBase.Texts.Where(name => !used.Contains(name));
    }

    static int OneRow(Book book, Type type, string key)
    {
        var rows = book.All(type).Where(row => book.KeyOf(row) == key).ToList();
        foreach (var row in rows)
            Meanings(type, row);
        if (rows.Count == 0)
            Console.Error.WriteLine($"{type.Name} has no row {key}.");
        return rows.Count == 0 ? 1 : 0;
    }

    static void Meanings(Type type, LocalBean? row)
    {
        var columns = Columns.Of(type).ToList();
        int names = columns.Max(column => column.Name.Length) + 2;
        int values =
            row == null ? 0 : Math.Min(Widest, columns.Max(column => TableText.Text(column.GetValue(row)).Length)) + 2;
        foreach (var column in columns)
            Console.WriteLine(
                $"{column.Name.PadRight(names)}{(row == null ? "" : (TableText.Text(column.GetValue(row)) + "  ").PadRight(values))}{Columns.Meaning(column)}".TrimEnd()
            );
        Console.WriteLine();
    }

    // Columns without any value are left out.
    static void Print(Book book, Type type)
    {
        var table = Columns
            .Of(type)
            .Select(column =>
                (column.Name, Cells: book.All(type).Select(row => TableText.Text(column.GetValue(row))).ToList())
            )
            .Where(column => column.Cells.Exists(cell => cell is not ("" or "0")))
            .ToList();
        int[] widths =
        [
            .. table.Select(column =>
                Math.Min(Widest, Math.Max(column.Name.Length, column.Cells.Max(cell => cell.Length))) + 2
            ),
        ];
        Console.WriteLine(Line(column => column.Name));
        for (int i = 0; i < book.All(type).Count; i++)
            Console.WriteLine(Line(column => column.Cells[i]));

        string Line(Func<(string Name, List<string> Cells), string> cell) =>
            string.Concat(table.Select((column, at) => Fit(cell(column), widths[at]))).TrimEnd();
    }

    static string Fit(string text, int width) =>
        text.Length > width - 2 ? text[..(width - 3)] + "…  " : text.PadRight(width);
}
