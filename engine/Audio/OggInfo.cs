using System.Buffers.Binary;
using System.Globalization;
using System.Text;

namespace Engine.Audio;

/// <summary>What an Ogg Vorbis file tells about itself, read without decoding it.</summary>
public static class OggInfo
{
    /// <summary>The note in which our own music tells where its sections begin, in seconds.</summary>
    public const string Sections = "SECTIONS";

    /// <summary>The whole length in seconds, from the first and the last page.</summary>
    internal static float LengthOf(string file)
    {
        using var stream = File.OpenRead(file);
        Span<byte> head = stackalloc byte[64];
        if (
            stream.ReadAtLeast(head, 64, false) < 64
            || !head.StartsWith("OggS"u8)
            || !head[29..].StartsWith("vorbis"u8)
        )
            throw new InvalidDataException($"{file} is no Ogg Vorbis file.");
        int rate = BinaryPrimitives.ReadInt32LittleEndian(head[40..]);

        var end = new byte[Math.Min(stream.Length, 1 << 16)];
        stream.Seek(-end.Length, SeekOrigin.End);
        stream.ReadExactly(end);
        int page = end.AsSpan().LastIndexOf("OggS"u8);
        return page < 0 || page + 14 > end.Length || rate <= 0
            ? 0
            : BinaryPrimitives.ReadInt64LittleEndian(end.AsSpan(page + 6)) / (float)rate;
    }

    /// <summary>None for a file that doesn't tell.</summary>
    internal static float[] SectionsOf(string file)
    {
        using var stream = File.OpenRead(file);
        var head = new byte[4096];
        int read = stream.ReadAtLeast(head, head.Length, throwOnEndOfStream: false);
        var name = Encoding.ASCII.GetBytes(Sections + "=");
        int at = head.AsSpan(0, read).IndexOf(name);
        if (at < sizeof(int))
            return [];
        int length = BinaryPrimitives.ReadInt32LittleEndian(head.AsSpan(at - sizeof(int))) - name.Length;
        var starts = Encoding.ASCII.GetString(head, at + name.Length, length);
        return [.. starts.Split(' ').Select(text => float.Parse(text, CultureInfo.InvariantCulture))];
    }
}
