using Engine.Platform;
using Engine.Steps;

namespace Engine.Audio;

/// <summary>
/// Adds up everything that is heard, on the sound device's own thread. Nothing here waits or makes garbage.
/// </summary>
public static class Mixer
{
    internal const int Voices = 64;

    /// <summary>Long enough that no stop clicks, short enough that nobody hears it.</summary>
    internal const float ShortFade = .008f;
    const int Block = 256;
    const int OneSoundAtOnce = 4;
    const int OneSoundPerFrame = 2;
    const int Reserve = 6;

    static readonly Voice[] voices = [.. Enumerable.Range(0, Voices).Select(_ => new Voice())];
    static float squeeze = 1;

    /// <summary>Silence while the player is elsewhere; everything goes on unheard.</summary>
    public static bool Hushed { get; set; }

    /// <summary>False without a window: everything works, nothing is mixed.</summary>
    public static bool Heard { get; internal set; }

    /// <summary>The first sound after a window has opened calls this.</summary>
    static void Open()
    {
        Heard = true;
        SoundDevice.Open(Fill);
        App.App.Paused += Hush;
        App.App.Quitting += Close;
    }

    static void Hush(bool away) => Hushed = away;

    static void Close()
    {
        App.App.Paused -= Hush;
        App.App.Quitting -= Close;
        Heard = false;
        SoundDevice.Close();
    }

    internal static int BusyVoices => voices.Count(voice => voice.Busy);

    /// <summary>
    /// None if nothing can be heard, or if the same sound is already heard so often that one more only hurts.
    /// </summary>
    internal static Voice? Start(
        Sound sound,
        float volume,
        float pitch,
        bool loop = false,
        bool music = false,
        float fadeIn = 0,
        float from = 0
    )
    {
        if (!Heard && Window.Open && !App.App.Ending)
            Open();
        if (!Heard)
            return null;
        int busy = 0;
        int same = 0;
        int now = 0;
        Voice? free = null;
        Voice? oldest = null;
        foreach (var voice in voices)
        {
            if (!voice.Busy)
            {
                free ??= voice;
                continue;
            }
            busy++;
            if (voice.Sound == sound)
            {
                same++;
                if (voice.Frame == Clock.Frame)
                    now++;
            }
            if (!voice.Loops && voice.Command != VoiceCommand.Stop && (oldest == null || voice.Frame < oldest.Frame))
                oldest = voice;
        }
        if (!loop && (same >= OneSoundAtOnce || now >= OneSoundPerFrame))
            return null;
        if (busy >= Voices - Reserve && oldest != null)
        {
            oldest.Fade = ShortFade;
            oldest.Command = VoiceCommand.Stop;
        }
        free?.Start(sound, volume, pitch, loop, music, fadeIn, from, Clock.Frame);
        return free;
    }

    /// <summary>Left and right samples, -1 to 1, for as long as the span is.</summary>
    internal static void Fill(Span<float> output)
    {
        output.Clear();
        float volume = Hushed ? 0 : 1;
        while (output.Length > 0)
        {
            var block = output[..Math.Min(output.Length, Block * 2)];
            Add(block, isMusic: false, volume);
            Limit(block); // the effects alone: blows must not push the music down
            Add(block, isMusic: true, volume);
            foreach (ref float sample in block)
                sample = Round(sample);
            output = output[block.Length..];
        }
    }

    static void Add(Span<float> block, bool isMusic, float volume)
    {
        foreach (var voice in voices)
            if (voice.Busy && voice.IsMusic == isMusic)
                voice.Mix(block, volume);
    }

    /// <summary>
    /// A crowded fight gets denser, not distorted: loud blocks are turned down at once and let up again slowly.
    /// </summary>
    static void Limit(Span<float> block)
    {
        const float Loudest = .6f; // leaves room for the music
        float peak = 0;
        foreach (float sample in block)
            peak = Math.Max(peak, Math.Abs(sample));
        float before = squeeze;
        float fits = peak > Loudest ? Loudest / peak : 1;
        squeeze = Math.Min(fits, before + .01f);
        float step = (squeeze - before) / block.Length;
        for (int i = 0; i < block.Length; i++)
            block[i] *= before + step * i;
    }

    // What still sticks out is bent, not cut off.
    static float Round(float sample)
    {
        float size = Math.Abs(sample);
        return size <= .85f ? sample : MathF.CopySign(.85f + .15f * MathF.Tanh((size - .85f) / .15f), sample);
    }
}
