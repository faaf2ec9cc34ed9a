namespace GameProtocol;

public sealed class CDiamondToCoin : CProtocolBase
{
    public uint m_nTransID;
    public uint m_nCoins;
    public uint m_nDiamonds;
    public override ushort GetMsgType => MessageType.MSG_REQ_DIAMOND_TO_COIN;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
    }
}
