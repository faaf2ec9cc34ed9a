namespace Engine.Audio;

enum VoiceCommand
{
    Play,
    Pause,
    Stop,
}

/// <summary>
/// One sound being heard. While free it belongs to the main thread, while busy to the mixer; only the fields
/// marked as commands are written from outside then.
/// </summary>
sealed class Voice
{
    volatile bool busy;
    Samples samples = null!;
    double at;
    float presence;
    float heard;
    float strength;
    bool loop;

    /// <summary>
    /// Changes with every start, so that whoever started an earlier sound can tell that this is no longer it.
    /// </summary>
    public int Ticket { get; private set; }
    public Sound? Sound { get; private set; }
    public long Frame { get; private set; }
    public bool Busy => busy;
    public bool Loops => loop;
    public bool IsMusic { get; private set; }

    // Commands, which the mixer follows in its next block.
    public volatile VoiceCommand Command;
    public volatile float Volume;
    public volatile float Pitch;
    public volatile float Fade;
    volatile Samples? next;

    /// <summary>Stops, but not before the other one is ready to be heard.</summary>
    public void GiveWayTo(Voice? other)
    {
        next = other?.samples;
        Command = VoiceCommand.Stop;
    }

    public void Start(
        Sound sound,
        float volume,
        float pitch,
        bool loop,
        bool music,
        float fadeIn,
        float from,
        long frame
    )
    {
        samples = sound.NextTake();
        Sound = sound;
        this.loop = loop;
        IsMusic = music;
        Frame = frame;
        Volume = volume;
        Pitch = pitch * sound.NextPitch();
        Fade = Math.Max(fadeIn, Mixer.ShortFade);
        Command = VoiceCommand.Play;
        strength = sound.NextStrength();
        at = from * Sound.Rate;
        presence = fadeIn > 0 || from > 0 ? 0 : 1;
        heard = -1;
        next = null;
        Ticket++;
        busy = true;
    }

    /// <summary>Adds this voice to a block of left and right samples.</summary>
    public void Mix(Span<float> block, float volume)
    {
        // The device may have stood still for a while: what was over by then would all begin at once.
        bool staysUnheard = heard < 0 && Command != VoiceCommand.Play;
        if (staysUnheard || !samples.IsReady)
        {
            if (Command == VoiceCommand.Stop)
                End();
            return;
        }
        float wanted = Volume * volume * strength / 32768;
        if (heard < 0)
            heard = wanted;
        float change = (wanted - heard) / (block.Length / 2);
        bool sounds = Command == VoiceCommand.Play || Command == VoiceCommand.Stop && next is { IsReady: false };
        float fade = (sounds ? 1 : -1) / (Fade * Sound.Rate);
        float pitch = Pitch;
        int channels = samples.Channels;
        int frames = samples.Length / channels;
        int right = channels - 1;

        for (int i = 0; i < block.Length; i += 2)
        {
            if (at >= frames)
            {
                if (!loop || frames == 0)
                {
                    End();
                    return;
                }
                at %= frames;
            }
            presence = Math.Clamp(presence + fade, 0, 1);
            if (presence == 0 && fade < 0)
            {
                if (Command == VoiceCommand.Stop)
                    End();
                return;
            }
            heard += change;
            float gain = heard * presence * (2 - presence);
            int here = (int)at;
            int next =
                here + 1 < frames ? here + 1
                : loop ? 0
                : here;
            float share = (float)(at - here);
            here *= channels;
            next *= channels;
            block[i] += gain * float.Lerp(samples[here], samples[next], share);
            block[i + 1] += gain * float.Lerp(samples[here + right], samples[next + right], share);
            at += pitch;
        }
    }

    void End()
    {
        samples.Close();
        busy = false;
    }
}
