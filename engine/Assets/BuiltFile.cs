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
            Keep(make());
    }

    /// <summary>The bytes last only for the call, and leave nothing for the garbage collector.</summary>
    public T Read<T>(Func<ReadOnlySpan<byte>, T> use)
    {
        if (File.Exists(path))
        {
            using var kept = Load();
            if (IsIntact(kept.Bytes))
                return use(kept.Bytes[sizeof(uint)..]);
            Log.Warning($"{path} is damaged: it is made anew.");
        }
        byte[] made = make();
        Keep(made);
        return use(made);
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

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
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
