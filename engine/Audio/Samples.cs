using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>
/// One recording: 16 bits, its channels side by side. An effect lies in memory as a whole. Of music only the moment that
/// is heard does, and the rest stays in its file.
/// </summary>
sealed class Samples
{
    const int MomentLength = 1 << 15;

    readonly short[] held;
    int heldFrom;
    Stream? file;
    long fileStart;
    volatile bool isReady;

    /// <summary>An effect.</summary>
    public Samples(short[] effect)
    {
        held = effect;
        Length = effect.Length;
        Channels = 1;
        isReady = true;
    }

    /// <summary>Music, which is not ready before it has its file.</summary>
    public Samples()
    {
        held = new short[MomentLength];
        heldFrom = -MomentLength;
        Channels = 2;
    }

    public int Channels { get; }
    public int Length { get; private set; }
    public bool IsReady => isReady;

    public short this[int index]
    {
        get
        {
            if ((uint)(index - heldFrom) >= held.Length)
                ReadAround(index);
            return held[index - heldFrom];
        }
    }

    /// <summary>The samples begin where the stream stands.</summary>
    public void Attach(Stream music)
    {
        file = music;
        fileStart = music.Position;
        Length = (int)((music.Length - fileStart) / sizeof(short));
        isReady = true;
    }

    public void Close() => file?.Dispose();

    void ReadAround(int index)
    {
        heldFrom = Math.Max(0, index - 2 * Channels); // a voice also looks at the frame before
        try
        {
            file!.Position = fileStart + heldFrom * sizeof(short);
            var bytes = MemoryMarshal.AsBytes(held.AsSpan());
            file.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false);
        }
        catch (IOException)
        {
            Array.Clear(held); // silence is better than the end of the game
        }
    }
}
