using System.Reflection;
using System.Text.RegularExpressions;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// What the columns of a table mean: the comments in game/tables/rows.
public static partial class Columns
{
    public static IEnumerable<PropertyInfo> Of(Type row)
    {
        var without = row.GetCustomAttribute<TableAttribute>()?.Without;
        return row.GetProperties().Where(column => TableText.IsColumn(column) && column.Name != without).OrderBy(column => column.DeclaringType == row).ThenBy(column => column.MetadataToken);
    }

    public static string Meaning(PropertyInfo column)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(Path.GetDirectoryName(Content.Folder)!, "game", "tables", "rows"), "*.cs"))
        {
            var source = File.ReadAllText(file);
            var start = Regex.Match(source, $@"class {column.DeclaringType!.Name}\b");
            if (!start.Success) continue;
            var lines = source[start.Index..].Split('\n');
            int at = Array.FindIndex(lines, line => Regex.IsMatch(line, $@"^\s+public \S+ {column.Name} \{{"));
            return string.Join(' ', lines[..at].Reverse().TakeWhile(line => Comment().IsMatch(line)).Reverse().Select(line => Comment().Replace(line, "")));
        }
        return "";
    }

    [GeneratedRegex(@"^\s+/// ?")] private static partial Regex Comment();
}
