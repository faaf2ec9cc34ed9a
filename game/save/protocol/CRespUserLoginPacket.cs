/*
 * Holds the reply to a login: three lists, then balances, progress, the access token and the user
 * ID. Restore and timestamp entries don't say what they are, so their place in the list tells it.
 * GetTime and GetRestore look them up by that place and cope with a list that is shorter than
 * expected.
 */
namespace GameProtocol;

/// <summary>All that the server knows of the player.</summary>
public sealed class CRespUserLoginPacket : Reply
{
    public CEquipmentItem[] m_arrayEquipData = [];
    public CRestoreItem[] m_arrayRestoreData = [];
    public CTimestampItem[] m_arrayTimestampData = [];
    public uint m_nTransID;
    public uint m_nCoins;
    public uint m_nDiamonds;
    public ushort m_nMaxLayer;
    public ushort m_nLayerBoxID;
    public ushort m_nLevel;
    public uint m_nExperince;
    public uint m_nTreasureRandomCount;
    public ushort m_nBattleRebornCount;
    public string m_strUserAccessToken = "";
    public ulong m_nUserRawId;
    public ushort m_nExtraNormalDiamondItem;
    public ushort m_nExtraLargeDiamondItem;
    public long m_nGameSystemMask;

    /// <summary>0 where there is none.</summary>
    public ulong GetTime(int type) =>
        type >= 0 && type < m_arrayTimestampData.Length ? m_arrayTimestampData[type].m_i64Timestamp : 0;

    /// <summary>
    /// The enum value is the place in the list: ECurSrvItemIndex is 0, so this is the first
    /// timestamp, or 0 if the list came empty.
    /// </summary>
    public ulong GetServerTime => GetTime((int)CTimestampItem.EItemIndex.ECurSrvItemIndex);
    public ulong GetHarvestTime => GetTime((int)CTimestampItem.EItemIndex.EHarvestItemIndex);

    /// <summary>
    /// Takes a CRestoreItem.EItemIndex as a number. Null when the list doesn't reach that far: with
    /// three entries, 2 gives the last one and 3 gives null.
    /// </summary>
    public CRestoreItem? GetRestore(int type) =>
        type >= 0 && type < m_arrayRestoreData.Length ? m_arrayRestoreData[type] : null;

    public override ushort GetMsgType => MessageType.MSG_REQ_USER_LOGIN;

    protected internal override void Fields(Wire wire)
    {
        // The lists vary in length, so the fields behind them have no fixed offset and can only be
        // reached by reading the lists first.
        wire.List(ref m_arrayEquipData);
        wire.List(ref m_arrayRestoreData);
        wire.List(ref m_arrayTimestampData);
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
        wire.Field(ref m_nMaxLayer);
        wire.Field(ref m_nLayerBoxID);
        wire.Field(ref m_nLevel);
        wire.Field(ref m_nExperince);
        wire.Field(ref m_nTreasureRandomCount);
        wire.Field(ref m_nBattleRebornCount);
        wire.Field(ref m_strUserAccessToken);
        wire.Field(ref m_nUserRawId);
        wire.Field(ref m_nExtraNormalDiamondItem);
        wire.Field(ref m_nExtraLargeDiamondItem);
        wire.Field(ref m_nGameSystemMask);
    }
}
