namespace GameProtocol;

public sealed class CMaterialItem : Record
{
    public uint m_nEquipID;
    public uint m_nMaterial;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nEquipID);
        wire.Field(ref m_nMaterial);
    }
}
