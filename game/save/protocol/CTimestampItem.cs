/*
 * A single 64-bit time, whose meaning comes from its place in the login reply's list.
 */
namespace GameProtocol;

public sealed class CTimestampItem : Record
{
    public enum EItemIndex
    {
        ECurSrvItemIndex,
        EHarvestItemIndex,
        EInvalidItemIndex,
    }

    public ulong m_i64Timestamp;

    protected internal override void Fields(Wire wire) => wire.Field(ref m_i64Timestamp);
}
