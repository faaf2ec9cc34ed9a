/*
 * One entry of the login reply's restore list, always twelve bytes on the wire: 2 + 2 + 8.
 */
namespace GameProtocol;

/// <summary>Something that fills up with time, as the server counts it.</summary>
public sealed class CRestoreItem : Record
{
    /// <summary>
    /// Places in CRespUserLoginPacket.m_arrayRestoreData. The record itself carries no kind, so the
    /// order here must match the server's.
    /// </summary>
    public enum EItemIndex
    {
        ELifeItemIndex,
        ENormalDiamondItemIndex,
        ELargeDiamondItemIndex,
        EAdGetLifeItemIndex,
        EAdGetLuckyItemIndex,
        EInvalidItemIndex,
    }

    public short m_nMin;
    public ushort m_nMax;
    public ulong m_i64Timestamp;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nMin);
        wire.Field(ref m_nMax);
        wire.Field(ref m_i64Timestamp);
    }
}
