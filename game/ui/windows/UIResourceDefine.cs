using static Kilnheart.WindowMediator.LayerType;

namespace Kilnheart;

/// <summary>What the window manager knows of each window. A new window adds its row here.</summary>
public static class UIResourceDefine
{
    /// <summary>Panels lie below it in the resources.</summary>
    public const string UIPrefabPath = "UIPanel/";

    /// <summary>
    /// ClassName: of its mediator. LayerType: on which layer its panel stands. isPop: it pops up in a frame of its own.
    /// State: 0 outside of runs, closed when a run begins; 1 in runs only, closed when the menu opens; 2 everywhere; 3
    /// everywhere, and kept in no list. stopsSteering: the run goes on beneath it, but the player can't reach the hero.
    /// </summary>
    public sealed record WindowData(
        string ClassName,
        WindowMediator.LayerType LayerType,
        int State,
        bool isPop = false,
        bool stopsSteering = false
    );

    /// <summary>
    /// The order counts: the menu reopens by closing windows in it, and the first row with a class name answers for it.
    /// </summary>
    public static readonly OrderedDictionary<WindowID, WindowData> windowClass = new()
    {
        [WindowID.WindowID_Main] = new("MainModuleMediator", eRoot, State: 0),
        [WindowID.WindowID_Battle] = new("BattleModuleMediator", eInGame, State: 1),
        [WindowID.WindowID_HangUp] = new("HangUpMediator", eRoot, State: 1),
        [WindowID.WindowID_FirstHangUp] = new("FirstHangUpMediator", eFront3, State: 0),
        [WindowID.WindowID_HangUpAssist] = new("HangUpAssistMediator", eRoot, State: 1),
        [WindowID.WindowID_FirstHangUpReward] = new("FirstHangUpRewardMediator", eRoot, State: 1),
        [WindowID.WindowID_HangUpFast] = new("HangUpFastMediator", eRoot, State: 1),
        [WindowID.WindowID_HangUpChallenge] = new("HangUpChallengeMediator", eRoot, State: 1),
        [WindowID.WindowID_HangUpChallengeBattle] = new("HangUpBattleMediator", eRoot, State: 0),
        [WindowID.WindowID_BoxChoose] = new("BoxChooseMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_GameOver] = new("GameOverModuleMediator", eInGame, State: 1),
        [WindowID.WindowID_Loading] = new("LoadingModuleMediator", eFrontMask, State: 0),
        [WindowID.WindowID_Setting] = new("SettingMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_ChangeAccount] = new("ChangeAccountMediator", eFrontMask, State: 2, isPop: true),
        [WindowID.WindowID_Char] = new("CharModuleMediator", eRoot, State: 0),
        [WindowID.WindowID_Mask] = new("MaskModuleMediator", eFrontMask, State: 2),
        [WindowID.WindowID_Guide] = new("GuideModuleMediator", eFront2, State: 0),
        [WindowID.WindowID_ChooseSkill] = new("ChooseSkillModuleMediator", eInGame, State: 1),
        [WindowID.WindowID_GameTurnTable] = new("GameTurnTableMediator", eInGame, State: 1),
        [WindowID.WindowID_GameThree] = new("GameThreeMediator", eInGame, State: 1),
        [WindowID.WindowID_EventAngel] = new("EventAngelMediator", eInGame, State: 1),
        [WindowID.WindowID_EventBlackShop] = new("EventBlackShopMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_EventFirstShop] = new("EventFirstShopMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_EventDemon] = new("EventDemonMediator", eInGame, State: 1),
        [WindowID.WindowID_EquipWear] = new("EquipWearModuleMediator", eRoot, State: 0),
        [WindowID.WindowID_EventChect1] = new("EventChest1Mediator", eInGame, State: 1),
        [WindowID.WindowID_BattleLoad] = new("BattleLoadMediator", eFrontMask, State: 2),
        [WindowID.WindowID_UnlockStage] = new("UnlockStageMediator", eFront2, State: 0),
        [WindowID.WindowID_PopWindow] = new("PopWindowMediator", eFrontEvent, State: 2, isPop: true),
        [WindowID.WindowID_Active] = new("ActiveMediator", eRoot, State: 0),
        [WindowID.WindowID_Pause] = new("PauseModuleMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_Rate] = new("RateModuleMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_Currency] = new("CurrencyModuleMediator", eFront2, State: 3),
        [WindowID.WindowID_EquipInfo] = new("EquipInfoModuleMediator", eFrontEvent, State: 2),
        [WindowID.WindowID_CurrencyEquip] = new("CurrencyEquipMediator", eFront, State: 2),
        [WindowID.WindowID_GoldBuy] = new("GoldBuyMediator", eFrontEvent, State: 2, isPop: true),
        [WindowID.WindowID_KeyBuy] = new("KeyBuyMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_EquipCombine] = new("EquipCombineMediator", eFront, State: 0),
        [WindowID.WindowID_CurrencyBattleKey] = new("CurrencyBattleKeyMediator", eRoot, State: 2),
        [WindowID.WindowID_LevelUp] = new("LevelUpMediator", eFrontEvent, State: 2, isPop: true),
        [WindowID.WindowID_RewardShow] = new("RewardShowMediator", eFront2, State: 0),
        [WindowID.WindowID_EventRewardTurn] = new("EventRewardTurnMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_Login] = new("LoginMediator", eFrontNet, State: 0),
        [WindowID.WindowID_Card] = new("CardModuleMediator", eRoot, State: 0),
        [WindowID.WindowID_EquipCombineUp] = new("EquipCombineUpMediator", eFront2, State: 0),
        [WindowID.WindowID_AdHarvest] = new("AdHarvestMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_BoxOpen] = new("BoxOpenModuleMediator", eFront2, State: 0),
        [WindowID.WindowID_CardLevelUp] = new("CardLevelUpMediator", eFront2, State: 0),
        [WindowID.WindowID_Challenge] = new("ChallengeMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_BoxOpenOne] = new("BoxOpenOneMediator", eFront3, State: 0),
        [WindowID.WindowID_BattleAchieve] = new("BattleAchieveMediator", eFrontEvent, State: 1, isPop: true),
        [WindowID.WindowID_Achieve] = new("AchieveMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_Mail] = new("MailMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_MailInfo] = new("MailInfoMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_Shop] = new("ShopMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_ShopSingle] = new("ShopSingleMediator", eFront3, State: 2, isPop: true),
        [WindowID.WindowID_SettingDebug] = new("SettingDebugMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_Language] = new("LanguageMediator", eFront2, State: 0, isPop: true),
        [WindowID.WindowID_Producer] = new("ProducterMediator", eFront2, State: 0, isPop: true),
        [WindowID.WindowID_CheckBattleIn] = new("CheckBattleInMediator", eFront2, State: 0),
        [WindowID.WindowID_RewardSimple] = new("RewardSimpleMediator", eFront3, State: 2, isPop: true),
        [WindowID.WindowID_StageList] = new("StageListMediator", eFront2, State: 0, isPop: true),
        [WindowID.WindowID_LevelBox] = new("LevelBoxMediator", eFront2, State: 0),
        [WindowID.WindowID_StageBox] = new("StageBoxMediator", eFront2, State: 0),
        [WindowID.WindowID_NetDoing] = new("NetDoingMediator", eFrontNet, State: 2),
        [WindowID.WindowID_BattleReborn] = new("BattleRebornMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_GoldBuyActive] = new("GoldBuyActiveMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_EventFirstGold] = new("EventFirstGoldMediator", eInGame, State: 1),
        [WindowID.WindowID_LayerBox] = new("LayerBoxMediator", eFront, State: 0),
        [WindowID.WindowID_VideoPlay] = new("VideoMediator", eFrontMask, State: 0),
        [WindowID.WindowID_EquipBuyInfo] = new("EquipBuyInfoMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_ForceUpdate] = new("ForceUpdateMediator", eFrontMask, State: 2, isPop: true),
        [WindowID.WindowID_PopWindowOne] = new("PopWindowOneMediator", eFront3, State: 2, isPop: true),
        [WindowID.WindowID_TestNotice] = new("TestNoticeMediator", eFrontEvent, State: 0, isPop: true),
        [WindowID.WindowID_BuyGoldSure] = new("BuyGoldSureMediator", eFront3, State: 0),
        [WindowID.WindowID_EventAdTurnTable] = new("EventAdTurnTableMediator", eInGame, State: 1, isPop: true),
        [WindowID.WindowID_BoxOpenSingle] = new("BoxOpenSingleMediator", eFront2, State: 0),
        [WindowID.WindowID_ServerAssert] = new("ServerAssertMediator", eFrontMask, State: 2, isPop: true),
        [WindowID.WindowID_AdInside] = new("AdInsideMediator", eFrontMask, State: 3),
        [WindowID.WindowID_7Days] = new("SignInMediator", eFront2, State: 0),
        [WindowID.WindowID_FirstAd] = new("FirstAdMediator", eFrontEvent, State: 1, stopsSteering: true),
        [WindowID.WindowID_RoleSetting] = new("RoleSettingPageMediator", eFront2, State: 0),
        [WindowID.WindowID_EquipSold] = new("EquipSoldMediator", eFront, State: 0),
        [WindowID.WindowID_SelectChapter] = new("SelectChapterMediator", eFront, State: 0),
        [WindowID.WindowID_Mercenary] = new("MercenaryMediator", eFront, State: 0),
        [WindowID.WindowID_UnlockTreasure] = new("UnlockTreasureMediator", eFront2, State: 0),
        [WindowID.WindowID_GemChoose] = new("GemChooseMediator", eFront, State: 0),
        [WindowID.WindowID_CampRoleDetail] = new("CampRoleMediator", eFront, State: 0),
        [WindowID.WindowID_CampDonate] = new("CampDonateMediator", eFront, State: 0),
        [WindowID.WindowID_CampExchange] = new("CampExchangeMediator", eFront, State: 0),
        [WindowID.WindowID_CampPromotion] = new("CampPromotionMediator", eFront, State: 0),
        [WindowID.WindowID_CampSkillLearn] = new("CampSkillLearnMediator", eFront, State: 0),
        [WindowID.WindowID_MainSetting] = new("MainUISettingMediator", eFront2, State: 0),
        [WindowID.WindowID_CampGuard] = new("CampGuardMediator", eFront, State: 0),
        [WindowID.WindowID_CampMission] = new("CampTaskMediator", eFront, State: 0),
        [WindowID.WindowID_ItemInfo] = new("ItemInfoMediator", eFrontEvent, State: 2, isPop: true),
        [WindowID.WindowID_ItemUseInfo] = new("ItemUseInfoMediator", eFrontEvent, State: 2, isPop: true),
        [WindowID.WindowID_WorldRank] = new("LeaderboardUIMediator", eFront2, State: 0),
        [WindowID.WindowID_EventPoorUI] = new("EventPoorMediator", eInGame, State: 1),
        [WindowID.WindowID_VideoMission] = new("VideoMissionMediator", eFront2, State: 0),
        [WindowID.WindowID_PopUnlockRoleWindow] = new("PopUnlockRoleMediator", eFrontEvent, State: 2),
        [WindowID.WindowID_SkillDetail] = new("SkillDetailMediator", eFront2, State: 0),
        [WindowID.WindowID_ExChangeUI] = new("ExChangeMediator", eFront2, State: 0),
        [WindowID.WindowID_BoxDetailUI] = new("BoxDetailMediator", eFront2, State: 0),
        [WindowID.WindowId_DownloadProcess] = new("DownloadProcessMediator", eFront2, State: 0),
        [WindowID.WindowID_MercenaryLevelUp] = new("MercenaryLevelUpMediator", eFront2, State: 0),
        [WindowID.WindowID_Power] = new("PowerMediator", eFront2, State: 0),
        [WindowID.WindowID_VideoUnLock] = new("VideoTipUIMediator", eFront2, State: 0),
        [WindowID.WindowID_Achivement] = new("AchivementUIMediator", eFront2, State: 0),
        [WindowID.WindowID_DiamondLacked] = new("DiamondLackedUIMediator", eFront3, State: 0),
    };

    public static WindowMediator.LayerType GetWindowLayerType(string className) => Find(className)?.LayerType ?? eRoot;

    public static bool GetWindowPop(string className) => Find(className)?.isPop ?? false;

    static WindowData? Find(string className)
    {
        foreach (var row in windowClass.Values)
            if (row.ClassName == className)
                return row;
        return null;
    }
}
