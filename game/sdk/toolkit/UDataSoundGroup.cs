namespace Kilnheart;

/// <summary>Sounds of the toolkit that share a limit.</summary>
public sealed class UDataSoundGroup : UDataBase
{
    public int count { get; set; }
    public string path { get; set; } = "";
    public string info { get; set; } = "";
}
