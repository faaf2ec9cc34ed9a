namespace GameProtocol;

public sealed class CCampgoodItem : Record
{
    public uint m_nCampgoodID;
    public uint m_nFragment;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nCampgoodID);
        wire.Field(ref m_nFragment);
    }
}
