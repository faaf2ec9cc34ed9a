namespace GameProtocol;

/// <summary>Texts as the server reads them: a 16-bit count of bytes, then UTF-8.</summary>
public sealed class CustomBinaryWriter(Stream stream) : BinaryWriter(stream, ProtocolBuffer.Encoding)
{
    public override void Write(string value)
    {
        var bytes = ProtocolBuffer.Encoding.GetBytes(value);
        Write(checked((ushort)bytes.Length));
        Write(bytes);
    }
}
