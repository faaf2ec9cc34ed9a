using System.Diagnostics;
using Engine.Steps;
using Raylib_cs;

namespace Engine.Platform;

delegate void SoundSource(Span<float> leftAndRight);

/// <summary>
/// The machine's sound output. It may come late, go away and come back, as headphones and sound servers do; meanwhile
/// the source goes on unheard, so that everything is where it belongs when it is heard again.
/// </summary>
static unsafe class SoundDevice
{
    const int SecondsBetweenAttempts = 3;

    // A sound server that has died may never answer, and the game must end all the same.
    const int MostMillisecondsToClose = 500;

    static Thread? thread;
    static volatile bool ending;

    static SoundDevice() => Raylib.SetTraceLogLevel(TraceLogLevel.Error);

    /// <summary>The source is asked for samples, again and again, on a thread of its own.</summary>
    public static void Open(SoundSource source)
    {
        ending = false;
        thread = new Thread(() => Run(source))
        {
            Name = "Sound",
            IsBackground = true,
            Priority = ThreadPriority.Highest,
        };
        thread.Start();
    }

    public static void Close()
    {
        ending = true;
        thread?.Join(MostMillisecondsToClose);
    }

    static void Run(SoundSource source)
    {
        while (!ending)
        {
            var unheard = Stopwatch.StartNew();
            if (PulseSound.Play(source, static () => ending) || RaylibSound.Play(source, static () => ending))
                unheard.Restart();
            else
                MainThread.Post(static () => Log.Once("There is no sound device, so the game plays without sound."));
            GoOnUnheard(source, unheard);
        }
    }

    static void GoOnUnheard(SoundSource source, Stopwatch unheard)
    {
        const int Milliseconds = 20;
        var samples = new float[Audio.Sound.Rate * Milliseconds / 1000 * 2];
        for (int mixed = 0; mixed < SecondsBetweenAttempts * 1000 && !ending; mixed += Milliseconds)
        {
            source(samples);
            if (unheard.ElapsedMilliseconds < mixed)
                Thread.Sleep(Milliseconds);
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
}
