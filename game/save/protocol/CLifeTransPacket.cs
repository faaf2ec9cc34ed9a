namespace GameProtocol;

public sealed class CLifeTransPacket : CProtocolBase
{
    public enum eLifeTransType
    {
        ETransSpendLife = 1,
        ETransDiamondToLife,
        ETransCoinToPotion,
        ETransDiamondToPotion,
        ETransDiamondToRevival,
        EInvalidType,
    }

    public uint m_nTransID;
    public ushort m_nMaterial;
    public byte m_nType;
    public override ushort GetMsgType => MessageType.MSG_REQ_LIFE_TRANS;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nMaterial);
        wire.Field(ref m_nType);
    }
}
