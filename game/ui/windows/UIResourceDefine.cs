using static Kilnheart.UIResourceDefine.WindowState;
using static Kilnheart.WindowMediator.LayerType;

namespace Kilnheart;

/// <summary>What the window manager knows of each window. A new window adds its row here.</summary>
public static class UIResourceDefine
{
    /// <summary>Panels lie below it in the resources.</summary>
    public const string UIPrefabPath = "UIPanel/";

    /// <summary>Where a window belongs.</summary>
    public enum WindowState
    {
        /// <summary>Outside of runs: it closes when a run begins.</summary>
        Menu,

        /// <summary>It opens in runs only, and closes when the menu opens.</summary>
        Run,
        Everywhere,

        /// <summary>Everywhere, and nobody is told that it opens or closes.</summary>
        Unlisted,
    }

    /// <summary>What becomes of the fight while a window lies over it.</summary>
    public enum FightBeneath
    {
        Stands,
        GoesOn,

        /// <summary>It goes on, but the player can't reach the hero.</summary>
        GoesOnUnsteered,
    }

    /// <summary>
    /// ClassName: of its mediator. LayerType: on which layer its panel stands. isPop: it pops up in a frame of its own.
    /// Fight: counts for windows that open in runs.
    /// </summary>
    public sealed record WindowData(
        string ClassName,
        WindowMediator.LayerType LayerType,
        WindowState State,
        bool isPop = false,
        FightBeneath Fight = FightBeneath.Stands
    )
    {
        public bool HoldsFight => State != Menu && Fight == FightBeneath.Stands;
    }

