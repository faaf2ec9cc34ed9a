/*
 * Holds one sound's settings as plain values, without checking them: texts start empty rather than
 * null, numbers at 0 and flags at false.
 */
namespace Kilnheart;

/// <summary>How the toolkit plays one sound.</summary>
public sealed class UDataSoundProp : UDataBase
{
    public string group { get; set; } = "";
    public string scene { get; set; } = "";
    public string sndName { get; set; } = "";
    public bool loop { get; set; }
    public bool preload { get; set; }
    public int priority { get; set; }
    public float volume { get; set; }
    public int minDistance { get; set; }
    public int maxDistance { get; set; }
}
