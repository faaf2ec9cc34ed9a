using Engine.Assets;
using Engine.Platform;
using Engine.Steps;

namespace Engine.Audio;

/// <summary>
/// One effect or one piece of music: Resources.Load&lt;Sound&gt;("Sound/..."). Its length is the same with and without
/// a sound device.
/// </summary>
public sealed class Sound
{
    /// <summary>Samples a second of everything that is heard.</summary>
    public const int Rate = 44100;

    readonly Samples[] takes;
    readonly string? music;
    readonly float vary;
    readonly WeakReference<Samples?> decoded = new(null);
    readonly Random random = new();
    int last;

    static Sound()
    {
        Resources.Reader("sounds", ".sound", file => new Sound(file, Synth.Read(file)), under: "Sound");
        Resources.Reader("music", ".ogg", file => new Sound(file), under: "Sound/BG");
    }

    Sound(string file, (Samples[] Takes, float Vary) effect)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        takes = effect.Takes;
        vary = effect.Vary;
        Seconds = takes.Max(t => t.Data!.Length) / (float)Rate;
    }

    Sound(string file)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        takes = [];
        music = file;
        Seconds = OggLength.Of(file);
    }

    public string Name { get; }
    public float Seconds { get; }

    /// <summary>
    /// Plays once, over whatever else is heard. Nothing to hold on to; for more control use a Speaker.
    /// </summary>
    public void Play(float volume = 1, float pitch = 1)
    {
        if (volume > 0)
            Mixer.Start(this, volume, pitch);
    }

    public int Takes => Math.Max(1, takes.Length);

    /// <summary>
    /// The samples of one take, its channels side by side: for measuring. Music is decoded at each call.
    /// </summary>
    public (short[] Samples, int Channels) Recording(int take = 0) =>
        music == null ? (takes[take].Data!, 1) : (SoundDevice.Decode(File.ReadAllBytes(music)), 2);

    /// <summary>
    /// Effects come in several takes, so that no two in a row are the same. Music is decoded beside the game and
    /// kept only as long as it is heard.
    /// </summary>
    internal Samples NextTake()
    {
        if (music != null)
            return decoded.TryGetTarget(out var ready) ? ready : DecodeBeside(music);
        if (takes.Length > 1)
            last = (last + random.Next(1, takes.Length)) % takes.Length;
        return takes[last];
    }

    Samples DecodeBeside(string file)
    {
        var samples = new Samples(2);
        decoded.SetTarget(samples);
        Task.Run(() => Decode(samples, file));
        return samples;
    }

    internal float NextPitch() => 1 + vary * (random.NextSingle() * 2 - 1);

    static void Decode(Samples into, string file)
    {
        try
        {
            into.Data = SoundDevice.Decode(File.ReadAllBytes(file));
        }
        catch (Exception e)
        {
            into.Data = [];
            Posted.Post(() => Log.Once($"{file} can't be played: {e.Message}"));
        }
    }

    public override string ToString() => Name;
}
