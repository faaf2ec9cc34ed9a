using Engine.Files;

namespace Engine.Assets;

/// <summary>Where authored things lie, and where what is made from them is kept.</summary>
public static class Content
{
    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string Folder { get; set; } = Find();

    /// <summary>Whatever stands here can be thrown away: it is made again from the content.</summary>
    /// <remarks>In a work tree it lies with the other artifacts; a published game, which may be read-only, keeps it with the player.</remarks>
    public static string BuiltFolder
    {
        get => builtFolder ?? DataFolder.Full("cache");
        set => builtFolder = value;
    }

    static string? builtFolder = IsPublished
        ? null
        : Path.Combine(Path.GetDirectoryName(Folder)!, "artifacts", "built");

    static string ShippedFolder { get; } = Path.Combine(AppContext.BaseDirectory, "built");

    static bool IsPublished => Folder == Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>Where a built file lies. A published folder brings along those that were made before it was published.</summary>
    internal static string BuiltPath(string kind, string name)
    {
        string shipped = Path.Combine(ShippedFolder, kind, name);
        return IsPublished && File.Exists(shipped) ? shipped : Path.Combine(BuiltFolder, kind, name);
    }

    /// <summary>It came with the published game, and belongs to whoever installed that.</summary>
    internal static bool IsShipped(string builtPath) => builtPath.StartsWith(ShippedFolder, StringComparison.Ordinal);

    /// <summary>Leaves an empty file among the built ones, to tell that something is there.</summary>
    internal static void Note(string kind, string name)
    {
        string path = Path.Combine(BuiltFolder, kind, name);
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, []);
            BuiltFile.Asked?.TryAdd(path, false);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    internal static IEnumerable<string> Notes(string kind) =>
        new[] { IsPublished ? ShippedFolder : BuiltFolder, BuiltFolder }
            .Distinct()
            .Select(folder => Path.Combine(folder, kind))
            .Where(Directory.Exists)
            .SelectMany(Directory.GetFiles)
            .Select(static path => Path.GetFileName(path));

    /// <summary>The bytes of a <see cref="BuiltFile"/> that is read only once.</summary>
    public static byte[] Built(string recipe, ReadOnlySpan<byte> source, Func<byte[]> make) =>
        new BuiltFile(recipe, source, make).ReadAll();

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content", "models")))
                return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
