namespace GameProtocol;

// Parts of messages. Their names and those of their fields are shared with the server.

public sealed class CEquipmentItem : Record
{
    public string m_nUniqueID = "";

    /// <summary>The server's row; 0 for a new item.</summary>
    public ulong m_nRowID;
    public uint m_nEquipID,
        m_nLevel,
        m_nFragment;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nUniqueID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nEquipID);
        wire.Field(ref m_nLevel);
        wire.Field(ref m_nFragment);
        Cut(wire, ref m_nUniqueID);
    }

    // The game's own ids are never longer.
    internal static void Cut(Wire wire, ref string id)
    {
        if (wire.Reading && id.Length > 37)
            id = id[..37];
    }
}

public sealed class CGemmentItem : Record
{
    public string m_nUniqueID = "";
    public ulong m_nRowID;
    public uint m_nGemID,
        m_nStage;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nUniqueID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nGemID);
        wire.Field(ref m_nStage);
        CEquipmentItem.Cut(wire, ref m_nUniqueID);
    }
}

public sealed class CCampgoodItem : Record
{
    public uint m_nCampgoodID,
        m_nFragment;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nCampgoodID);
        wire.Field(ref m_nFragment);
    }
}

public sealed class CMaterialItem : Record
{
    public uint m_nEquipID,
        m_nMaterial;

    protected internal override void Fields(Wire wire)
    {
        wire.Field(ref m_nEquipID);
        wire.Field(ref m_nMaterial);
    }
}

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

    public bool IsReaded,
        IsGot;
    public string m_nMailID = "",
        m_strTitle = "",
        m_strContent = "",
        m_strReward = "";
    public ushort m_nMailType;
    public ulong m_i64PubTime;
    public ushort m_nCoins,
        m_nDiamond;
    public bool m_bIsReaded,
        m_bIsGot;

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

/// <summary>Something that fills up with time, as the server counts it.</summary>
public sealed class CRestoreItem : Record
{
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
