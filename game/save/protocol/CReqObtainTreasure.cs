/*
 * Reports a treasure by transaction ID, coins and exactly one equipment item, which is written in
 * place with no count before it.
 */
namespace GameProtocol;

public sealed class CReqObtainTreasure : CProtocolBase
{
    public uint m_nTransID;
    public uint m_nCoin;
    public CEquipmentItem m_stTreasureItems = new();
    public override ushort GetMsgType => MessageType.MSG_REQ_OBTAIN_TREASURE;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nCoin);
        wire.Record(ref m_stTreasureItems);
    }
}
