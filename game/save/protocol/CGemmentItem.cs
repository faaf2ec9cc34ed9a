namespace GameProtocol;

public sealed class CGemmentItem : Record
{
    public string m_nUniqueID = "";
    public ulong m_nRowID;
    public uint m_nGemID;
    public uint m_nStage;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nUniqueID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nGemID);
        wire.Field(ref m_nStage);
        CEquipmentItem.Cut(wire, ref m_nUniqueID);
    }
}
