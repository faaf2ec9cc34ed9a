using System.Numerics;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Files;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>Where authored things lie, and where what is made from them is kept.</summary>
public static class Content
{
    const int LargestFile = 256 << 20;

    /// <summary>The folder "content" beside the program or above it.</summary>
    public static string Folder { get; set; } = Find();

    /// <summary>Whatever stands here can be thrown away: it is made again from the content.</summary>
    /// <remarks>In a work tree it lies with the other artifacts; a published game, which may be read-only, keeps it with the player.</remarks>
    public static string BuiltFolder
    {
        get => field ?? DataFolder.Full("cache");
        set;
    } = IsPublished ? null! : Path.Combine(Path.GetDirectoryName(Folder)!, "artifacts", "built");

    static bool IsPublished => Folder == Path.Combine(AppContext.BaseDirectory, "content");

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
            sum.AppendData([1]); // the form of kept files: 1 has a checksum
            sum.AppendData(source);
            sum.GetHashAndReset(hash);
        }
        var file = Path.Combine(BuiltFolder, recipe.Split(' ')[0], Convert.ToHexStringLower(hash[..12]));
        if (ReadIntact(file) is { } kept)
            return kept;
        var made = make();
        Keep(file, made);
        return made;
    }

    // A kept file begins with the checksum of its rest.
    static byte[]? ReadIntact(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            using var reader = new BinaryReader(File.OpenRead(file));
            uint stored = reader.ReadUInt32();
            var bytes = reader.ReadBytes((int)Math.Min(reader.BaseStream.Length - sizeof(uint), LargestFile));
            if (stored == Checksum(bytes))
                return bytes;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        Log.Warning($"{file} is damaged: it is made anew.");
        return null;
    }

    static uint Checksum(ReadOnlySpan<byte> bytes)
    {
        uint sum = ~(uint)bytes.Length;
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (ulong word in words)
            sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(words.Length * sizeof(ulong))..])
            sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }

    // Written beside and moved into place, so that two programs at once never read half a file. A full disk only costs time.
    static void Keep(string file, byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            var beside = $"{file}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            using (var stream = File.Create(beside))
            {
                stream.Write(BitConverter.GetBytes(Checksum(bytes)));
                stream.Write(bytes);
            }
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
