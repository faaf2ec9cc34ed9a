using System.Buffers;
using System.Runtime.InteropServices;
using K4os.Compression.LZ4;

namespace Engine.Assets;

/// <summary>
/// Bytes on the disk in blocks that are packed one by one: any place can be read without all that lies before it, and
/// the whole is never in memory. What packing would hardly shrink, such as music, stays as it is.
/// </summary>
sealed class PackedStream : Stream
{
    const int BlockBytes = 64 << 10;

    readonly Stream kept;
    readonly long start;
    readonly int[] ends; // of each block, from the start
    readonly byte[] block = ArrayPool<byte>.Shared.Rent(BlockBytes);
    readonly byte[] packed = ArrayPool<byte>.Shared.Rent(BlockBytes);
    int inBlock = -1;
    bool isClosed;

    /// <summary>Begins where the other one stands, and closes it with itself.</summary>
    public PackedStream(Stream kept)
    {
        this.kept = kept;
        int length = 0;
        kept.ReadExactly(MemoryMarshal.AsBytes(new Span<int>(ref length)));
        Length = length;
        ends = new int[(length + BlockBytes - 1) / BlockBytes];
        kept.ReadExactly(MemoryMarshal.AsBytes(ends.AsSpan()));
        start = kept.Position;
    }

    public static byte[] Pack(ReadOnlySpan<byte> bytes)
    {
        var ends = new int[(bytes.Length + BlockBytes - 1) / BlockBytes];
        var blocks = new MemoryStream(bytes.Length);
        var packed = new byte[BlockBytes];
        for (int i = 0; i < ends.Length; i++)
        {
            var block = bytes[(i * BlockBytes)..Math.Min(bytes.Length, (i + 1) * BlockBytes)];
            // Music does not, and to try hard would take a second for each piece.
            bool shrinks = LZ4Codec.Encode(block, packed.AsSpan(0, block.Length)) > 0;
            int size = shrinks ? LZ4Codec.Encode(block, packed.AsSpan(0, block.Length * 7 / 8), LZ4Level.L09_HC) : 0;
            blocks.Write(size > 0 ? packed.AsSpan(0, size) : block);
            ends[i] = (int)blocks.Length;
        }
        return
        [
            .. BitConverter.GetBytes(bytes.Length),
            .. MemoryMarshal.AsBytes(ends.AsSpan()),
            .. blocks.GetBuffer().AsSpan(0, (int)blocks.Length),
        ];
    }

    public override long Length { get; }
    public override long Position { get; set; }
    public override bool CanRead => true;
    public override bool CanSeek => true;
    public override bool CanWrite => false;

    public override int Read(Span<byte> buffer)
    {
        int done = 0;
        while (done < buffer.Length && Position < Length)
        {
            int number = (int)(Position / BlockBytes);
            int from = (int)(Position % BlockBytes);
            int size = (int)Math.Min(BlockBytes, Length - (long)number * BlockBytes);
            if (number != inBlock)
                Unpack(number, size);
            int count = Math.Min(buffer.Length - done, size - from);
            block.AsSpan(from, count).CopyTo(buffer[done..]);
            done += count;
            Position += count;
        }
        return done;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    void Unpack(int number, int size)
    {
        inBlock = -1;
        int from = number == 0 ? 0 : ends[number - 1];
        int packedSize = ends[number] - from;
        if (kept.Position != start + from)
            kept.Position = start + from;
        if (packedSize == size)
            kept.ReadExactly(block, 0, size);
        else
        {
            kept.ReadExactly(packed, 0, packedSize);
            if (LZ4Codec.Decode(packed, 0, packedSize, block, 0, size) != size)
                throw new InvalidDataException("A packed block is broken.");
        }
        inBlock = number;
    }

    public override long Seek(long offset, SeekOrigin origin) =>
        Position =
            offset
            + origin switch
            {
                SeekOrigin.Begin => 0,
                SeekOrigin.Current => Position,
                _ => Length,
            };

    public override void Flush() { }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        if (disposing && !isClosed)
        {
            isClosed = true;
            inBlock = -1;
            kept.Dispose();
            ArrayPool<byte>.Shared.Return(block);
            ArrayPool<byte>.Shared.Return(packed);
        }
        base.Dispose(disposing);
    }
}
