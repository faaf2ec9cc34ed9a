/*
 * Gathers the game's texts from many tab-separated files into the single table behind one path.
 * Find answers a request for that path: it reads the files in a fixed order and hands their joined
 * text, with a call to Make, to Content.Built. Make takes its rows from Read, which turns a line
 * into one row per id, refuses an id met twice, and leaves the bytes to TableText. TableFile.Rest
 * uses Files and Make too, with faulty lines blanked.
 */
using System.Text;
using System.Text.RegularExpressions;
using Engine.Assets;

namespace TableTool;

/// <summary>
/// The table of all texts, made of every file in content/texts: one line a text, with all its languages.
/// </summary>
public static partial class LanguageTable
{
    /// <summary>
    /// Within this class the name hides System.IO.Path, so Folder has to spell that one out.
    /// </summary>
    const string Path = "ExcelData/Language_lauguage",
        Recipe = "texts 2";

    public static IEnumerable<string> Paths() => [Path];

    static string Folder => System.IO.Path.Combine(Content.Folder, "texts");

    internal static List<(string Name, string Text)> Files() =>
        [
            .. Directory
                .GetFiles(Folder, "*.tsv", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
                .Select(file => (file, File.ReadAllText(file))),
        ];

    public static TableFile? Find(string path)
    {
        if (!path.Equals(Path, StringComparison.OrdinalIgnoreCase) || !Directory.Exists(Folder))
            return null;
        var files = Files();
        return new(
            Content.Built(Recipe, Encoding.UTF8.GetBytes(string.Concat(files.Select(f => f.Text))), () => Make(files))
        );
    }

    /// <summary>
    /// The rows of one file. A line may serve several ids: "Attr_Attack | Up_Attack", "Gem7101..7106".
    /// </summary>
    public static IEnumerable<(int Line, LocalBean Row)> Read(string text, string file)
    {
        foreach (var (line, row) in TableText.Read(typeof(Language_lauguage), text, file))
        foreach (var id in Ids(((Language_lauguage)row).TID))
        {
            // Make keeps the rows in a list, so each id needs its own copy: a single shared row
            // would end up with the last TID in every place.
            var own = ((Language_lauguage)row).Copy();
            own.TID = id;
            yield return (line, own);
        }
    }

    static IEnumerable<string> Ids(string cell)
    {
        foreach (var id in cell.Split(" | "))
            if (Range().Match(id) is { Success: true } range)
                for (int n = int.Parse(range.Groups[2].Value); n <= int.Parse(range.Groups[3].Value); n++)
                    yield return range.Groups[1].Value + n;
            else
                yield return id;
    }

    /// <summary>
    /// The first group is lazy so that the second gets the whole number: "Gem7101..7106" gives
    /// "Gem", 7101 and 7106. A greedy one would take "Gem710" and start counting at 1.
    /// </summary>
    [GeneratedRegex(@"^(.*?)(\d+)\.\.(\d+)$")]
    private static partial Regex Range();

    internal static byte[] Make(List<(string Name, string Text)> files)
    {
        var rows = new List<(int, LocalBean)>();
        var known = new Dictionary<string, string>();
        foreach (var (name, text) in files)
        foreach (var (line, row) in Read(text, name))
        {
            var tid = ((Language_lauguage)row).TID;
            // The ids of all files share this dictionary: the first use in file order stays, and
            // the later line is the one reported.
            if (!known.TryAdd(tid, name))
                throw new Flaw(name, line, $"There is a text \"{tid}\" in {known[tid]} already.");
            rows.Add((line, row));
        }
        return TableText.Compile(rows, "texts");
    }
}
