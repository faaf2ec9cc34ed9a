/*
 * Keys the windows: WindowTable maps a member to its row, and WindowUI looks that row up to open
 * or close the window. For a member without a row ShowWindow logs an error and opens nothing,
 * while code that indexes windowClass directly throws. WindowExample.NameOf cuts nine characters
 * off the front of a name, so a new member needs a prefix of that length.
 */
namespace Kilnheart;

/// Every window by its number.
public enum WindowID
{
    /// <summary>
    /// Zero is the enum's default, so the currency fields of WindowUI start out as no window, and
    /// ShowWindow returns on it without logging.
    /// </summary>
    WindowID_Invaild = 0, WindowID_Main = 1, WindowID_GameOver = 2, WindowID_Battle = 3, WindowID_BoxChoose = 4, WindowID_Loading = 5,
    WindowID_Setting = 6, WindowID_ChangeAccount = 7, WindowID_Char = 8, WindowID_Mask = 9, WindowID_Guide = 10, WindowID_ChooseSkill = 11,
    WindowID_GameTurnTable = 12, WindowID_GameThree = 13, WindowID_EventAngel = 14, WindowID_EventBlackShop = 15, WindowID_EventFirstShop = 16,
    WindowID_EquipWear = 17, WindowID_EventChect1 = 18, WindowID_EventDemon = 19, WindowID_BattleLoad = 20, WindowID_UnlockStage = 21,
    WindowID_PopWindow = 22, WindowID_Active = 23, WindowID_Pause = 24, WindowID_Rate = 25, WindowID_Currency = 26, WindowID_EquipInfo = 27,
    /// <summary>
    /// WindowUI.NameOf gives both currency bars here the mediator name of WindowID_Currency, so
    /// IsWindowOpened answers alike for all three.
    /// </summary>
    WindowID_CurrencyEquip = 28, WindowID_GoldBuy = 29, WindowID_KeyBuy = 30, WindowID_EquipCombine = 31, WindowID_CurrencyBattleKey = 32,
    WindowID_LevelUp = 33, WindowID_RewardShow = 34, WindowID_EventRewardTurn = 35, WindowID_Login = 36, WindowID_Card = 37,
    WindowID_EquipCombineUp = 38, WindowID_AdHarvest = 39, WindowID_BoxOpen = 40, WindowID_CardLevelUp = 41, WindowID_Challenge = 42,
    WindowID_BoxOpenOne = 43, WindowID_Achieve = 44, WindowID_Mail = 45, WindowID_MailInfo = 46, WindowID_Shop = 47, WindowID_ShopSingle = 48,
    WindowID_SettingDebug = 49, WindowID_Language = 50, WindowID_Producer = 51, WindowID_CheckBattleIn = 52, WindowID_RewardSimple = 53,
    WindowID_StageList = 54, WindowID_LevelBox = 55, WindowID_StageBox = 56, WindowID_NetDoing = 57, WindowID_BattleReborn = 58,
    WindowID_GoldBuyActive = 60, WindowID_EventFirstGold = 61, WindowID_LayerBox = 62, WindowID_VideoPlay = 63, WindowID_EquipBuyInfo = 64,
    WindowID_ForceUpdate = 65, WindowID_PopWindowOne = 66, WindowID_TestNotice = 67, WindowID_BuyGoldSure = 68, WindowID_BattleAchieve = 69,
    WindowID_EventAdTurnTable = 70, WindowID_BoxOpenSingle = 71, WindowID_ServerAssert = 72, WindowID_AdInside = 73, WindowID_VideoReward = 74,
    /// <summary>
    /// The numbers have gaps, here 75 to 77, 79 and 80, so a member's position doesn't give its
    /// value.
    /// </summary>
    WindowID_7Days = 78, WindowID_FirstAd = 81, WindowID_RoleSetting = 82, WindowID_EquipSold = 83, WindowID_SelectChapter = 84,
    WindowID_Mercenary = 85, WindowID_GemChoose = 86, WindowID_CampRoleDetail = 87, WindowID_CampDonate = 88, WindowID_CampExchange = 89,
    WindowID_CampPromotion = 90, WindowID_CampSkillLearn = 91, WindowID_CampGift = 92, WindowID_MainSetting = 93, WindowID_CampMission = 94,
    WindowID_CampDefine = 95, WindowID_CampGuard = 96, WindowID_ItemInfo = 97, WindowID_ItemUseInfo = 98, WindowID_WorldRank = 99,
    WindowID_EventPoorUI = 100, WindowID_VideoMission = 101, WindowID_PopUnlockRoleWindow = 104, WindowID_SkillDetail = 105,
    /// <summary>
    /// WindowId_ is as long as WindowID_, so NameOf still yields "DownloadProcess".
    /// </summary>
    WindowID_ExChangeUI = 106, WindowID_BoxDetailUI = 107, WindowId_DownloadProcess = 108, WindowID_MercenaryLevelUp = 109, WindowID_Power = 110,
    /// <summary>
    /// ShowWindow sets eGaming before it opens WindowID_HangUp, whose Run row would otherwise be
    /// refused in the menu.
    /// </summary>
    WindowID_UnlockTreasure = 111, WindowID_VideoUnLock = 112, WindowID_Achivement = 113, WindowID_DiamondLacked = 114, WindowID_HangUp = 115,
    WindowID_FirstHangUp = 116, WindowID_HangUpAssist = 117, WindowID_FirstHangUpReward = 118, WindowID_HangUpFast = 119,
    WindowID_HangUpChallenge = 120, WindowID_HangUpChallengeBattle = 121
}
