/*
 * Turns tab-separated text into rows, and rows into the bytes that LocalModel reads. Read takes
 * the first line that is neither empty nor a comment as the header, finds the property for each
 * name by reflection, and fills one new row for each later line through Value. Compile then has
 * every row write itself and puts the number of rows in front. A cell that doesn't fit its column
 * ends the work with a Flaw naming file and line, by which TableFile.Rest can leave that line out.
 * Line and Text go the other way, from a row to its text.
 */
using System.Buffers.Binary;
using System.Globalization;
using System.Reflection;
using Engine.Assets;

namespace TableTool;

/// <summary>
/// Tables are written as text, one row a line, cells apart by tabs, the first line naming the columns: a spreadsheet
/// opens them. Items of a list stand apart by " | ". This turns them into the form that the game reads.
/// </summary>
public static class TableText
{
    /// <summary>
    /// Value splits by this and Text joins with it, so both directions agree on what a list looks
    /// like.
    /// </summary>
    const string Between = " | ";

    public static byte[] Compile(Type rowType, string file) => Compile(rowType, File.ReadAllText(file), file);

    /// <summary>
    /// Here the file is only a name for the flaws; what gets read is the text.
    /// </summary>
    public static byte[] Compile(Type rowType, string text, string file) => Compile(Read(rowType, text, file), file);

    public static byte[] Compile(List<(int Line, LocalBean Row)> rows, string file)
    {
        // Room for the number of rows, written once all of them are in. A table without rows is
        // just these four zeros.
        var bytes = new List<byte> { 0, 0, 0, 0 };
        foreach (var (line, row) in rows)
        {
            row.WriteImpl();
            var written = row.GetByteInfo();
            // This limit also covers the casts to short in LocalBean: a text or list too big for
            // its own length field makes the row longer than this by itself.
            if (written.Count > short.MaxValue)
                throw new Flaw(file, line, $"This row takes {written.Count} bytes; {short.MaxValue} is the most.");
            bytes.AddRange(written);
        }
        var all = bytes.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(all, rows.Count);
        return all;
    }

    public static List<(int Line, LocalBean Row)> Read(Type rowType, string text, string file)
    {
        var rows = new List<(int, LocalBean)>();
        PropertyInfo?[]? columns = null;
        int number = 0;
        foreach (var raw in text.Split('\n'))
        {
            // Counted before anything is skipped, so that it is the line's true number in the
            // file, starting at 1.
            number++;
            var line = raw.TrimEnd('\r');
            // A header whose first name starts with "//" is passed over as a comment too.
            if (line.Length == 0 || line.StartsWith("//"))
                continue;
            var cells = line.Split('\t');
            if (columns == null)
            {
                columns = Columns(rowType, cells, file, number);
                continue;
            }
            // Fewer cells than columns are allowed: the properties left over keep the values that
            // a new row has.
            if (cells.Length > columns.Length)
                throw new Flaw(file, number, $"There are {cells.Length} cells, but only {columns.Length} columns.");
            var row = (LocalBean)Activator.CreateInstance(rowType)!;
            for (int i = 0; i < cells.Length; i++)
            {
                // An empty cell also keeps the new row's value, and a null column is one of the
                // author's own, whose cells are not read.
                if (columns[i] is not { } column || cells[i].Length == 0)
                    continue;
                // Value runs before SetValue, so its exceptions arrive here unwrapped. 40000 in a
                // short column overflows, 1.5 in an int column is a format error, and both become
                // a Flaw with the line.
                try
                {
                    column.SetValue(row, Value(column.PropertyType, cells[i]));
                }
                catch (Exception e) when (e is FormatException or OverflowException)
                {
                    throw new Flaw(
                        file,
                        number,
                        $"{column.Name} is \"{cells[i]}\", which is no {Word(column.PropertyType)}."
                    );
                }
            }
            rows.Add((number, row));
        }
        return rows;
    }

    /// <summary>A row as it would stand in the text file.</summary>
    public static string Line(LocalBean row) =>
        string.Join('\t', row.GetType().GetProperties().Where(IsColumn).Select(p => Text(p.GetValue(row))));

    /// <summary>
    /// SetMethod finds private setters as well, hence the look at IsPublic. Columns, Line and the
    /// list of names in the flaw share this test.
    /// </summary>
    public static bool IsColumn(PropertyInfo p) => p.SetMethod is { IsPublic: true };

    // A column whose name starts with "//" is the author's own.
    static PropertyInfo?[] Columns(Type rowType, string[] names, string file, int line) =>
        [
            .. names.Select(name =>
                name.StartsWith("//") ? null
                : rowType.GetProperty(name) is { } p && IsColumn(p) ? p
                : throw new Flaw(
                    file,
                    line,
                    $"{rowType.Name} has no column \"{name}\". It has: {string.Join(", ", rowType.GetProperties().Where(IsColumn).Select(c => c.Name))}."
                )
            ),
        ];

    /// <summary>
    /// Calls itself for the items of a list, so they follow the same rules as single cells. The
    /// invariant culture makes a number read alike whatever the machine's language.
    /// </summary>
    static object Value(Type type, string text)
    {
        if (type == typeof(string))
            return text;
        if (type == typeof(bool))
            return text is "1" or "true" || (text is "0" or "false" ? false : throw new FormatException());
        if (!type.IsArray)
            return text.Contains(',') // "0,5" would be read as 5
                ? throw new FormatException()
                : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        // The spaces belong to the separator: "1 | 2" gives two numbers, while "1|2" stays one
        // piece and is refused as a number.
        var parts = text.Split(Between);
        var items = Array.CreateInstance(type.GetElementType()!, parts.Length);
        for (int i = 0; i < parts.Length; i++)
            items.SetValue(Value(type.GetElementType()!, parts[i]), i);
        return items;
    }

    /// <summary>A value as it would stand in its cell.</summary>
    public static string Text(object? value) =>
        value switch
        {
            null => "",
            Array items => string.Join(Between, items.Cast<object>().Select(Text)),
            bool b => b ? "1" : "0",
            IFormattable f => f.ToString(null, CultureInfo.InvariantCulture),
            _ => value.ToString()!,
        };

    static string Word(Type type) => type.IsArray ? $"list of {type.GetElementType()!.Name}" : type.Name;
}
