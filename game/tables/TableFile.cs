/*
 * Connects the table texts to the resource loader and holds the finished bytes of one table. The
 * static constructor registers Make for .tsv files, LanguageTable.Find for the joined texts, and
 * Rest as the placeholder. Make compiles a whole file and lets a Flaw out, while Rest works on the
 * same kind of text but catches the Flaw, blanks the line it names and tries again.
 */
using System.Text;
using Engine.Assets;

namespace TableTool;

/// <summary>A table in the form that the game reads, made from its text when that has changed.</summary>
public sealed class TableFile(byte[] bytes)
{
    const string Recipe = "table 1";

    public byte[] bytes { get; } = bytes;

    static TableFile()
    {
        Resources.Reader<TableFile>("tables", ".tsv", Make, under: "ExcelData");
        Resources.Source(LanguageTable.Find, LanguageTable.Paths);
        Resources.Placeholder(Rest);
    }

    static TableFile Make(string file)
    {
        // Comes first so that a file without a table is refused with a Flaw before Layouts is
        // asked for the same name.
        var row = RowOf(file);
        var source = File.ReadAllBytes(file);
        return new(
            Content.Built(
                $"{Recipe} {LocalModelManager.Layouts[Path.GetFileNameWithoutExtension(file)]}",
                source,
                () => TableText.Compile(row, Encoding.UTF8.GetString(source), file)
            )
        );
    }

    static Type RowOf(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        return LocalModelManager.RowTypes.TryGetValue(name, out var row)
            ? row
            : throw new Flaw(file, 1, $"There is no table \"{name}\".");
    }

    /// <summary>
    /// A broken table without the lines that are wrong: one slip must not cost an author all monsters, or all texts.
    /// </summary>
    static TableFile Rest(string path)
    {
        bool texts = LanguageTable.Paths().Contains(path);
        var own = Path.Combine(Content.Folder, "tables", Path.GetFileName(path) + ".tsv");
        var files = texts ? LanguageTable.Files() : [(Name: own, Text: File.ReadAllText(own))];
        while (true)
        {
            try
            {
                return new(
                    texts
                        ? LanguageTable.Make(files)
                        : TableText.Compile(RowOf(files[0].Name), files[0].Text, files[0].Name)
                );
            }
            catch (Flaw flaw)
            {
                int at = files.FindIndex(file => file.Name == flaw.File);
                // A flaw that names none of these files can't be cut out, such as a text row that
                // is too long, which Compile reports under "texts". The table is then left without
                // bytes.
                if (at < 0)
                    return new([]);
                var lines = files[at].Text.Split('\n');
                // The line is emptied, not removed, so the numbers of the lines behind it still
                // hold in the next round. If it served several ids, all of them go.
                lines[flaw.Line - 1] = "";
                files[at] = (flaw.File, string.Join('\n', lines));
            }
        }
    }
}
