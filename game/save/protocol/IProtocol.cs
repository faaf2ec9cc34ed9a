/*
 * What every message can do: tell its type, and read and write itself.
 */
namespace GameProtocol;

public interface IProtocol
{
    ushort GetMsgType { get; }
    void ReadFromStream(BinaryReader reader);
    void WriteToStream(BinaryWriter writer);
}
