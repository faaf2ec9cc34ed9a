/*
 * Packs and unpacks whole byte arrays with gzip in memory; Press must close its GZipStream before
 * taking the result, since the last bytes are written only then.
 */
using System.IO.Compression;
using System.Text.Json.Serialization;
using Kilnheart;

namespace GameProtocol;

public static class GZipHelper
{
    public static byte[] Press(byte[] data)
    {
        var pressed = new MemoryStream();
        using (var gzip = new GZipStream(pressed, CompressionMode.Compress))
            gzip.Write(data);
        return pressed.ToArray();
    }

    public static byte[] Depress(byte[] data)
    {
        var plain = new MemoryStream();
        using (var gzip = new GZipStream(new MemoryStream(data), CompressionMode.Decompress))
            gzip.CopyTo(plain, 4096);
        return plain.ToArray();
    }
}
