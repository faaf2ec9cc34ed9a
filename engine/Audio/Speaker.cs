using Engine.Objects;
using Engine.Steps;

namespace Engine.Audio;

/// <summary>
/// Plays one sound at a time and keeps it in hand. Sounds run through a pause of the game, and what this tells about
/// them comes from the game's own clock: it is the same with and without a sound device.
/// </summary>
public sealed class Speaker : Component
{
    /// <summary>What Play plays; setting another one does not touch what is heard.</summary>
    public Sound? Sound;
    public bool Loop;

    /// <summary>
    /// Follows the music volume instead of the effects volume, and gives way softly to what comes after.
    /// </summary>
    public bool Music;

    /// <summary>Play as soon as the node is active.</summary>
    public bool AtOnce;

    const float ChangeOver = .8f;
    Voice? voice;
    int ticket;
    Sound? playing;
    float heard;
    double since;
    bool paused;

    [Stored]
    public float Volume
    {
        get;
        set
        {
            field = Math.Max(0, value);
            if (Held is { } voice)
                voice.Volume = field;
        }
    } = 1;

    [Stored]
    public float Pitch
    {
        get;
        set
        {
            heard = At;
            since = Clock.UnscaledTime;
            field = Math.Clamp(value, .1f, 8);
            if (Held is { } voice)
                voice.Pitch = field;
        }
    } = 1;

    /// <summary>What was started last and has neither ended nor been stopped; a paused one counts.</summary>
    public Sound? Current => playing != null && (Loop || At < playing.Seconds) ? playing : null;
    public bool Playing => !paused && Current != null;

    /// <summary>Seconds into the sound.</summary>
    public float Time =>
        playing is not { Seconds: > 0 } sound ? 0
        : Loop ? At % sound.Seconds
        : Math.Min(At, sound.Seconds);

    float At => playing == null || paused ? heard : heard + (float)(Clock.UnscaledTime - since) * Pitch;
    float FadeOut => Music ? ChangeOver : Mixer.ShortFade;
    Voice? Held => voice != null && voice.Ticket == ticket ? voice : null;

    /// <summary>In place of what this speaker plays now. from: the second at which the sound begins.</summary>
    public void Play(float from = 0)
    {
        var before = Held;
        bool wasPaused = paused;
        voice = null;
        playing = null;
        paused = false;
        heard = 0;
        if (Sound != null && Running)
        {
            playing = Sound;
            since = Clock.UnscaledTime;
            heard = from;
            Start(from);
        }
        if (before == null || before == voice)
            return; // its voice had ended and serves again
        before.Fade = FadeOut;
        before.GiveWayTo(wasPaused ? null : voice);
    }

    public void Play(Sound? sound, float from = 0)
    {
        Sound = sound;
        Play(from);
    }

    public void Stop() => Stop(FadeOut);

    public void Stop(float fadeSeconds)
    {
        Send(VoiceCommand.Stop, fadeSeconds);
        voice = null;
        playing = null;
        paused = false;
        heard = 0;
    }

    public void Pause()
    {
        if (!Playing)
            return;
        heard = At;
        paused = true;
        Send(VoiceCommand.Pause, FadeOut);
    }

    public void Resume()
    {
        if (!paused)
            return;
        since = Clock.UnscaledTime;
        paused = false;
        if (Held is { Busy: true })
            Send(VoiceCommand.Play, FadeOut);
        else
            Start(Time);
    }

    void Start(float from)
    {
        voice = Mixer.Start(playing!, Volume, Pitch, Loop, Music, Music && Loop ? ChangeOver : 0, from);
        ticket = voice?.Ticket ?? 0;
    }

    void Send(VoiceCommand command, float fadeSeconds)
    {
        if (Held is not { } voice)
            return;
        voice.Fade = fadeSeconds;
        voice.Command = command;
    }

    protected internal override void Enabled()
    {
        if (AtOnce)
            Play();
    }

    protected internal override void Disabled() => Stop();
}
