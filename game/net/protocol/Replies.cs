using Kilnheart;

namespace GameProtocol;

/// <summary>How a request went: 0 and 1 are good, every other number is a failure.</summary>
public sealed class CCommonRespMsg : Reply
{
    public const short MSG_RESPONSE_OK = 0,
        MSG_RESP_DATA_EXIST = 1,
        MSG_SELECT_DATA_FAILED = 2,
        MSG_EXPIRED_LOGIN_INFO = 5,
        MSG_USER_LOGIN_FAILED = 6,
        MSG_ARG_INVALID = 7,
        MSG_NOT_ENOUGH_CURRENCY = 8,
        MSG_NOT_ENOUGH_EXP_UPGRADE = 9,
        MSG_NOT_ENOUGH_MATERIAL = 10,
        MSG_NOT_ENOUGH_LIFE = 11,
        MSG_CLIENT_JSON_FORMAT_FAILED = 12,
        MSG_APP_VERSION_TOO_LOW = 16,
        MSG_FORMAT_ERROR = -1,
        MSG_REGEX_ERROR = -2,
        MSG_THREADING_DATABASE_FAILED = -3,
        MSG_STORE_RESULT_FAILED = -4,
        MSG_BAD_LEXICAL_EXCEPTION = -5,
        MSG_COLUMN_UNEXPECTED = -6,
        MSG_SQL_FETCH_FAILED = -7,
        MSG_SQL_QUERY_FAILED = -8,
        MSG_COMMIT_DATA_FAILED = -9,
        MSG_INTERNAL_ARG_FAILED = -10,
        MSG_WRONG_NUM_COL_FIELDS = -11,
        MSG_INSERT_DATA_FAILED = -12,
        MSG_UPDATE_DATA_FAILED = -13,
        MSG_DELETE_DATA_FAILED = -14,
        MSG_BASE64_ENCODE_FAILED = -16,
        MSG_INTERNAL_JSON_LOADS_FAILED = -17,
        MSG_PARSE_STRING_VALUE_FAILED = -18;

    public ushort m_nStatusCode;
    public string m_strInfo = "";

    public override ushort GetMsgType => MessageType.MSG_RESP_RETURN_MESSAGE;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nStatusCode);
        wire.Field(ref m_strInfo);
    }

    public string dump() => $"MsgType: {GetMsgType}\r\nm_nStatusCode: {m_nStatusCode}";
}

public sealed class CRespItemPacket : Reply
{
    public CCommonRespMsg m_commMsg = new();
    public CEquipmentItem[] m_arrayEquipItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_PACKET;

    protected internal override void Fields(Wire wire)
    {
        wire.Record(ref m_commMsg);
        wire.List(ref m_arrayEquipItems);
    }

    /// <summary>The player gets what it brings; what can't be read is left out.</summary>
    public override void ReadFromStream(BinaryReader reader)
    {
        try
        {
            base.ReadFromStream(reader);
            LocalSave.Instance.SetEquips(this);
        }
        catch (Exception)
        {
            Debugger.Log("!!!!!!!!!!!!!!!!!!!! resp equips error");
            SdkManager.Bugly_Report("CRespItemPacket", "ReadFromStream error");
        }
    }
}

public sealed class CRespMailList : Reply
{
    public CMailInfo[] mailList = [];
    public override ushort GetMsgType => MessageType.MSG_RESP_MAIL_LIST;

    protected internal override void Fields(Wire wire) => wire.List(ref mailList);
}

public sealed class CRespDimaonToCoin : Reply
{
    public uint m_nCoins,
        m_nDiamonds;
    public override ushort GetMsgType => MessageType.MSG_REQ_DIAMOND_TO_COIN;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
    }
}

/// <summary>All that the server knows of the player.</summary>
public sealed class CRespUserLoginPacket : Reply
{
    public CEquipmentItem[] m_arrayEquipData = [];
    public CRestoreItem[] m_arrayRestoreData = [];
    public CTimestampItem[] m_arrayTimestampData = [];
    public uint m_nTransID,
        m_nCoins,
        m_nDiamonds;
    public ushort m_nMaxLayer,
        m_nLayerBoxID,
        m_nLevel;
    public uint m_nExperince,
        m_nTreasureRandomCount;
    public ushort m_nBattleRebornCount;
    public string m_strUserAccessToken = "";
    public ulong m_nUserRawId;
    public ushort m_nExtraNormalDiamondItem,
        m_nExtraLargeDiamondItem;
    public long m_nGameSystemMask;

    /// <summary>0 where there is none.</summary>
    public ulong GetTime(int type) =>
        type >= 0 && type < m_arrayTimestampData.Length ? m_arrayTimestampData[type].m_i64Timestamp : 0;

    public ulong GetServerTime => GetTime((int)CTimestampItem.EItemIndex.ECurSrvItemIndex);
    public ulong GetHarvestTime => GetTime((int)CTimestampItem.EItemIndex.EHarvestItemIndex);

    public CRestoreItem? GetRestore(int type) =>
        type >= 0 && type < m_arrayRestoreData.Length ? m_arrayRestoreData[type] : null;

    public override ushort GetMsgType => MessageType.MSG_REQ_USER_LOGIN;

    protected internal override void Fields(Wire wire)
    {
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
