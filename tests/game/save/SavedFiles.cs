using Engine.Files;
using Kilnheart;

namespace Tests;

/// <summary>What a start would read now of the player's folder.</summary>
sealed class SavedFiles
{
    readonly Dictionary<string, byte[]> all = Paths().ToDictionary(static path => path, File.ReadAllBytes);

    /// <summary>By path, without the backups.</summary>
    public SortedDictionary<string, string> Texts =>
        new(
            all.Where(static file => file.Key.EndsWith(".txt"))
                .ToDictionary(static file => file.Key, static file => Convert.ToBase64String(file.Value))
        );

    public void PutBack()
    {
        foreach (string path in Paths())
            File.Delete(path);
        foreach (var (path, bytes) in all)
            File.WriteAllBytes(path, bytes);
    }

    static IEnumerable<string> Paths() =>
        Directory
            .GetFiles(FileUtils.GetPath())
            .Where(static path => Path.GetFileName(path) != "in-use")
            .Concat(Directory.GetFiles(DataFolder.Home, Preferences.FileName + "*"))
            .Concat(Directory.GetFiles(DataFolder.Home, "together.txt"));
}
