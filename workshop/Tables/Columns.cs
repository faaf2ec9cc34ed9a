/*
 * Lists the columns of a row type in a fixed order, and finds the text that explains a column by
 * reading the C# sources of the rows as plain text at run time. Of gives the properties, and
 * Meaning takes one, searches for its declaring class and then for the property by pattern, so
 * both depend on how the sources are laid out.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Engine.Assets;
using TableTool;

namespace Workshop;

/// <summary>What the columns of a table mean: the comments in game/tables/rows.</summary>
public static partial class Columns
{
    public static IEnumerable<PropertyInfo> Of(Type row)
    {
        var without = row.GetCustomAttribute<TableAttribute>()?.Without;
        // False sorts before true, so inherited columns come ahead of the row's own.
        return row.GetProperties()
            .Where(column => TableText.IsColumn(column) && column.Name != without)
            .OrderBy(column => column.DeclaringType == row)
            .ThenBy(column => column.MetadataToken);
    }

    public static string Meaning(PropertyInfo column)
    {
        foreach (
            var file in Directory.EnumerateFiles(
                Path.Combine(Path.GetDirectoryName(Content.Folder)!, "game", "tables", "rows"),
                "*.cs"
            )
        )
        {
            var source = File.ReadAllText(file);
            // The word boundary keeps a class whose name merely begins the same from matching.
            var start = Regex.Match(source, $@"class {column.DeclaringType!.Name}\b");
            if (!start.Success)
                continue;
            var lines = source[start.Index..].Split('\n');
            int at = Array.FindIndex(lines, line => Regex.IsMatch(line, $@"^\s+public \S+ {column.Name} \{{"));
            // Walks up from the property while the lines are still doc comments, then restores
            // reading order.
            var comment = lines[..at].Reverse().TakeWhile(line => line.TrimStart().StartsWith("///")).Reverse();
            var words = comment.Select(line => Markup().Replace(line, "")).Where(line => line != "");
            return System.Net.WebUtility.HtmlDecode(string.Join(' ', words));
        }
        return "";
    }

    [GeneratedRegex(@"^\s+/// ?|</?summary>")]
    private static partial Regex Markup();
}
