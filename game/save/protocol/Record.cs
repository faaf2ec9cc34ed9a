namespace GameProtocol;

/// <summary>Part of a message. The names of records and of their fields are shared with the server.</summary>
public abstract class Record : IProtocol
{
    /// <summary>Passes every field, in the order of the wire.</summary>
    protected internal abstract void Fields(Wire wire);

    public virtual ushort GetMsgType => ushort.MaxValue;

    public virtual void ReadFromStream(BinaryReader reader) => Fields(new(reader));

    public virtual void WriteToStream(BinaryWriter writer) => Fields(new(writer));

    /// <summary>None where it isn't sent by itself.</summary>
    public virtual byte[]? buildPacket() => null;
}
