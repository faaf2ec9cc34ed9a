using Kilnheart;

namespace GameProtocol;

public sealed class CUserLoginPacket : CProtocolBase
{
    public override ushort GetMsgType => MessageType.MSG_REQ_USER_LOGIN;
}

public sealed class CTruncateUser : CProtocolBase
{
    public override ushort GetMsgType => MessageType.MSG_REQ_TRUNCATE_USER;
}

public sealed class CReqAnnonceMailList : CProtocolBase
{
    public string m_nLastMailID = "";
    public override ushort GetMsgType => MessageType.MSG_REQ_MAIL_LIST;

    protected override void Fields(Wire wire) => wire.Field(ref m_nLastMailID);
}

/// <summary>What the player was given, or has spent.</summary>
public sealed class CReqItemPacket : CProtocolBase
{
    public enum eItemType
    {
        EBattleType = 1,
        ETimeType,
        ELevelType,
        ELayerType,
        EDiamondType,
        EMailType,
        EDiamondToCoinType,
        EItemUpgrade,
        EEquipItemTrans,
        EDiamondToLifeTrans,
        ECoinToPotionTrans,
        EDiamondToPotionTrans,
        EObtainTreasureTrans,
        EEquipCompositeTrans = 16,
        EGameHarvestType,
        EAdGetLifeType,
        EAdGetLuckyType,
        EInvalidType,
    }

    public uint m_nTransID;
    public ushort m_nPacketType,
        m_nFromType;
    public ulong m_nExtraInfo;
    public uint m_nCoinAmount,
        m_nDiamondAmount;
    public ushort m_nLife,
        m_nExperince;
    public CEquipmentItem[] arrayEquipItems = [];
    public ushort m_nNormalDiamondItem,
        m_nLargeDiamondItem,
        m_nRebornCount;

    /// <summary>These two stay on the device.</summary>
    public CGemmentItem[] arrayGemItems = [];
    public CCampgoodItem[] arrayCampgoodItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_PACKET;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nPacketType);
        wire.Field(ref m_nFromType);
        wire.Field(ref m_nExtraInfo);
        wire.Field(ref m_nCoinAmount);
        wire.Field(ref m_nDiamondAmount);
        wire.Field(ref m_nLife);
        wire.Field(ref m_nExperince);
        wire.List(ref arrayEquipItems);
        wire.Field(ref m_nNormalDiamondItem);
        wire.Field(ref m_nLargeDiamondItem);
        wire.Field(ref m_nRebornCount);
    }

    /// <summary>Gives the player the currencies. isShow: the currency bar shows them at once.</summary>
    public void AddCurrency(bool isShow)
    {
        var save = LocalSave.Instance;
        if (m_nDiamondAmount != 0)
            save.Modify_Diamond(m_nDiamondAmount, isShow);
        if (m_nCoinAmount != 0)
            save.Modify_Gold(m_nCoinAmount, isShow);
        if (m_nLife != 0)
            save.Modify_Key(m_nLife, true);
        if (m_nRebornCount != 0)
            save.Modify_RebornCount(m_nRebornCount);
        if (m_nNormalDiamondItem != 0)
            save.Modify_DiamondExtraCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal, m_nNormalDiamondItem);
        if (m_nLargeDiamondItem != 0)
            save.Modify_DiamondExtraCount(LocalSave.TimeBoxType.BoxChoose_DiamondLarge, m_nLargeDiamondItem);
    }
}

public sealed class CItemUpgarde : CProtocolBase
{
    public uint m_nTransID;
    public ulong m_nRowID;
    public uint m_nCoins,
        m_nDiamonds;
    public CMaterialItem[] arrayItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_UPGRADE;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nRowID);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
        wire.List(ref arrayItems);
    }
}

public sealed class CDiamondToCoin : CProtocolBase
{
    public uint m_nTransID,
        m_nCoins,
        m_nDiamonds;
    public override ushort GetMsgType => MessageType.MSG_REQ_DIAMOND_TO_COIN;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nCoins);
        wire.Field(ref m_nDiamonds);
    }
}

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
    public ushort m_nCoins,
        m_nDiamonds;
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

public sealed class CReqObtainTreasure : CProtocolBase
{
    public uint m_nTransID,
        m_nCoin;
    public CEquipmentItem m_stTreasureItems = new();
    public override ushort GetMsgType => MessageType.MSG_REQ_OBTAIN_TREASURE;

    protected override void Fields(Wire wire)
    {
        wire.Field(ref m_nTransID);
        wire.Field(ref m_nCoin);
        wire.Record(ref m_stTreasureItems);
    }
}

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

public sealed class CReqSyncGameSystemMask : CProtocolBase
{
    public CCommonRespMsg m_syncMsg = new();
    public override ushort GetMsgType => MessageType.MSG_SYNC_GAME_SYSTEM_MASK;

    protected override void Fields(Wire wire) => wire.Record(ref m_syncMsg);
}
