using System.Reflection;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// <summary>The tables as their authors wrote them, each row with its line, and what was found wrong in them.</summary>
public sealed class Book
{
    readonly Dictionary<Type, Table> tables = [];
    readonly Dictionary<LocalBean, (string File, int Line)> places = new(ReferenceEqualityComparer.Instance);

    sealed record Table(List<LocalBean> Rows, Dictionary<object, LocalBean> ByKey);

    public List<Flaw> Troubles { get; } = [];

    /// <summary>All of content/tables and content/texts.</summary>
    public static Book OfContent()
    {
        var book = new Book();
        foreach (var file in Files("tables"))
            book.Add(file, File.ReadAllText(file));
        foreach (var file in Files("texts"))
            book.Add(file, File.ReadAllText(file), typeof(Language_lauguage));
        return book;
    }

    static IEnumerable<string> Files(string folder) =>
        Directory.Exists(Path.Combine(Content.Folder, folder))
            ? Directory
                .EnumerateFiles(Path.Combine(Content.Folder, folder), "*.tsv", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
            : [];

    /// <summary>
    /// type: where the file's name does not say it. A file that cannot be read is one trouble, and its rows are
    /// missing.
    /// </summary>
    public void Add(string file, string text, Type? type = null)
    {
        try
        {
            if (
                type == null
                && !LocalModelManager.RowTypes.TryGetValue(Path.GetFileNameWithoutExtension(file), out type)
            )
                throw new Flaw(file, 1, "There is no table of this name.");
            if (!tables.TryGetValue(type, out var table))
                tables.Add(type, table = new([], []));
            var key = KeyColumn(type);
            foreach (
                var (line, row) in type == typeof(Language_lauguage)
                    ? LanguageTable.Read(text, file)
                    : TableText.Read(type, text, file)
            )
            {
                places.Add(row, (file, line));
                table.Rows.Add(row);
                var value = key.GetValue(row)!;
                if (table.ByKey.TryAdd(value, row))
                    continue;
                var (other, otherLine) = places[table.ByKey[value]];
                Wrong(
                    row,
                    key.Name,
                    $"{value} stands in line {otherLine}{(other == file ? "" : " of " + Path.GetFileName(other))} too; give this row one of its own."
                );
            }
        }
        catch (Flaw flaw)
        {
            Troubles.Add(flaw);
        }
    }

    public bool Has<T>()
        where T : LocalBean => All(typeof(T)).Count > 0;

    /// <summary>In the order of the file; empty where the table is missing.</summary>
    public IReadOnlyList<LocalBean> All(Type type) => tables.TryGetValue(type, out var table) ? table.Rows : [];

    public IEnumerable<T> All<T>()
        where T : LocalBean => All(typeof(T)).Cast<T>();

    public T? Find<T>(object key)
        where T : LocalBean =>
        tables.TryGetValue(typeof(T), out var table) ? (T?)table.ByKey.GetValueOrDefault(key) : null;

    public string KeyOf(LocalBean row) => TableText.Text(KeyColumn(row.GetType()).GetValue(row));

    static PropertyInfo KeyColumn(Type type) => type.GetProperty(type.GetCustomAttribute<TableAttribute>()!.Key)!;

    /// <summary>text: what is wrong, and the way out.</summary>
    public void Wrong(LocalBean row, string column, string text) =>
        Troubles.Add(new(places[row].File, places[row].Line, $"{column}: {text}"));

    /// <summary>For what no single row is to blame for.</summary>
    public void Wrong<T>(string text)
        where T : LocalBean =>
        Troubles.Add(new(All<T>().FirstOrDefault() is { } row ? places[row].File : typeof(T).Name + ".tsv", 1, text));
}
