namespace GameProtocol;

/// <summary>
/// Goes through the fields of a message, either reading or writing them, so that both always agree.
/// Numbers are little-endian; a text or a list stands behind its 16-bit length.
/// </summary>
public sealed class Wire
{
    readonly BinaryReader? reader;
    readonly BinaryWriter? writer;

    public Wire(BinaryReader from) => reader = from;

    public Wire(BinaryWriter to) => writer = to;

    public bool Reading => reader != null;

    public void Field(ref byte value)
    {
        if (reader != null)
            value = reader.ReadByte();
        else
            writer!.Write(value);
    }

    public void Field(ref short value)
    {
        if (reader != null)
            value = reader.ReadInt16();
        else
            writer!.Write(value);
    }

    public void Field(ref ushort value)
    {
        if (reader != null)
            value = reader.ReadUInt16();
        else
            writer!.Write(value);
    }

    public void Field(ref uint value)
    {
        if (reader != null)
            value = reader.ReadUInt32();
        else
            writer!.Write(value);
    }

    public void Field(ref long value)
    {
        if (reader != null)
            value = reader.ReadInt64();
        else
            writer!.Write(value);
    }

    public void Field(ref ulong value)
    {
        if (reader != null)
            value = reader.ReadUInt64();
        else
            writer!.Write(value);
    }

    public void Field(ref string value)
    {
        if (reader != null)
            value = reader.ReadString();
        else
            writer!.Write(value);
    }

    public void Record<T>(ref T record)
        where T : Record, new()
    {
        if (Reading)
            record = new();
        record.Fields(this);
    }

    public void List<T>(ref T[] list)
        where T : Record, new()
    {
        list ??= []; // a list that nobody has filled goes out empty
        ushort count = checked((ushort)list.Length);
        Field(ref count);
        if (Reading)
            list = new T[count];
        for (int i = 0; i < count; i++)
            Record(ref list[i]);
    }
}
