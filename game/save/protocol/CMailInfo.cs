namespace GameProtocol;

/// <summary>A mail. The player's mailbox keeps it too.</summary>
public sealed class CMailInfo : Record
{
    public enum eMailType
    {
        ENormalMailType = 1,
        EReimburseMailType,
        eForcePopType,
        EInvalidMailType,
    }

    public bool IsReaded;
    public bool IsGot;
    public string m_nMailID = "";
    public string m_strTitle = "";
    public string m_strContent = "";
    public string m_strReward = "";
    public ushort m_nMailType;
    public ulong m_i64PubTime;
    public ushort m_nCoins;
    public ushort m_nDiamond;
    public bool m_bIsReaded;
    public bool m_bIsGot;

    public bool IsHaveReward =>
        m_nMailType == (int)eMailType.EReimburseMailType
        && (m_nCoins > 0 || m_nDiamond > 0 || !string.IsNullOrEmpty(m_strReward));
    public bool IsShowRed => !IsReaded || IsHaveReward && !IsGot;

    public bool checkValid() => m_nMailType < (int)eMailType.EInvalidMailType;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nMailID);
        wire.Field(ref m_strTitle);
        wire.Field(ref m_strContent);
        wire.Field(ref m_nMailType);
        wire.Field(ref m_i64PubTime);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamond);
        wire.Field(ref m_strReward);
    }
}
