using Engine.Audio;
using Workshop.Music;

namespace Workshop.Sounds;

/// <summary>Effects that can't be made, tones that clash, and music that is older than its score.</summary>
public sealed class SoundCheck : Check
{
    public override IEnumerable<string> Troubles() => Unreadable<Sound>().Concat(MusicMaker.Troubles());
}
