/*
 * Copies a login reply into the save, so that the server's values take over. Take checks the
 * restore items before its first write, then sets account, currencies, chests and progress, and
 * leaves equipment and talents to TakeItems. Requests stands apart: its first read builds the
 * queue under the server user id held at that moment.
 */
using GameProtocol;

namespace Kilnheart;

// The answer of the game server to a login replaces the player's values.
public sealed partial class LocalSave
{
    /// <summary>Applies the whole answer, or nothing if a part is missing.</summary>
    public void Take(CRespUserLoginPacket data)
    {
        // Items are told apart by position alone, and those after the fifth are ignored. With four
        // or fewer nothing is written, so bLogined keeps its value too.
        if (data.m_arrayRestoreData is not [var keys, var normal, var large, var keyVideos, var battleVideos, ..])
        {
            SdkManager.Bugly_Report(
                "LocalSave_Login",
                $"a login reply with {data.m_arrayRestoreData.Length} restore items was refused"
            );
            return;
        }
        LogReply(data, keys);
        mGuideData.SetGameSystemMask(data.m_nGameSystemMask);
        SetServerUserID(data.m_nUserRawId);
        userInfo.bLogined = true;
        UserInfo_SetRebornCount(data.m_nBattleRebornCount);
        // The same count feeds the talent draw and, below, the talent price, whose count
        // Card_GetLevel returns.
        DropCard_Init((int)data.m_nTreasureRandomCount);
        mFakeCardCost.InitCount((int)data.m_nTreasureRandomCount);
        Chest(TimeBoxType.BoxChoose_DiamondNormal, normal);
        Chest(TimeBoxType.BoxChoose_DiamondLarge, large);
        UserInfo_SetKeyTime((long)keys.m_i64Timestamp);
        UserInfo_SetAdKeyCount(keyVideos.m_nMin);
        BattleAd_Set(battleVideos.m_nMin);
        UserInfo_Set(
            data.m_nCoins,
            data.m_nDiamonds,
            data.m_nExperince,
            keys.m_nMin,
            data.m_nLevel,
            data.m_nExtraNormalDiamondItem,
            data.m_nExtraLargeDiamondItem
        );
        // This can only raise the number: with 12 here and 10 in the reply, 12 stays.
        SaveExtra.InitTransID(data.m_nTransID);
        // The box count goes to the difficulty on show, the best level below to normal difficulty.
        Stage_InitNextID(data.m_nLayerBoxID);
        // Derives the open chapter from the level as well, but doesn't raise OnMaxLevelUpdate as
        // UpdateMaxLevel does.
        mStage.InitMaxLevel(data.m_nMaxLayer);
        mHarvest.init_last_time((long)data.GetHarvestTime);
        mShop.bRefresh = true;
        mEquip.bRefresh = true;
        TakeItems(data);
        SetUserInfoInit();

        void Chest(TimeBoxType type, CRestoreItem item)
        {
            Debugger.Log($"{type} time = {item.m_i64Timestamp}");
            UsserInfo_SetTimeBoxCount(type, item.m_nMin);
            SetTimeBoxTime(type, (long)item.m_i64Timestamp);
        }
    }

    /// <summary>
    /// Both kinds arrive in one array and are split by id: 999 is a talent, 1000 is equipment. Ids
    /// without a table row are dropped.
    /// </summary>
    void TakeItems(CRespUserLoginPacket data)
    {
        Debugger.Log($"arrayEquipItems : {data.m_arrayEquipData.Length}");
        var tables = LocalModelManager.Instance;
        Equip_Set([
            .. data.m_arrayEquipData.Where(item =>
                item.m_nEquipID > 999 && tables.Equip_equip.GetBeanById((int)item.m_nEquipID) != null
            ),
        ]);
        // Card_Set clears the talents first, so one that the reply lacks is gone afterwards.
        Card_Set([
            .. data.m_arrayEquipData.Where(item =>
                item.m_nEquipID <= 999 && tables.Skill_slotout.GetBeanById((int)item.m_nEquipID) != null
            ),
        ]);
    }

    static void LogReply(CRespUserLoginPacket data, CRestoreItem keys)
    {
        foreach (
            var (name, value) in new (string, object)[]
            {
                ("m_nCoins", data.m_nCoins),
                ("m_nDiamonds", data.m_nDiamonds),
                ("m_nExperince", data.m_nExperince),
                ("m_nLevel", data.m_nLevel),
                ("m_nMaxLayer", data.m_nMaxLayer),
                ("m_nUserRawId", data.m_nUserRawId),
                ("m_lHarvestTimestamp", data.GetHarvestTime),
                ("m_nExtraNormalDiamondItem", data.m_nExtraNormalDiamondItem),
                ("m_nExtraLargeDiamondItem", data.m_nExtraLargeDiamondItem),
                ("m_nLife", keys.m_nMin),
            }
        )
            Debugger.Log($"{name} : {value}");
        Debugger.Log("server time = " + data.GetServerTime);
    }

    /// <summary>Requests that could not be sent, from this start and from earlier ones.</summary>
    public NetCaches Requests
    {
        get
        {
            // TakeUp runs once, after the id is set; later reads get the same object.
            if (field != null)
                return field;
            field = new() { serveruserid = GetServerUserID() };
            field.TakeUp();
            return field;
        }
    }
}
