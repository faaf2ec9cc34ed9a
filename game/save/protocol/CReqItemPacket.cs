/*
 * Carries a change in the player's goods to the server, and can also credit its currencies to the
 * local save. Fields sets the layout of the body, while AddCurrency hands some of the same amounts
 * to LocalSave. Neither calls the other, and AddCurrency leaves out experience and equipment,
 * which have to be credited elsewhere if they are wanted.
 */
using Kilnheart;

namespace GameProtocol;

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
        /// <summary>
        /// Set by hand: EObtainTreasureTrans is 13, so 14 and 15 have no name, and the members
        /// below count on from 17.
        /// </summary>
        EEquipCompositeTrans = 16,
        EGameHarvestType,
        EAdGetLifeType,
        EAdGetLuckyType,
        EInvalidType,
    }

    public uint m_nTransID;
    public ushort m_nPacketType;
    public ushort m_nFromType;
    public ulong m_nExtraInfo;
    public uint m_nCoinAmount;
    public uint m_nDiamondAmount;
    public ushort m_nLife;
    public ushort m_nExperince;
    public CEquipmentItem[] arrayEquipItems = [];
    public ushort m_nNormalDiamondItem;
    public ushort m_nLargeDiamondItem;
    public ushort m_nRebornCount;

    // Gems and camp goods stay on the device.
    public CGemmentItem[] arrayGemItems = [];
    public CCampgoodItem[] arrayCampgoodItems = [];

    public override ushort GetMsgType => MessageType.MSG_REQ_ITEM_PACKET;

    /// <summary>
    /// The body holds no field names, so this order and these widths are the format. Moving a line
    /// or changing a type shifts every value after it for the reader.
    /// </summary>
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
        // Goes out as a 16-bit count and then the items; more than 65,535 of them make the checked
        // cast in Wire.List throw.
        wire.List(ref arrayEquipItems);
        wire.Field(ref m_nNormalDiamondItem);
        wire.Field(ref m_nLargeDiamondItem);
        wire.Field(ref m_nRebornCount);
    }

    /// <summary>Gives the player the currencies.</summary>
    /// <param name="isShow">The currency bar shows gold and diamonds at once.</param>
    public void AddCurrency(bool isShow)
    {
        var save = LocalSave.Instance;
        // A zero amount makes no call at all, here and below, so LocalSave is only touched for
        // what the packet really carries.
        if (m_nDiamondAmount != 0)
            save.Modify_Diamond(m_nDiamondAmount, isShow);
        if (m_nCoinAmount != 0)
            save.Modify_Gold(m_nCoinAmount, isShow);
        if (m_nLife != 0)
            save.Modify_Key(m_nLife, over: true);
        if (m_nRebornCount != 0)
            save.Modify_RebornCount(m_nRebornCount);
        if (m_nNormalDiamondItem != 0)
            save.Modify_DiamondExtraCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal, m_nNormalDiamondItem);
        if (m_nLargeDiamondItem != 0)
            save.Modify_DiamondExtraCount(LocalSave.TimeBoxType.BoxChoose_DiamondLarge, m_nLargeDiamondItem);
    }
}
