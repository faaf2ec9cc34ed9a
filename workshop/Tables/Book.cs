using System.Reflection;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// The tables as their authors wrote them, each row with its line, and what was found wrong in them.
public sealed class Book
{
    readonly Dictionary<Type, Table> tables = [];
    readonly Dictionary<LocalBean, (string File, int Line)> places = new(ReferenceEqualityComparer.Instance);

    sealed record Table(IReadOnlyList<LocalBean> Rows, Dictionary<object, LocalBean> ByKey);

    public List<Flaw> Troubles { get; } = [];

    /// All of content/tables.
    public static Book OfContent()
    {
        var book = new Book();
        var folder = new DirectoryInfo(Path.Combine(Content.Folder, "tables"));
        if (!folder.Exists) return book;
        foreach (var file in folder.EnumerateFiles("*.tsv").OrderBy(file => file.Name, StringComparer.Ordinal)) book.Add(file.FullName, File.ReadAllText(file.FullName));
        return book;
    }

    /// A table that cannot be read is one trouble, and counts as missing.
    public void Add(string file, string text)
    {
        try
        {
            if (!LocalModelManager.RowTypes.TryGetValue(Path.GetFileNameWithoutExtension(file), out var type)) throw new Flaw(file, 1, "There is no table of this name.");
            var rows = TableText.Read(type, text, file);
            var byKey = new Dictionary<object, LocalBean>();
            var key = KeyColumn(type);
            foreach (var (line, row) in rows)
            {
                places.Add(row, (file, line));
                var value = key.GetValue(row)!;
                if (!byKey.TryAdd(value, row)) Wrong(row, key.Name, $"{value} stands in line {places[byKey[value]].Line} too; give this row one of its own.");
            }
            tables[type] = new([.. rows.Select(r => r.Row)], byKey);
        }
        catch (Flaw flaw) { Troubles.Add(flaw); }
    }

    public bool Has<T>() where T : LocalBean => tables.ContainsKey(typeof(T));
    /// In the order of the file; empty where the table is missing.
    public IReadOnlyList<LocalBean> All(Type type) => tables.TryGetValue(type, out var table) ? table.Rows : [];
    public IEnumerable<T> All<T>() where T : LocalBean => All(typeof(T)).Cast<T>();
    public T? Find<T>(object key) where T : LocalBean => tables.TryGetValue(typeof(T), out var table) ? (T?)table.ByKey.GetValueOrDefault(key) : null;

    public string KeyOf(LocalBean row) => TableText.Text(KeyColumn(row.GetType()).GetValue(row));
    static PropertyInfo KeyColumn(Type type) => type.GetProperty(type.GetCustomAttribute<TableAttribute>()!.Key)!;

    /// text: what is wrong, and the way out.
    public void Wrong(LocalBean row, string column, string text) => Troubles.Add(new(places[row].File, places[row].Line, $"{column}: {text}"));
    /// For what no single row is to blame for.
    public void Wrong<T>(string text) where T : LocalBean =>
        Troubles.Add(new(places.TryGetValue(All<T>().FirstOrDefault() ?? (LocalBean)new Nobody(), out var place) ? place.File : typeof(T).Name + ".tsv", 1, text));

    sealed class Nobody : LocalBean { protected override bool ReadImpl() => false; }
}
