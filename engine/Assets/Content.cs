using System.Security.Cryptography;
using System.Text;

namespace Engine.Assets;

/// <summary>Where authored things lie, and where what is made from them is kept.</summary>
public static class Content
{
    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string Folder { get; set; } = Find();

    /// <summary>Whatever stands here can be thrown away: it is made again from the content.</summary>
    public static string BuiltFolder { get; set; } = Path.Combine(Path.GetDirectoryName(Folder)!, "artifacts", "built");

    /// <summary>
    /// What is made from a source, kept on disk until the source or the way of making it changes.
    /// recipe: names the kind of thing, its settings and the version of the code that makes it.
    /// </summary>
    public static byte[] Built(string recipe, ReadOnlySpan<byte> source, Func<byte[]> make)
    {
        Span<byte> hash = stackalloc byte[32];
        using (var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256))
        {
            sum.AppendData(Encoding.UTF8.GetBytes(recipe));
            sum.AppendData([0]);
            sum.AppendData(source);
            sum.GetHashAndReset(hash);
        }
        var file = Path.Combine(BuiltFolder, recipe.Split(' ')[0], Convert.ToHexStringLower(hash[..12]));
        try
        {
            if (File.Exists(file))
                return File.ReadAllBytes(file);
        }
        catch (IOException) { }
        var made = make();
        Keep(file, made);
        return made;
    }

    // Written beside and moved into place, so that two programs at once never read half a file. A full disk only costs time.
    static void Keep(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var beside = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            File.WriteAllBytes(beside, bytes);
            File.Move(beside, file, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static string Find()
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(Path.Combine(folder, "content", "models")))
                return Path.Combine(folder, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
