namespace Kilnheart;

/// <summary>
/// Something of the player's that is kept. Its public fields are saved, unless marked with [JsonIgnore]; of its
/// properties only those marked with [JsonInclude].
/// </summary>
public abstract class LocalSaveBase
{
    /// <summary>Has the file that holds this record written again, soon.</summary>
    public void Refresh() => OnRefresh();

    /// <summary>
    /// A record that hangs in <see cref="LocalSave.SaveData"/> is written with it and needs no more than this.
    /// </summary>
    public virtual void OnRefresh() => LocalSave.Instance.DoThreadSave(LocalSave.EThreadWriteType.eLocal);
}
