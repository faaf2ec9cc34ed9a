/*
 * Packs and unpacks byte arrays with gzip, wholly in memory.
 */
using System.IO.Compression;

namespace GameProtocol;

public static class GZipHelper
{
    public static byte[] Press(byte[] data)
    {
        var pressed = new MemoryStream();
        using (var gzip = new GZipStream(pressed, CompressionMode.Compress))
            gzip.Write(data);
        // Must stay behind the using block: disposing the GZipStream writes the last of the data,
        // and ToArray still works on the closed MemoryStream.
        return pressed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is broken, or unpacks to far more than any message holds.</exception>
    public static byte[] Depress(byte[] data)
    {
        const int MostBytes = 1 << 20;
        var plain = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress);
        Span<byte> part = stackalloc byte[4096];
        for (int read; (read = gzip.Read(part)) > 0; )
        {
            plain.Write(part[..read]);
            // Checked after each part of at most 4096 bytes, so a small input can't unpack without
            // end. Exactly 1,048,576 bytes still pass.
            if (plain.Length > MostBytes)
                throw new InvalidDataException("The unpacked data is too large.");
        }
        return plain.ToArray();
    }
}
