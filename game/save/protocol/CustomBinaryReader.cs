/*
 * Reads texts behind a 16-bit byte count, in place of BinaryReader's own variable-length prefix.
 */
namespace GameProtocol;

/// <summary>Reads what a <see cref="CustomBinaryWriter"/> has written.</summary>
public sealed class CustomBinaryReader(Stream stream) : BinaryReader(stream, ProtocolBuffer.Encoding)
{
    public override string ReadString()
    {
        int count = ReadUInt16();
        var bytes = ReadBytes(count);
        // ReadBytes returns fewer bytes when the stream ends early, so a text that is cut off
        // throws instead of coming back shortened.
        return bytes.Length == count ? ProtocolBuffer.Encoding.GetString(bytes) : throw new EndOfStreamException();
    }
}
