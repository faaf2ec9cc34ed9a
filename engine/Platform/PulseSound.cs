using System.Runtime.InteropServices;
using Engine.Files;

namespace Engine.Platform;

/// <summary>
/// Plays through Linux's sound server, PulseAudio or PipeWire. Raylib could do that too, but never finds out that the
/// server has died.
/// </summary>
static unsafe class PulseSound
{
    const string Library = "libpulse-simple.so.0";
    const int Playback = 1;
    const int LittleEndianFloats = 5;
    const uint Usual = uint.MaxValue;
    const int FramesAtOnce = 512;

    // Lies ready at the server: a busy machine is not heard, and a shot is not heard late.
    const int MillisecondsAhead = 70;

    struct Format
    {
        public int Kind;
        public uint Rate;
        public byte Channels;
    }

    struct Buffer
    {
        public uint Longest;
        public uint Wanted;
        public uint BeforeStart;
        public uint LeastRequest;
        public uint Recording;
    }

    [DllImport(Library, EntryPoint = "pa_simple_new")]
    static extern nint Connect(
        string? server,
        string game,
        int direction,
        string? device,
        string stream,
        in Format format,
        nint channels,
        in Buffer buffer,
        out int error
    );

    [DllImport(Library, EntryPoint = "pa_simple_write")]
    static extern int Write(nint connection, float* samples, nuint bytes, out int error);

    [DllImport(Library, EntryPoint = "pa_simple_free")]
    static extern void Disconnect(nint connection);

    /// <summary>Once it has played: if the server dies, the sound card is left to the next one.</summary>
    public static bool Serves { get; private set; }

    /// <summary>Until told to end or the server is gone. False if there is none.</summary>
    public static bool Play(SoundSource source, Func<bool> ending)
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad(Library, out _))
            return false;
        const int FrameBytes = 2 * sizeof(float);
        var format = new Format
        {
            Kind = LittleEndianFloats,
            Rate = Audio.Sound.Rate,
            Channels = 2,
        };
        var buffer = new Buffer
        {
            Longest = Usual,
            Wanted = Audio.Sound.Rate * MillisecondsAhead / 1000 * FrameBytes,
            BeforeStart = Usual,
            LeastRequest = Usual,
            Recording = Usual,
        };
        nint connection = Connect(null, DataFolder.GameName, Playback, null, "Game", format, 0, buffer, out _);
        if (connection == 0)
            return false;
        Serves = true;
        var samples = new float[FramesAtOnce * 2];
        fixed (float* start = samples)
            do source(samples);
            while (Write(connection, start, FramesAtOnce * FrameBytes, out _) >= 0 && !ending());
        Disconnect(connection);
        return true;
    }
}
