using System.Buffers.Binary;

namespace Engine.Audio;

/// <summary>
/// The length of an Ogg Vorbis file in seconds, read from its first and last page without decoding it.
/// </summary>
static class OggLength
{
    public static float Of(string file)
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
}
