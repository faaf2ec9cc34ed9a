using Engine.Assets;

namespace Workshop;

/// <summary>The files that have been made from the content, after all that the game loads has been made.</summary>
static class BuiltFolder
{
    /// <summary>Named in the project file too: what stands in it is published.</summary>
    const string ListName = "game-files.txt";

    /// <summary>
    /// Clay in painted pictures, which the game never loads by itself, and decoded music, of which 37 MB would save one
    /// second at the very first start.
    /// </summary>
    static readonly string[] unpublished = ["photograph/", "music/"];

    /// <summary>Long enough for whoever goes to and fro between two branches or two sizes of the window.</summary>
    static readonly TimeSpan longestUnread = TimeSpan.FromDays(1);

    public static void ListFiles() =>
        File.WriteAllLines(
            Path.Combine(Content.BuiltFolder, ListName),
            BuiltFile
                .Asked!.Keys.Where(File.Exists)
                .Select(path => Path.GetRelativePath(Content.BuiltFolder, path).Replace('\\', '/'))
                .Where(path => !unpublished.Any(path.StartsWith))
                .Order(StringComparer.Ordinal)
        );

    public static void ClearUnread()
    {
        foreach (string folder in Directory.EnumerateDirectories(Content.BuiltFolder))
        foreach (string file in Directory.EnumerateFiles(folder))
            if (!BuiltFile.Asked!.ContainsKey(file) && DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > longestUnread)
                File.Delete(file);
    }
}
