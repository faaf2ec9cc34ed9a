namespace GameProtocol;

public sealed class CItemUpgarde : CProtocolBase
{
    public uint m_nTransID;
    public ulong m_nRowID;
    public uint m_nCoins;
    public uint m_nDiamonds;
    public CMaterialItem[] arrayItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_UPGRADE;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
        wire.List(ref arrayItems);
    }
}
