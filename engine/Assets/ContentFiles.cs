namespace Engine.Assets;

/// <summary>The list of all files in the content folder.</summary>
static class ContentFiles
{
    static Dictionary<string, string>? files;
    static HashSet<string> stems = [];

    static Dictionary<string, string> Files => files ??= Scan();

    /// <summary>The file of folder/path.extension, whatever its letters' case on disk.</summary>
    public static string? Find(string folder, string path, string extension) =>
        Files.GetValueOrDefault($"{folder}/{path}{extension}");

    /// <summary>Paths below the folder, without their extension.</summary>
    public static IEnumerable<string> In(string folder, string extension) =>
        Files
            .Keys.Where(path =>
                path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)
                && path.EndsWith(extension, StringComparison.OrdinalIgnoreCase)
            )
            .Select(path => path[(folder.Length + 1)..^extension.Length]);

    public static void Refresh() => files = null;

    static Dictionary<string, string> Scan()
    {
        var found = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        stems = new(StringComparer.OrdinalIgnoreCase);
        if (!Directory.Exists(Content.Folder))
            return found;
        foreach (
            var file in Directory
                .EnumerateFiles(Content.Folder, "*", SearchOption.AllDirectories)
                .Order(StringComparer.Ordinal)
        )
        {
            var path = Path.GetRelativePath(Content.Folder, file).Replace('\\', '/');
            found.TryAdd(path, file);
            int folder = path.IndexOf('/') + 1;
            if (folder > 0)
                stems.Add(path[folder..^Path.GetExtension(path).Length]);
        }
        return found;
    }
}
