namespace Kilnheart;

/// Something of the player's that is kept. Its public fields are saved, unless marked with [JsonIgnore]; of its properties only
/// those marked with [JsonInclude].
public abstract class LocalSaveBase
{
    /// Has the file that holds this record written again, soon.
    public void Refresh() => OnRefresh();
    public abstract void OnRefresh();
}
