namespace GameProtocol;

/// <summary>A message from the server.</summary>
public abstract class Reply : Record
{
    public override byte[] buildPacket() => ProtocolBuffer.Frame(GetMsgType, WriteToStream);
}
