using System.Text;
using Engine.Assets;

namespace TableTool;

/// A table in the form that the game reads, made from its text when that has changed.
public sealed class TableFile(byte[] bytes)
{
    const string Recipe = "table 1";

    public byte[] bytes { get; } = bytes;

    static TableFile()
    {
        Resources.Reader<TableFile>("tables", ".tsv", Make, under: "ExcelData");
        Resources.Source(LanguageTable.Find, LanguageTable.Paths);
    }

    static TableFile Make(string file)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        if (!LocalModelManager.RowTypes.TryGetValue(name, out var row)) throw new Flaw(file, 1, $"There is no table \"{name}\".");
        var columns = string.Join(' ', row.GetProperties().Where(TableText.IsColumn).Select(p => p.Name + p.PropertyType.Name));
        var source = File.ReadAllBytes(file);
        return new(Content.Built($"{Recipe} {columns}", source, () => TableText.Compile(row, Encoding.UTF8.GetString(source), file)));
    }
}
