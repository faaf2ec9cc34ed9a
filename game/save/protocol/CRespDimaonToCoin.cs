/*
 * Reply to a diamond-to-coin exchange: two 32-bit amounts, coins first, eight bytes in all.
 */
namespace GameProtocol;

public sealed class CRespDimaonToCoin : Reply
{
    public uint m_nCoins;
    public uint m_nDiamonds;
    public override ushort GetMsgType => MessageType.MSG_REQ_DIAMOND_TO_COIN;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
    }
}
