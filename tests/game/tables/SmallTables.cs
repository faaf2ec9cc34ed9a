using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Files;
using Kilnheart;
using TableTool;

namespace Tests;

/// <summary>
/// Tables of a test's own in place of the game's, and a new player. Cells stand apart by two blanks or more.
/// </summary>
public sealed class SmallTables : IDisposable
{
    readonly string before = Content.Folder;
    readonly string home = DataFolder.Home;
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public static string Text(string rows) => Regex.Replace(rows, " {2,}", "\t");

    public SmallTables(params (string Name, string Rows)[] tables)
    {
        Game.Reset();
        Content.Folder = Path.Combine(folder, "content");
        DataFolder.Home = Path.Combine(folder, "player");
        Directory.CreateDirectory(Path.Combine(Content.Folder, "tables"));
        foreach (var (name, rows) in tables)
            Write(name, rows);
        Forget();
    }

    static void Write(string name, string rows) =>
        File.WriteAllText(Path.Combine(Content.Folder, "tables", name + ".tsv"), Text(rows));

    /// <summary>Later on; rows that somebody holds already stay as they were.</summary>
    public static void Add(string name, string rows)
    {
        Write(name, rows);
        Forget();
    }

    static void Forget()
    {
        Resources.Refresh();
        LocalModelManager.Forget();
        GameConfig.Forget();
        UDataManager.Forget();
    }

    public void Dispose()
    {
        Game.Reset();
        Content.Folder = before;
        DataFolder.Home = home;
        Forget();
        Directory.Delete(folder, true);
    }
}
