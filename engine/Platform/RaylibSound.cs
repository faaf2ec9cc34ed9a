using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Platform;

/// <summary>Plays through Raylib: on Windows and macOS, and on a Linux without a sound server.</summary>
static unsafe class RaylibSound
{
    // Raylib turns every stream down by that much, as if it stood in the middle between two loudspeakers.
    const float MiddleVolume = .6875f;
    const int MostMillisecondsWithoutRequest = 2000;

    static SoundSource? asked;
    static long lastRequest;

    /// <summary>Until told to end or the device is gone. False if there is none.</summary>
    public static bool Play(SoundSource source, Func<bool> ending)
    {
        if (PulseSound.Serves)
            return false;
        QuietAlsa();
        if (!Raylib.IsAudioDeviceReady())
            Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady())
            return false;
        asked = source;
        lastRequest = Environment.TickCount64;
        var stream = Raylib.LoadAudioStream(Audio.Sound.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.SetAudioStreamVolume(stream, 1 / MiddleVolume);
        Raylib.PlayAudioStream(stream);
        while (!ending() && Environment.TickCount64 - Volatile.Read(ref lastRequest) < MostMillisecondsWithoutRequest)
            Thread.Sleep(20);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        return true;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* samples, uint frames)
    {
        Volatile.Write(ref lastRequest, Environment.TickCount64);
        asked?.Invoke(new Span<float>(samples, (int)frames * 2));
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
