namespace GameProtocol;

public sealed class CEquipmentItem : Record
{
    public string m_nUniqueID = "";

    /// <summary>The server's row; 0 for a new item.</summary>
    public ulong m_nRowID;
    public uint m_nEquipID;
    public uint m_nLevel;
    public uint m_nFragment;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nUniqueID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nEquipID);
        wire.Field(ref m_nLevel);
        wire.Field(ref m_nFragment);
        Cut(wire, ref m_nUniqueID);
    }

    /// <summary>Shortens an id from outside to the length of the game's own.</summary>
    internal static void Cut(Wire wire, ref string id)
    {
        const int IdLength = 37;
        if (wire.Reading && id.Length > IdLength)
            id = id[..IdLength];
    }
}