    /// <summary>
    /// The order counts: the menu reopens by closing windows in it, and the first row with a class name answers for it.
    /// </summary>
    public static readonly OrderedDictionary<WindowID, WindowData> windowClass = new()
    {
        [WindowID.WindowID_Main] = new("MainModuleMediator", eRoot, Menu),
        [WindowID.WindowID_Battle] = new("BattleModuleMediator", eInGame, Run, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_HangUp] = new("HangUpMediator", eRoot, Run, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_FirstHangUp] = new("FirstHangUpMediator", eFront3, Run),
        [WindowID.WindowID_HangUpAssist] = new("HangUpAssistMediator", eRoot, Run),
        [WindowID.WindowID_FirstHangUpReward] = new(
            "FirstHangUpRewardMediator",
            eRoot,
            Run,
            Fight: FightBeneath.GoesOn
        ),
        [WindowID.WindowID_HangUpFast] = new("HangUpFastMediator", eRoot, Run),
        [WindowID.WindowID_HangUpChallenge] = new("HangUpChallengeMediator", eRoot, Run),
        [WindowID.WindowID_HangUpChallengeBattle] = new("HangUpBattleMediator", eRoot, Menu),
        [WindowID.WindowID_BoxChoose] = new("BoxChooseMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_GameOver] = new("GameOverModuleMediator", eInGame, Run),
        [WindowID.WindowID_Loading] = new("LoadingModuleMediator", eFrontMask, Menu),
        [WindowID.WindowID_Setting] = new("SettingMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_ChangeAccount] = new("ChangeAccountMediator", eFrontMask, Everywhere, isPop: true),
        [WindowID.WindowID_Char] = new("CharModuleMediator", eRoot, Menu),
        [WindowID.WindowID_Mask] = new("MaskModuleMediator", eFrontMask, Everywhere, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_Guide] = new("GuideModuleMediator", eFront2, Menu),
        [WindowID.WindowID_ChooseSkill] = new("ChooseSkillModuleMediator", eInGame, Run),
        [WindowID.WindowID_GameTurnTable] = new("GameTurnTableMediator", eInGame, Run),
        [WindowID.WindowID_GameThree] = new("GameThreeMediator", eInGame, Run),
        [WindowID.WindowID_EventAngel] = new("EventAngelMediator", eInGame, Run),
        [WindowID.WindowID_EventBlackShop] = new("EventBlackShopMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_EventFirstShop] = new("EventFirstShopMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_EventDemon] = new("EventDemonMediator", eInGame, Run),
        [WindowID.WindowID_EquipWear] = new("EquipWearModuleMediator", eRoot, Menu),
        [WindowID.WindowID_EventChect1] = new("EventChest1Mediator", eInGame, Run),
        [WindowID.WindowID_BattleLoad] = new("BattleLoadMediator", eFrontMask, Everywhere, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_UnlockStage] = new("UnlockStageMediator", eFront2, Menu),
        [WindowID.WindowID_PopWindow] = new("PopWindowMediator", eFrontEvent, Everywhere, isPop: true),
        [WindowID.WindowID_Active] = new("ActiveMediator", eRoot, Menu),
        [WindowID.WindowID_Pause] = new("PauseModuleMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_Rate] = new("RateModuleMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_Currency] = new("CurrencyModuleMediator", eFront2, Unlisted, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_EquipInfo] = new("EquipInfoModuleMediator", eFrontEvent, Everywhere),
        [WindowID.WindowID_CurrencyEquip] = new(
            "CurrencyEquipMediator",
            eFront,
            Everywhere,
            Fight: FightBeneath.GoesOn
        ),
        [WindowID.WindowID_GoldBuy] = new("GoldBuyMediator", eFrontEvent, Everywhere, isPop: true),
        [WindowID.WindowID_KeyBuy] = new("KeyBuyMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_EquipCombine] = new("EquipCombineMediator", eFront, Menu),
        [WindowID.WindowID_CurrencyBattleKey] = new(
            "CurrencyBattleKeyMediator",
            eRoot,
            Everywhere,
            Fight: FightBeneath.GoesOn
        ),
        [WindowID.WindowID_LevelUp] = new("LevelUpMediator", eFrontEvent, Everywhere, isPop: true),
        [WindowID.WindowID_RewardShow] = new("RewardShowMediator", eFront2, Menu),
        [WindowID.WindowID_EventRewardTurn] = new("EventRewardTurnMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_Login] = new("LoginMediator", eFrontNet, Menu),
        [WindowID.WindowID_Card] = new("CardModuleMediator", eRoot, Menu),
        [WindowID.WindowID_EquipCombineUp] = new("EquipCombineUpMediator", eFront2, Menu),
        [WindowID.WindowID_AdHarvest] = new("AdHarvestMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_BoxOpen] = new("BoxOpenModuleMediator", eFront2, Menu),
        [WindowID.WindowID_CardLevelUp] = new("CardLevelUpMediator", eFront2, Menu),
        [WindowID.WindowID_Challenge] = new("ChallengeMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_BoxOpenOne] = new("BoxOpenOneMediator", eFront3, Menu),
        [WindowID.WindowID_BattleAchieve] = new("BattleAchieveMediator", eFrontEvent, Run, isPop: true),
        [WindowID.WindowID_Achieve] = new("AchieveMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_Mail] = new("MailMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_MailInfo] = new("MailInfoMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_Shop] = new("ShopMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_ShopSingle] = new("ShopSingleMediator", eFront3, Everywhere, isPop: true),
        [WindowID.WindowID_SettingDebug] = new("SettingDebugMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_Language] = new("LanguageMediator", eFront2, Menu, isPop: true),
        [WindowID.WindowID_Producer] = new("ProducterMediator", eFront2, Menu, isPop: true),
        [WindowID.WindowID_CheckBattleIn] = new("CheckBattleInMediator", eFront2, Menu),
        [WindowID.WindowID_RewardSimple] = new("RewardSimpleMediator", eFront3, Everywhere, isPop: true),
        [WindowID.WindowID_StageList] = new("StageListMediator", eFront2, Menu, isPop: true),
        [WindowID.WindowID_LevelBox] = new("LevelBoxMediator", eFront2, Menu),
        [WindowID.WindowID_StageBox] = new("StageBoxMediator", eFront2, Menu),
        [WindowID.WindowID_NetDoing] = new("NetDoingMediator", eFrontNet, Everywhere, Fight: FightBeneath.GoesOn),
        [WindowID.WindowID_BattleReborn] = new("BattleRebornMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_GoldBuyActive] = new("GoldBuyActiveMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_EventFirstGold] = new("EventFirstGoldMediator", eInGame, Run),
        [WindowID.WindowID_LayerBox] = new("LayerBoxMediator", eFront, Menu),
        [WindowID.WindowID_VideoPlay] = new("VideoMediator", eFrontMask, Menu),
        [WindowID.WindowID_EquipBuyInfo] = new("EquipBuyInfoMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_ForceUpdate] = new("ForceUpdateMediator", eFrontMask, Everywhere, isPop: true),
        [WindowID.WindowID_PopWindowOne] = new("PopWindowOneMediator", eFront3, Everywhere, isPop: true),
        [WindowID.WindowID_TestNotice] = new("TestNoticeMediator", eFrontEvent, Menu, isPop: true),
        [WindowID.WindowID_BuyGoldSure] = new("BuyGoldSureMediator", eFront3, Menu),
        [WindowID.WindowID_EventAdTurnTable] = new("EventAdTurnTableMediator", eInGame, Run, isPop: true),
        [WindowID.WindowID_BoxOpenSingle] = new("BoxOpenSingleMediator", eFront2, Menu),
        [WindowID.WindowID_ServerAssert] = new("ServerAssertMediator", eFrontMask, Everywhere, isPop: true),
        [WindowID.WindowID_AdInside] = new("AdInsideMediator", eFrontMask, Unlisted),
        [WindowID.WindowID_7Days] = new("SignInMediator", eFront2, Menu),
        [WindowID.WindowID_FirstAd] = new("FirstAdMediator", eFrontEvent, Run, Fight: FightBeneath.GoesOnUnsteered),
        [WindowID.WindowID_RoleSetting] = new("RoleSettingPageMediator", eFront2, Menu),
        [WindowID.WindowID_EquipSold] = new("EquipSoldMediator", eFront, Menu),
        [WindowID.WindowID_SelectChapter] = new("SelectChapterMediator", eFront, Menu),
        [WindowID.WindowID_Mercenary] = new("MercenaryMediator", eFront, Menu),
        [WindowID.WindowID_UnlockTreasure] = new("UnlockTreasureMediator", eFront2, Menu),
        [WindowID.WindowID_GemChoose] = new("GemChooseMediator", eFront, Menu),
        [WindowID.WindowID_CampRoleDetail] = new("CampRoleMediator", eFront, Menu),
        [WindowID.WindowID_CampDonate] = new("CampDonateMediator", eFront, Menu),
        [WindowID.WindowID_CampExchange] = new("CampExchangeMediator", eFront, Menu),
        [WindowID.WindowID_CampPromotion] = new("CampPromotionMediator", eFront, Menu),
        [WindowID.WindowID_CampSkillLearn] = new("CampSkillLearnMediator", eFront, Menu),
        [WindowID.WindowID_MainSetting] = new("MainUISettingMediator", eFront2, Menu),
        [WindowID.WindowID_CampGuard] = new("CampGuardMediator", eFront, Menu),
        [WindowID.WindowID_CampMission] = new("CampTaskMediator", eFront, Menu),
        [WindowID.WindowID_ItemInfo] = new("ItemInfoMediator", eFrontEvent, Everywhere, isPop: true),
        [WindowID.WindowID_ItemUseInfo] = new("ItemUseInfoMediator", eFrontEvent, Everywhere, isPop: true),
        [WindowID.WindowID_WorldRank] = new("LeaderboardUIMediator", eFront2, Menu),
        [WindowID.WindowID_EventPoorUI] = new("EventPoorMediator", eInGame, Run),
        [WindowID.WindowID_VideoMission] = new("VideoMissionMediator", eFront2, Menu),
        [WindowID.WindowID_PopUnlockRoleWindow] = new("PopUnlockRoleMediator", eFrontEvent, Everywhere),
        [WindowID.WindowID_SkillDetail] = new("SkillDetailMediator", eFront2, Menu),
        [WindowID.WindowID_ExChangeUI] = new("ExChangeMediator", eFront2, Menu),
        [WindowID.WindowID_BoxDetailUI] = new("BoxDetailMediator", eFront2, Menu),
        [WindowID.WindowId_DownloadProcess] = new("DownloadProcessMediator", eFront2, Menu),
        [WindowID.WindowID_MercenaryLevelUp] = new("MercenaryLevelUpMediator", eFront2, Menu),
        [WindowID.WindowID_Power] = new("PowerMediator", eFront2, Menu),
        [WindowID.WindowID_VideoUnLock] = new("VideoTipUIMediator", eFront2, Menu),
        [WindowID.WindowID_Achivement] = new("AchivementUIMediator", eFront2, Menu),
        [WindowID.WindowID_DiamondLacked] = new("DiamondLackedUIMediator", eFront3, Menu),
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
