namespace GameProtocol;

public sealed class CEquipCompositeTrans : CProtocolBase
{
    public uint m_nTransID;
    public CEquipmentItem[] m_arrCompositeInfo = [];
    public override ushort GetMsgType => MessageType.MSG_REQ_EQUIP_COMPOSITE_TRANS;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.List(ref m_arrCompositeInfo);
    }
}
