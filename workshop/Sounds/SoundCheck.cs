using Engine.Audio;
using Workshop.Music;

namespace Workshop.Sounds;

/// Effects that can't be made, tones that clash, and music that is older than its score.
public sealed class SoundCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<Sound>().Concat(MusicMaker.Troubles());
}
