using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Engine.Audio;
using Raylib_cs;

namespace Engine.Platform;

delegate void SoundSource(Span<float> leftAndRight);

/// The machine's sound output.
static unsafe class SoundDevice
{
    static AudioStream stream;
    static SoundSource? source;

    static SoundDevice() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    /// The source is asked for samples on a thread of the device. False if there is no device.
    public static bool Open(SoundSource from)
    {
        source = from;
        QuietAlsa();
        if (!Raylib.IsAudioDeviceReady()) Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        stream = Raylib.LoadAudioStream(Audio.Sound.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    public static void Close()
    {
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    /// Left and right samples of an Ogg file. Needs no device; any thread may ask.
    public static short[] Decode(byte[] ogg)
    {
        var wave = Raylib.LoadWaveFromMemory(".ogg", ogg);
        if (!Raylib.IsWaveValid(wave)) throw new InvalidDataException("It is no Ogg Vorbis file.");
        if (wave.SampleRate != Audio.Sound.Rate || wave.SampleSize != 16 || wave.Channels != 2)
            Raylib.WaveFormat(ref wave, Audio.Sound.Rate, 16, 2);
        var samples = new Span<short>(wave.Data, (int)wave.SampleCount * 2).ToArray();
        Raylib.UnloadWave(wave);
        return samples;
    }

    // Where there is no device, Linux's sound library writes thirty lines about it. One of ours says it better.
    static void QuietAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<byte*, int, byte*, int, byte*, void>, int>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(byte* file, int line, byte* function, int error, byte* text) { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* buffer, uint frames) => source!(new Span<float>(buffer, (int)frames * 2));
}
