namespace GameProtocol;

// Parts of messages. Their names and those of their fields are shared with the server.

public sealed class CEquipmentItem : Record
{
    public string m_nUniqueID = "";

    /// <summary>The server's row; 0 for a new item.</summary>
    public ulong m_nRowID;
    public uint m_nEquipID,
        m_nLevel,
        m_nFragment;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nUniqueID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nEquipID);
        wire.Field(ref m_nLevel);
        wire.Field(ref m_nFragment);
        Cut(wire, ref m_nUniqueID);
    }

    // The game's own ids are never longer.
    internal static void Cut(Wire wire, ref string id)
    {
        if (wire.Reading && id.Length > 37)
            id = id[..37];
    }
}
