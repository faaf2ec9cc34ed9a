namespace Kilnheart;

public enum EntityState
{
    Normal,

    /// <summary>Being knocked back.</summary>
    Hitted,
    Dead,
}
