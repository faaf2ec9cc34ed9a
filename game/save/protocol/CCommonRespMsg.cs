namespace GameProtocol;

/// <summary>How a request went: 0 and 1 are good, every other number is a failure.</summary>
public sealed class CCommonRespMsg : Reply
{
    public const short MSG_RESPONSE_OK = 0;
    public const short MSG_RESP_DATA_EXIST = 1;
    public const short MSG_SELECT_DATA_FAILED = 2;
    public const short MSG_EXPIRED_LOGIN_INFO = 5;
    public const short MSG_USER_LOGIN_FAILED = 6;
    public const short MSG_ARG_INVALID = 7;
    public const short MSG_NOT_ENOUGH_CURRENCY = 8;
    public const short MSG_NOT_ENOUGH_EXP_UPGRADE = 9;
    public const short MSG_NOT_ENOUGH_MATERIAL = 10;
    public const short MSG_NOT_ENOUGH_LIFE = 11;
    public const short MSG_CLIENT_JSON_FORMAT_FAILED = 12;
    public const short MSG_APP_VERSION_TOO_LOW = 16;
    public const short MSG_FORMAT_ERROR = -1;
    public const short MSG_REGEX_ERROR = -2;
    public const short MSG_THREADING_DATABASE_FAILED = -3;
    public const short MSG_STORE_RESULT_FAILED = -4;
    public const short MSG_BAD_LEXICAL_EXCEPTION = -5;
    public const short MSG_COLUMN_UNEXPECTED = -6;
    public const short MSG_SQL_FETCH_FAILED = -7;
    public const short MSG_SQL_QUERY_FAILED = -8;
    public const short MSG_COMMIT_DATA_FAILED = -9;
    public const short MSG_INTERNAL_ARG_FAILED = -10;
    public const short MSG_WRONG_NUM_COL_FIELDS = -11;
    public const short MSG_INSERT_DATA_FAILED = -12;
    public const short MSG_UPDATE_DATA_FAILED = -13;
    public const short MSG_DELETE_DATA_FAILED = -14;
    public const short MSG_BASE64_ENCODE_FAILED = -16;
    public const short MSG_INTERNAL_JSON_LOADS_FAILED = -17;
    public const short MSG_PARSE_STRING_VALUE_FAILED = -18;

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
