/*
 * Sets what a message must offer: a type number and both stream directions.
 */
using System.IO.Compression;
using System.Text.Json.Serialization;
using Kilnheart;

namespace GameProtocol;

public interface IProtocol
{
    ushort GetMsgType { get; }
    void ReadFromStream(BinaryReader reader);
    void WriteToStream(BinaryWriter writer);
}
