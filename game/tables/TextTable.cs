/*
 * Serves a single table path by gathering the .tsv files below the texts folder and handing
 * Content.Built their joined text with a callback, Make, which parses the files and compiles their
 * rows into one table.
 */
using System.Text;
using Engine.Assets;

namespace TableTool;

/// The table of all texts, made of every file in content/texts: one line a text, with all its languages.
static class TextTable
{
    const string Path = "ExcelData/Language_lauguage", Recipe = "texts 1";

    public static IEnumerable<string> Paths() => [Path];

    public static TableFile? Find(string path)
    {
        var folder = System.IO.Path.Combine(Content.Folder, "texts");
        if (!path.Equals(Path, StringComparison.OrdinalIgnoreCase) || !Directory.Exists(folder)) return null;
        // GetFiles promises no order, so the ordinal sort keeps the joined bytes and the order of
        // the rows steady between runs.
        var files = Directory.GetFiles(folder, "*.tsv", SearchOption.AllDirectories).Order(StringComparer.Ordinal).Select(f => (Name: f, Text: File.ReadAllText(f))).ToList();
        return new(Content.Built(Recipe, Encoding.UTF8.GetBytes(string.Concat(files.Select(f => f.Text))), () => Make(files)));
    }

    static byte[] Make(List<(string Name, string Text)> files)
    {
        var rows = new List<(int, LocalBean)>();
        var known = new Dictionary<string, string>();
        foreach (var (name, text) in files)
            foreach (var (line, row) in TableText.Read(typeof(Language_lauguage), text, name))
            {
                var tid = ((Language_lauguage)row).TID;
                // A failed TryAdd leaves the first entry alone, so known[tid] names the file that
                // had the TID first.
                if (!known.TryAdd(tid, name)) throw new Flaw(name, line, $"There is a text \"{tid}\" in {known[tid]} already.");
                rows.Add((line, row));
            }
        return TableText.Compile(rows, "texts");
    }
}
