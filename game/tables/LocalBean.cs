/*
 * Defines the binary form of a table row and the attribute that marks row classes. A row is two
 * bytes of length and then its values back to back, with no names or types between them, so
 * ReadImpl must read in the same order and types as WriteImpl wrote. Reading moves position
 * through raws, and Take is the one gate to those bytes. Writing appends to rawList: WriteImpl
 * starts the list, the write methods extend it, and SetByteLength fills in the front. Each read
 * method has a write method that must agree with it in width and byte order.
 */
using System.Buffers.Binary;
using System.Text;

namespace TableTool;

/// <summary>
/// Marks a row class. Its public properties are the columns, in the order of the file; reading, writing, the model and
/// the registry's property are made from them at build time.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string key) : Attribute
{
    public string Key => key;

    /// <summary>Only where they differ from the row class's name.</summary>
    public string? File { get; set; }
    public string? Property { get; set; }
    public string? Model { get; set; }

    /// <summary>A column of the base class that this table lacks.</summary>
    public string? Without { get; set; }
}

/// <summary>One row of a table. All numbers are big-endian; texts are UTF-8 behind their length.</summary>
public abstract class LocalBean
{
    static readonly long t19700101 = DateTime.UnixEpoch.Ticks;
    /// <summary>
    /// Ticks in a millisecond. Dates are stored as milliseconds since 1970, so a stored 1000 is
    /// read as one second past midnight of that first day.
    /// </summary>
    const int time_factor = 10000;

    short messageLength;
    int position;
    byte[] raws = [];
    List<byte>? rawList;

    protected abstract bool ReadImpl();

    /// <summary>Starts a row for writing: room for its length, which SetByteLength fills in at the end.</summary>
    public virtual void WriteImpl() => rawList = [0, 0];

    public short getLength() => messageLength;

    /// <summary>
    /// Hands out the list itself, not a copy: what a caller adds lands in the row.
    /// </summary>
    public List<byte> GetByteInfo() => rawList ??= [];

    /// <summary>
    /// Reads the row that starts at startPos; the answer is the position behind it, or -1 if the row refused.
    /// </summary>
    public int readFromBytes(byte[] raws, int startPos)
    {
        this.raws = raws;
        position = startPos;
        // Kept for getLength, but not used here to find the end of the row: that is wherever
        // ReadImpl stops reading.
        messageLength = readShort();
        bool good = ReadImpl();
        // Lets go of the table's bytes, which each row would otherwise hold in memory for as long
        // as it lives.
        this.raws = [];
        return good ? position : -1;
    }

    ReadOnlySpan<byte> Take(int count)
    {
        // A text with a stored length below 2 arrives here as a negative count, such as 1 - 2 =
        // -1.
        if (count < 0)
            throw new InvalidDataException($"a length of {count} at {position}");
        int left = Math.Max(0, raws.Length - position);
        if (left < count)
        {
            Log.Error(
                $"read out INDEX: a {GetType().Name} needs {count} bytes at {position}, but {left} are left. The table's file is cut short, or made for another build: make it anew with ./kiln build."
            );
            throw new EndOfStreamException($"outindex {position + left} num {left} bufflength  {count}");
        }
        var bytes = raws.AsSpan(position, count);
        // Moves on only after the check, so position still names the failed read when an exception
        // is thrown.
        position += count;
        return bytes;
    }

    protected short readShort() => BinaryPrimitives.ReadInt16BigEndian(Take(2));

    protected int readInt() => BinaryPrimitives.ReadInt32BigEndian(Take(4));

    protected long readLong() => BinaryPrimitives.ReadInt64BigEndian(Take(8));

    protected float readFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(4));

    protected double readDouble() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));

    protected bool readBool() => readShort() == 1;

    protected DateTime readDate() => new(readLong() * time_factor + t19700101);

    /// <summary>
    /// The stored length counts its own two bytes: "abc" is a 5 and three bytes, an empty text just
    /// a 2. readShort runs before Take, so Take starts behind the length.
    /// </summary>
    protected string readLocalString() => Encoding.UTF8.GetString(Take(readShort() - 2));

    protected short[] readArrayshort() => Many(static b => b.readShort());

    protected int[] readArrayint() => Many(static b => b.readInt());

    protected long[] readArraylong() => Many(static b => b.readLong());

    protected float[] readArrayfloat() => Many(static b => b.readFloat());

    protected double[] readArraydouble() => Many(static b => b.readDouble());

    protected bool[] readArraybool() => Many(static b => b.readBool());

    protected string[] readArraystring() => Many(static b => b.readLocalString());

    T[] Many<T>(Func<LocalBean, T> read)
    {
        int count = readShort();
        // Checked before the array is made, so that a bad count is reported with its position.
        if (count < 0)
            throw new InvalidDataException($"a count of {count} at {position}");
        if (count == 0)
            return [];
        var items = new T[count];
        for (int i = 0; i < count; i++)
            items[i] = read(this);
        return items;
    }

    protected void writeBytes(ReadOnlySpan<byte> datas) => GetByteInfo().AddRange(datas);

    protected void writeShort(short v)
    {
        Span<byte> b = stackalloc byte[2];
        BinaryPrimitives.WriteInt16BigEndian(b, v);
        writeBytes(b);
    }

    protected void writeInt(int v)
    {
        Span<byte> b = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(b, v);
        writeBytes(b);
    }

    protected void writeLong(long v)
    {
        Span<byte> b = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(b, v);
        writeBytes(b);
    }

    /// <summary>
    /// Goes through the bit pattern, so the value keeps its exact bits and gets the byte order that
    /// readFloat expects.
    /// </summary>
    protected void writeFloat(float v) => writeInt(BitConverter.SingleToInt32Bits(v));

    protected void writeDouble(double v) => writeLong(BitConverter.DoubleToInt64Bits(v));

    protected void writeBool(bool v) => writeShort(v ? (short)1 : (short)0);

    /// <summary>
    /// The division drops whatever is below a millisecond, so a date may come back slightly earlier
    /// than it was. Ticks are taken as they stand, without regard to the time zone.
    /// </summary>
    protected void writeDate(DateTime v) => writeLong((v.Ticks - t19700101) / time_factor);

    protected void writeLocalString(string v)
    {
        var text = Encoding.UTF8.GetBytes(v);
        writeShort((short)(text.Length + 2));
        writeBytes(text);
    }

    protected void writeArrayshort(short[]? v) => WriteMany(v, writeShort);

    protected void writeArrayint(int[]? v) => WriteMany(v, writeInt);

    protected void writeArraylong(long[]? v) => WriteMany(v, writeLong);

    protected void writeArrayfloat(float[]? v) => WriteMany(v, writeFloat);

    protected void writeArraydouble(double[]? v) => WriteMany(v, writeDouble);

    protected void writeArraybool(bool[]? v) => WriteMany(v, writeBool);

    protected void writeArraystring(string[]? v) => WriteMany(v, writeLocalString);

    void WriteMany<T>(T[]? items, Action<T> write)
    {
        // A null list is written as a count of 0, and so comes back as an empty list, not as null.
        writeShort((short)(items?.Length ?? 0));
        foreach (var item in items ?? [])
            write(item);
    }

    protected void SetByteLength(short length)
    {
        // High byte first, as readShort expects: 300 becomes 1 and 44. WriteImpl must have run
        // before, for without its two zeros there is no place to set.
        GetByteInfo()[0] = (byte)(length >> 8);
        GetByteInfo()[1] = (byte)length;
    }
}
