using Engine.Assets;
using Engine.Audio;
using Workshop.Music;

namespace Workshop.Sounds;

/// Effects that can't be made, tones that clash, and music that is older than its score.
public sealed class SoundCheck : Check
{
    public override IEnumerable<string> Troubles() => Resources.Paths<Sound>().Select(Trouble).OfType<string>().Concat(MusicMaker.Troubles());

    static string? Trouble(string path)
    {
        try { Resources.Need(typeof(Sound), path); return null; }
        catch (Exception e) when (e is Flaw or InvalidDataException) { return e.Message; }
    }
}
