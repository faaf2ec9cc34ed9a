namespace GameProtocol;

public sealed class CEquipTrans : CProtocolBase
{
    public enum eEquipTransType
    {
        ETransBuyType = 1,
        ETransSellType,
        ETransInvalidType,
    }

    public uint m_nTransID;
    public CEquipmentItem m_stEquipItem = new();
    public ushort m_nCoins;
    public ushort m_nDiamonds;
    public byte m_nType;

    public override ushort GetMsgType => MessageType.MSG_REQ_EQUIP_TRANS;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Record(ref m_stEquipItem);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
        wire.Field(ref m_nType);
    }
}
