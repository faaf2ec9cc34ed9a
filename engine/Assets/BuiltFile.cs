using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;
using Engine.Files;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>
/// What is made from a source, kept on disk until the source or the way of making it changes. The file begins with the
/// checksum of its rest.
/// </summary>
public sealed class BuiltFile
{
    const int PortionBytes = 64 << 10;
    static readonly TimeSpan ReadingTimesApart = TimeSpan.FromHours(1);

    static readonly ConcurrentDictionary<string, Task> makingBesideGame = [];

    readonly string path;
    readonly Func<byte[]> make;

    /// <param name="recipe">Names the kind of thing, its settings and the version of the code that makes it.</param>
    public BuiltFile(string recipe, ReadOnlySpan<byte> source, Func<byte[]> make)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sum.AppendData(Encoding.UTF8.GetBytes(recipe));
        sum.AppendData([2]); // the form of kept files: 1 has a checksum, 2 is also packed
        sum.AppendData(source);
        string name = Convert.ToHexStringLower(sum.GetHashAndReset().AsSpan(0, 12));
        path = Content.BuiltPath(recipe.Split(' ')[0], name);
        this.make = make;
        Asked?.TryAdd(path, false);
    }

    /// <summary>If set, it gets the path of each built file that anybody asks for, and whether it had to be made.</summary>
    public static ConcurrentDictionary<string, bool>? Asked { get; set; }

    public bool IsMade => File.Exists(path);

    /// <summary>Whether it can be read at once. If not, it is made meanwhile, and the running game goes on without it.</summary>
    internal bool IsAtHand =>
        !FrameBudget.IsInForce || IsMade || makingBesideGame.GetOrAdd(path, _ => Task.Run(Prepare)).IsCompleted;

    /// <summary>Makes it now if it is not on the disk yet.</summary>
    public void Prepare()
    {
        if (!IsMade)
            Keep(make());
    }

    /// <summary>The bytes begin where the stream stands. isKept: what has to be made is written to the disk.</summary>
    public Stream Open(bool isKept = true)
    {
        if (OpenIfIntact(path) is { } kept)
            return kept;
        byte[] made = make();
        if (!isKept)
            return new MemoryStream(made);
        Keep(made);
        return OpenIfIntact(path) ?? new MemoryStream(made);
    }

    /// <summary>Leaves so many files of this kind on the disk: this one, and those for which this was last called.</summary>
    internal void DeleteOthers(int kept)
    {
        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            var ofThisKind = new DirectoryInfo(Path.GetDirectoryName(path)!).GetFiles();
            foreach (var file in ofThisKind.OrderByDescending(file => file.LastWriteTimeUtc).Skip(kept))
                file.Delete();
        }
        // Windows deletes nothing that somebody reads.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    public byte[] ReadAll()
    {
        using var stream = Open();
        var bytes = new byte[stream.Length - stream.Position];
        stream.ReadExactly(bytes);
        return bytes;
    }

    internal static Stream? OpenIfIntact(string path)
    {
        if (!File.Exists(path))
            return null;
        Stream? stream = null;
        try
        {
            stream = HeldFiles.Retry(() =>
                new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0)
            );
            NoteReading(path);
            if (new BinaryReader(stream).ReadUInt32() == ChecksumOfRest(stream))
                return new PackedStream(stream);
        }
        catch (IOException e) when (HeldFiles.IsHeld(e))
        {
            stream?.Dispose();
            return null; // it is whole, and read the next time
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        stream?.Dispose();
        Log.Warning($"{path} is damaged: it is made anew.");
        return null;
    }

    /// <summary>The time of its last change tells when somebody last needed it, so that what nobody reads can be cleared.</summary>
    static void NoteReading(string path)
    {
        if (DateTime.UtcNow - File.GetLastWriteTimeUtc(path) <= ReadingTimesApart || Content.IsShipped(path))
            return;
        try
        {
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
        }
        // Another user of the machine made it.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Leaves the stream where it stood.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint ChecksumOfRest(Stream stream)
    {
        long start = stream.Position;
        uint sum = ~(uint)(stream.Length - start);
        Span<byte> portion = stackalloc byte[PortionBytes];
        while (stream.ReadAtLeast(portion, portion.Length, throwOnEndOfStream: false) is > 0 and var count)
        {
            var words = MemoryMarshal.Cast<byte, ulong>(portion[..count]);
            foreach (ulong word in words)
                sum = BitOperations.Crc32C(sum, word);
            foreach (byte rest in portion[(words.Length * sizeof(ulong))..count])
                sum = BitOperations.Crc32C(sum, rest);
        }
        stream.Position = start;
        return sum;
    }

    // Written beside and moved into place, so that two programs at once never read half a file. A full disk only costs time.
    void Keep(byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var beside = $"{path}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            byte[] packed = PackedStream.Pack(bytes);
            try
            {
                using (var stream = File.Create(beside))
                {
                    stream.Write(BitConverter.GetBytes(ChecksumOfRest(new MemoryStream(packed))));
                    stream.Write(packed);
                }
                DataFolder.MoveOver(beside, path);
            }
            finally
            {
                File.Delete(beside); // Windows does not replace a file that somebody reads
            }
            Asked?[path] = true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }
}
