using GameProtocol;

namespace Kilnheart;

// The login at the game server, whose answer replaces the player's values. Without a server only the callbacks run.
public sealed partial class LocalSave
{
    public void DoLogin_Start(Action? callback = null) =>
        SdkManager.Login(_ =>
            DoLogin(
                SendType.eUDP,
                () =>
                {
                    Debugger.Log("====DoLogin_Start DoLogin callback");
                    callback?.Invoke();
                }
            )
        );

    public void DoLogin(SendType sendType, Action? callback) =>
        NetManager.SendInternal(
            new CUserLoginPacket(),
            sendType,
            response =>
            {
                var data = response.IsSuccess ? response.data as CRespUserLoginPacket : null;
                bool another = data != null && userInfo.ServerUserID != 0 && userInfo.ServerUserID != data.m_nUserRawId;
                DoLoginCallBack(
                    data,
                    another
                        ? () =>
                        {
                            callback?.Invoke();
                            WindowUI.ReOpenMain();
                        }
                        : callback
                );
            }
        );

    public void DoLoginCallBack(CRespUserLoginPacket? data, Action? callback)
    {
        if (data != null)
            Take(data);
        callback?.Invoke();
        Mail.SendMail();
    }

    // Applies the whole answer, or nothing if a part is missing.
    void Take(CRespUserLoginPacket data)
    {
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
        SaveExtra.InitTransID(data.m_nTransID);
        Stage_InitNextID(data.m_nLayerBoxID);
        mStage.InitMaxLevel(data.m_nMaxLayer);
        mHarvest.init_last_time((long)data.GetHarvestTime);
        mShop.bRefresh = true;
        mEquip.bRefresh = true;
        TakeItems(data);
        GameLogic.Hold?.Guide.Init();
        SetUserInfoInit();

        void Chest(TimeBoxType type, CRestoreItem item)
        {
            Debugger.Log($"{type} time = {item.m_i64Timestamp}");
            UsserInfo_SetTimeBoxCount(type, item.m_nMin);
            SetTimeBoxTime(type, (long)item.m_i64Timestamp);
        }
    }

    void TakeItems(CRespUserLoginPacket data)
    {
        Debugger.Log($"arrayEquipItems : {data.m_arrayEquipData.Length}");
        var tables = LocalModelManager.Instance;
        Equip_Set([
            .. data.m_arrayEquipData.Where(item =>
                item.m_nEquipID > 999 && tables.Equip_equip.GetBeanById((int)item.m_nEquipID) != null
            ),
        ]);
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

    // ---- another account signs in on the device

    /// <summary>
    /// Signs in again, and asks the server whose account it is. The callback gets true for the one that plays; for
    /// another one false and that account's values. It isn't called without a server.
    /// </summary>
    public void TryLogin(Action<bool, CRespUserLoginPacket?> callback) =>
        SdkManager.TryLogin(
            (_, login) =>
            {
                SetUserTemp(login.userid ?? "", login.username ?? "");
                TryLoginServer(callback);
            }
        );

    public void TryLoginServer(Action<bool, CRespUserLoginPacket?> callback) =>
        NetManager.SendInternal(
            new CUserLoginPacket(),
            SendType.eUDP,
            response =>
            {
                if (!response.IsSuccess || response.data is not CRespUserLoginPacket data)
                    return;
                bool same = data.m_nUserRawId == userInfo.ServerUserID;
                callback(same, same ? null : data);
            }
        );
}
