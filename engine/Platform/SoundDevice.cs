using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Platform;

delegate void SoundSource(Span<float> leftAndRight);

/// <summary>The machine's sound output.</summary>
static unsafe class SoundDevice
{
    // Two pieces of this length lie ready: a pause of the runtime is not heard, and a shot is not heard late.
    const int Frames = 1024;

    static AudioStream stream;
    static Thread? feeder;
    static volatile bool open;

    static SoundDevice() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    /// <summary>
    /// The source is asked for samples, again and again, on a thread of its own. False if there is no device.
    /// </summary>
    public static bool Open(SoundSource source)
    {
        QuietAlsa();
        if (!Raylib.IsAudioDeviceReady())
            Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return false;
        Raylib.SetAudioStreamBufferSizeDefault(Frames);
        stream = Raylib.LoadAudioStream(Audio.Sound.Rate, 32, 2);
        Raylib.PlayAudioStream(stream);
        open = true;
        feeder = new Thread(() => Feed(source))
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        feeder.Start();
        return true;
    }

    public static void Close()
    {
        open = false;
        feeder?.Join();
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    static void Feed(SoundSource source)
    {
        var samples = new float[Frames * 2];
        while (open)
        {
            while (Raylib.IsAudioStreamProcessed(stream))
            {
                source(samples);
                fixed (float* start = samples)
                    Raylib.UpdateAudioStream(stream, start, Frames);
            }
            Thread.Sleep(4);
        }
    }

    /// <summary>Left and right samples of an Ogg file, 16 bits each. Needs no device; any thread may ask.</summary>
    public static byte[] Decode(byte[] ogg)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        if (!Raylib.IsWaveValid(wave))
            throw new InvalidDataException("It is no Ogg Vorbis file.");
        if (wave.SampleRate != Audio.Sound.Rate || wave.SampleSize != 16 || wave.Channels != 2)
            Raylib.WaveFormat(ref wave, Audio.Sound.Rate, 16, 2);
        var samples = new Span<byte>(wave.Data, (int)wave.SampleCount * 2 * sizeof(short)).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    // Where there is no device, Linux's sound library writes thirty lines about it. One of ours says it better.
    static void QuietAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library))
            return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(
                &Ignore
            );
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* text) { }
}
