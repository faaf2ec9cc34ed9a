using System.Globalization;
using System.Reflection;
using System.Text.Json;
using Engine.Assets;

namespace Kilnheart;

/// <summary>
/// The toolkit's tables: files of the content folder "toolkit", each named after its row class, with a JSON list of
/// rows.
/// </summary>
public sealed class UDataManager : Toolkit.Singleton<UDataManager>
{
    sealed class Table(string text)
    {
        public string text { get; } = text;

        static Table() =>
            Resources.Reader<Table>("toolkit", ".json", file => new(File.ReadAllText(file)), under: "CFG");
    }

    static Dictionary<string, List<UDataBase>>? datas;
    static Dictionary<string, List<UDataBase>> Datas => datas ??= Load();
    public static bool HasIntialized { get; private set; }

    static UDataManager() => Initialize();

    public static void Initialize()
    {
        if (HasIntialized)
        {
            Debugger.LogError("已经初始化过数据了");
            return;
        }
        HasIntialized = true;
        datas = Load();
    }

    /// <summary>The tables are read anew by whoever asks next: the content may have changed.</summary>
    internal static void Forget() => datas = null;

    static Dictionary<string, List<UDataBase>> Load()
    {
        Dictionary<string, List<UDataBase>> all = [];
        foreach (var path in Resources.Paths<Table>())
            if (
                Names.TypeOf(Path.GetFileName(path)) is { } row
                && row.IsSubclassOf(typeof(UDataBase))
                && Resources.Load<Table>(path) is { } table
            )
                try
                {
                    all[row.Name] = Parse(row, table.text);
                }
                catch (Exception e)
                {
                    Debugger.LogError($"解析配置文件 {row.Name}出错 => {e.Message}");
                    Debugger.LogError($"解析配置文件 {row.Name}出错 => {e.StackTrace}");
                }
        return all;
    }

    /// <summary>With no field named: every row.</summary>
    public static List<T> Find<T>(string? fieldName, string value)
        where T : UDataBase =>
        [
            .. (Datas.GetValueOrDefault(typeof(T).Name) ?? [])
                .OfType<T>()
                .Where(row => string.IsNullOrEmpty(fieldName) || row.CheckProperty(fieldName, value)),
        ];

    /// <summary>For a class without a table of its own: from the first table whose rows derive from it.</summary>
    public static T? GetValueById<T>(int id)
        where T : UDataBase
    {
        foreach (
            var row in Datas.GetValueOrDefault(typeof(T).Name)
                ?? Datas.Values.FirstOrDefault(rows => rows is [T, ..])
                ?? []
        )
            if (row.id == id)
                return row as T;
        return null;
    }

    /// <summary>From whichever table has it.</summary>
    public static UDataBase? GetValueById(int id) =>
        Datas.Values.SelectMany(rows => rows).FirstOrDefault(row => row.id == id);

    internal static List<UDataBase> Parse(Type type, string json)
    {
        var rows = new List<UDataBase>();
        if (json.Trim() == "")
            return rows;
        foreach (var one in JsonDocument.Parse(json).RootElement.EnumerateArray())
        {
            var row = (UDataBase)Names.Make(type);
            foreach (var cell in one.EnumerateObject())
                Fill(row, cell.Name, cell.Value.ToString());
            row.InitValues();
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>
    /// Puts a cell into the row's member of the same name. "10&amp;2" puts 2 into the member with "Inc" behind its name. A
    /// private member with "_s_" before its name takes the whole text instead.
    /// </summary>
    static void Fill(UDataBase row, string column, string text)
    {
        if (Set(row, "_s_" + column, text, BindingFlags.NonPublic))
            return;
        var parts = text.Split('&');
        Set(row, column, parts[0]);
        if (parts.Length > 1)
            Set(row, column + "Inc", parts[1]);
    }

    static bool Set(UDataBase row, string name, string text, BindingFlags access = BindingFlags.Public)
    {
        access |= BindingFlags.Instance;
        if (row.GetType().GetProperty(name, access) is { SetMethod: not null } property)
            property.SetValue(row, Converted(text, property.PropertyType));
        else if (row.GetType().GetField(name, access) is { } field)
            field.SetValue(row, Converted(text, field.FieldType));
        else
            return false;
        return true;
    }

    static object Converted(string text, Type type) =>
        type == typeof(bool) ? int.Parse(text) == 1 : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);

    internal static string Text(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
