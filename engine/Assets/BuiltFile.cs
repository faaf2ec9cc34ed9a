using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Engine.Steps;

namespace Engine.Assets;

/// <summary>
/// What is made from a source, kept on disk until the source or the way of making it changes. The file begins with the
/// checksum of its rest.
/// </summary>
public sealed class BuiltFile
{
    const int LargestBytes = 256 << 20;
    const int PortionBytes = 64 << 10;

    readonly string path;
    readonly Func<byte[]> make;

    /// <param name="recipe">Names the kind of thing, its settings and the version of the code that makes it.</param>
    public BuiltFile(string recipe, ReadOnlySpan<byte> source, Func<byte[]> make)
    {
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        sum.AppendData(Encoding.UTF8.GetBytes(recipe));
        sum.AppendData([1]); // the form of kept files: 1 has a checksum
        sum.AppendData(source);
        string name = Convert.ToHexStringLower(sum.GetHashAndReset().AsSpan(0, 12));
        path = Path.Combine(Content.BuiltFolder, recipe.Split(' ')[0], name);
        this.make = make;
    }

    /// <summary>Makes it now if it is not on the disk yet.</summary>
    public void Prepare()
    {
        if (!File.Exists(path))
            MakeAnew();
    }

    /// <summary>The bytes last only for the call, and leave nothing for the garbage collector.</summary>
    public T Read<T>(Func<ReadOnlySpan<byte>, T> use)
    {
        if (File.Exists(path))
        {
            using var kept = Load();
            if (IsIntact(kept.Bytes))
                return use(kept.Bytes[sizeof(uint)..]);
        }
        return use(MakeAnew());
    }

    /// <summary>For what is too large to be read at once. The bytes begin where the stream stands.</summary>
    public Stream Open()
    {
        if (OpenIfIntact() is { } kept)
            return kept;
        byte[] made = MakeAnew();
        return OpenIfIntact() ?? new MemoryStream(made);
    }

    byte[] MakeAnew()
    {
        if (File.Exists(path))
            Log.Warning($"{path} is damaged: it is made anew.");
        byte[] made = make();
        Keep(made);
        return made;
    }

    Stream? OpenIfIntact()
    {
        Stream? stream = null;
        try
        {
            stream = File.OpenRead(path);
            if (new BinaryReader(stream).ReadUInt32() == ChecksumOfRest(stream))
                return stream;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
        stream?.Dispose();
        return null;
    }

    /// <summary>Empty if the file can't be read.</summary>
    NativeBytes Load()
    {
        NativeBytes loaded = default;
        try
        {
            using var stream = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
            loaded = new((int)Math.Min(stream.Length, LargestBytes));
            stream.ReadExactly(loaded.Bytes);
            return loaded;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            loaded.Dispose();
            return default;
        }
    }

    static bool IsIntact(ReadOnlySpan<byte> file) =>
        file.Length >= sizeof(uint) && BitConverter.ToUInt32(file) == Checksum(file[sizeof(uint)..]);

    static uint Checksum(ReadOnlySpan<byte> bytes) => AddUp(~(uint)bytes.Length, bytes);

    /// <summary>Leaves the stream where it stood.</summary>
    static uint ChecksumOfRest(Stream stream)
    {
        long start = stream.Position;
        uint sum = ~(uint)(stream.Length - start);
        var portion = new byte[PortionBytes];
        while (stream.Read(portion) is > 0 and var count)
            sum = AddUp(sum, portion.AsSpan(0, count));
        stream.Position = start;
        return sum;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static uint AddUp(uint sum, ReadOnlySpan<byte> bytes)
    {
        var words = MemoryMarshal.Cast<byte, ulong>(bytes);
        foreach (ulong word in words)
            sum = BitOperations.Crc32C(sum, word);
        foreach (byte rest in bytes[(words.Length * sizeof(ulong))..])
            sum = BitOperations.Crc32C(sum, rest);
        return sum;
    }

    // Written beside and moved into place, so that two programs at once never read half a file. A full disk only costs time.
    void Keep(byte[] bytes)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            var beside = $"{path}.{Environment.ProcessId}.{Environment.CurrentManagedThreadId}";
            using (var stream = File.Create(beside))
            {
                stream.Write(BitConverter.GetBytes(Checksum(bytes)));
                stream.Write(bytes);
            }
            File.Move(beside, path, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    readonly unsafe struct NativeBytes(int length) : IDisposable
    {
        readonly void* start = NativeMemory.Alloc((nuint)length);

        public Span<byte> Bytes => new(start, length);

        public void Dispose() => NativeMemory.Free(start);
    }
}
