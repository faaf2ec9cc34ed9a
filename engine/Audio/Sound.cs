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

    // An effect whose pitch differs by 5 % from play to play differs by 2 dB in loudness.
    const float StrengthPerPitch = 4;

    /// <summary>A decoded piece takes 33 MB on the disk. A run needs three: of the menu, the fights and the bosses.</summary>
    const int PiecesKept = 4;

    const string Under = "Sound/";

    readonly Samples[] takes;
    readonly Lazy<BuiltFile>? music;
    readonly float[] sections = [];
    readonly float vary;
    readonly Random random = new();
    int last;

    static Sound()
    {
        Resources.Reader("sounds", ".sound", file => new Sound(file, Synth.Read(file)), under: "Sound");
        Resources.Reader("music", ".ogg", file => new Sound(file), under: "Sound/BG");
    }

    Sound(string file, (short[][] Takes, float Vary) effect)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        takes = Array.ConvertAll(effect.Takes, take => new Samples(take));
        vary = effect.Vary;
        Seconds = takes.Max(samples => samples.Length) / (float)Rate;
    }

    Sound(string file)
    {
        Name = Path.GetFileNameWithoutExtension(file);
        takes = [];
        music = new(() => Decoded(file));
        Seconds = OggInfo.LengthOf(file);
        sections = OggInfo.SectionsOf(file);
    }

    /// <summary>
    /// Whether an effect can be loaded at once. If not, it is made meanwhile, and the running game goes on without it.
    /// </summary>
    public static bool IsAtHand(string path) =>
        !path.StartsWith(Under)
        || ContentFiles.Find("sounds", path[Under.Length..], ".sound") is not { } file
        || Synth.IsAtHand(file);

    /// <summary>For each effect, work that puts it on the disk for whoever loads it later. From any thread.</summary>
    public static IEnumerable<Action> EffectsToPrepare() =>
        ContentFiles
            .In("sounds", ".sound")
            .Select(path => (Action)(() => Synth.Read(ContentFiles.Find("sounds", path, ".sound")!)));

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

    /// <summary>Music that will be heard soon is decoded beside the game, so that it can begin at once.</summary>
    public void Prepare()
    {
        if (music != null && Mixer.Heard)
            Task.Run(() => OpenOrSilence(music).Dispose());
    }

    /// <summary>Where music that was left at that second goes on: with its next section.</summary>
    public float SectionAfter(float seconds) => Array.Find(sections, start => start > seconds);

    public int Takes => Math.Max(1, takes.Length);

    /// <summary>The samples of one take, its channels side by side: for measuring.</summary>
    public (short[] Samples, int Channels) Recording(int take = 0)
    {
        var samples = music == null ? takes[take] : new Samples();
        if (music != null)
            samples.Attach(music.Value.Open());
        short[] all = [.. Enumerable.Range(0, samples.Length).Select(index => samples[index])];
        samples.Close();
        return (all, samples.Channels);
    }

    /// <summary>
    /// Effects come in several takes, so that no two in a row are the same. Music is opened beside the game.
    /// </summary>
    internal Samples NextTake()
    {
        if (music != null)
            return OpenBeside(music);
        if (takes.Length > 1)
            last = (last + random.Next(1, takes.Length)) % takes.Length;
        return takes[last];
    }

    internal float NextPitch() => SynthLayer.Differ(random, vary);

    internal float NextStrength() => SynthLayer.Differ(random, StrengthPerPitch * vary);

    static BuiltFile Decoded(string file) =>
        new("music 1", File.ReadAllBytes(file), () => SoundDevice.Decode(File.ReadAllBytes(file)));

    Samples OpenBeside(Lazy<BuiltFile> decoded)
    {
        var samples = new Samples();
        Task.Run(() => samples.Attach(OpenOrSilence(decoded)));
        return samples;
    }

    Stream OpenOrSilence(Lazy<BuiltFile> decoded)
    {
        try
        {
            lock (decoded) // whoever plays it while it is prepared waits for that
            {
                var opened = decoded.Value.Open();
                decoded.Value.DeleteOthers(PiecesKept);
                return opened;
            }
        }
        catch (Exception e)
        {
            MainThread.Post(() => Log.Once($"The music \"{Name}\" can't be played: {e.Message}"));
            return Stream.Null;
        }
    }

    public override string ToString() => Name;
}
