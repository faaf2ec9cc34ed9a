using System.Text;

namespace GameProtocol;

/// <summary>Where frames are put together. Only on the main thread.</summary>
public static class ProtocolBuffer
{
    public static readonly UTF8Encoding Encoding = new(false);
    static readonly MemoryStream CacheStream = new();
    static readonly CustomBinaryWriter MemoryWriter = new(CacheStream);

    /// <summary>Empty at every call.</summary>
    public static CustomBinaryWriter Writer
    {
        get
        {
            CacheStream.SetLength(0);
            return MemoryWriter;
        }
    }

    /// <summary>A message as it is sent: tag, type, length and body.</summary>
    public static byte[] Frame(ushort type, Action<BinaryWriter> write)
    {
        var body = new MemoryStream();
        write(new CustomBinaryWriter(body));
        var writer = Writer;
        writer.Write(MessageType.MSG_HEADER_TAG);
        writer.Write(type);
        writer.Write(checked((ushort)body.Length));
        writer.Write(body.GetBuffer(), 0, (int)body.Length);
        return CacheStream.ToArray();
    }
}
