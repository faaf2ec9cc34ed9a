using System.Runtime.CompilerServices;
using static Kilnheart.UIResourceDefine;
using static Kilnheart.UIResourceDefine.WindowState;
using static Kilnheart.WindowMediator.LayerType;

namespace Kilnheart;

/// <summary>All windows of the game. A new window adds its row here; <see cref="WindowData"/> explains the columns.</summary>
static class WindowTable
{
#pragma warning disable CA2255 // before any window opens
    /// <summary>
    /// The order counts: the menu reopens by closing windows in it, and the first row with a class name answers for it.
    /// </summary>
    [ModuleInitializer]
    internal static void Fill() =>
        windowClass = new()
        {
            [WindowID.WindowID_Main] = Row<MainModuleMediator>(eRoot, Menu),
            [WindowID.WindowID_Battle] = Row<BattleModuleMediator>(eInGame, Run, fight: FightBeneath.GoesOn),
            [WindowID.WindowID_HangUp] = Row<HangUpMediator>(eRoot, Run, fight: FightBeneath.GoesOn),
            [WindowID.WindowID_FirstHangUp] = Row<FirstHangUpMediator>(eFront3, Menu, fight: FightBeneath.Stands),
            [WindowID.WindowID_HangUpAssist] = Row<HangUpAssistMediator>(eRoot, Run),
            [WindowID.WindowID_FirstHangUpReward] = Row<FirstHangUpRewardMediator>(
                eRoot,
                Run,
                fight: FightBeneath.GoesOn
            ),
            [WindowID.WindowID_HangUpFast] = Row<HangUpFastMediator>(eRoot, Run),
            [WindowID.WindowID_HangUpChallenge] = Row<HangUpChallengeMediator>(eRoot, Run),
            [WindowID.WindowID_HangUpChallengeBattle] = Row<HangUpBattleMediator>(eRoot, Menu),
            [WindowID.WindowID_BoxChoose] = Row<BoxChooseMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_GameOver] = Row<GameOverModuleMediator>(eInGame, Run),
            [WindowID.WindowID_Loading] = Row<LoadingModuleMediator>(eFrontMask, Menu),
            [WindowID.WindowID_Setting] = Row<SettingMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_ChangeAccount] = Row<ChangeAccountMediator>(eFrontMask, Everywhere, isPop: true),
            [WindowID.WindowID_Char] = Row<CharModuleMediator>(eRoot, Menu),
            [WindowID.WindowID_Mask] = Row<MaskModuleMediator>(eFrontMask, Everywhere, fight: FightBeneath.GoesOn),
            [WindowID.WindowID_Guide] = Row<GuideModuleMediator>(eFront2, Menu),
            [WindowID.WindowID_ChooseSkill] = Row<ChooseSkillModuleMediator>(eInGame, Run),
            [WindowID.WindowID_GameTurnTable] = Row<GameTurnTableMediator>(eInGame, Run),
            [WindowID.WindowID_GameThree] = Row<GameThreeMediator>(eInGame, Run),
            [WindowID.WindowID_EventAngel] = Row<EventAngelMediator>(eInGame, Run),
            [WindowID.WindowID_EventBlackShop] = Row<EventBlackShopMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_EventFirstShop] = Row<EventFirstShopMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_EventDemon] = Row<EventDemonMediator>(eInGame, Run),
            [WindowID.WindowID_EventChect1] = Row<EventChest1Mediator>(eInGame, Run),
            [WindowID.WindowID_BattleLoad] = Row<BattleLoadMediator>(
                eFrontMask,
                Everywhere,
                fight: FightBeneath.GoesOn
            ),
            [WindowID.WindowID_UnlockStage] = Row<UnlockStageMediator>(eFront2, Menu),
            [WindowID.WindowID_PopWindow] = Row<PopWindowMediator>(eFrontEvent, Everywhere, isPop: true),
            [WindowID.WindowID_Active] = Row<ActiveMediator>(eRoot, Menu),
            [WindowID.WindowID_Pause] = Row<PauseModuleMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_Rate] = Row<RateModuleMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_Currency] = Row<CurrencyModuleMediator>(eFront2, Unlisted, fight: FightBeneath.GoesOn),
            [WindowID.WindowID_EquipInfo] = Row<EquipInfoModuleMediator>(eFrontEvent, Everywhere),
            [WindowID.WindowID_CurrencyEquip] = Row<CurrencyEquipMediator>(
                eFront,
                Everywhere,
                fight: FightBeneath.GoesOn
            ),
            [WindowID.WindowID_GoldBuy] = Row<GoldBuyMediator>(eFrontEvent, Everywhere, isPop: true),
            [WindowID.WindowID_KeyBuy] = Row<KeyBuyMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_EquipCombine] = Row<EquipCombineMediator>(eFront, Menu),
            [WindowID.WindowID_CurrencyBattleKey] = Row<CurrencyBattleKeyMediator>(
                eRoot,
                Everywhere,
                fight: FightBeneath.GoesOn
            ),
            [WindowID.WindowID_LevelUp] = Row<LevelUpMediator>(eFrontEvent, Everywhere, isPop: true),
            [WindowID.WindowID_RewardShow] = Row<RewardShowMediator>(eFront2, Menu),
            [WindowID.WindowID_EventRewardTurn] = Row<EventRewardTurnMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_Login] = Row<LoginMediator>(eFrontNet, Menu),
            [WindowID.WindowID_Card] = Row<CardModuleMediator>(eRoot, Menu),
            [WindowID.WindowID_EquipCombineUp] = Row<EquipCombineUpMediator>(eFront2, Menu),
            [WindowID.WindowID_AdHarvest] = Row<AdHarvestMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_BoxOpen] = Row<BoxOpenModuleMediator>(eFront2, Menu),
            [WindowID.WindowID_CardLevelUp] = Row<CardLevelUpMediator>(eFront2, Menu),
            [WindowID.WindowID_Challenge] = Row<ChallengeMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_BoxOpenOne] = Row<BoxOpenOneMediator>(eFront3, Menu),
            [WindowID.WindowID_BattleAchieve] = Row<BattleAchieveMediator>(eFrontEvent, Run, isPop: true),
            [WindowID.WindowID_Achieve] = Row<AchieveMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_Mail] = Row<MailMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_MailInfo] = Row<MailInfoMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_Shop] = Row<ShopMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_ShopSingle] = Row<ShopSingleMediator>(eFront3, Everywhere, isPop: true),
            [WindowID.WindowID_SettingDebug] = Row<SettingDebugMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_Language] = Row<LanguageMediator>(eFront2, Menu, isPop: true),
            [WindowID.WindowID_Producer] = Row<ProducterMediator>(eFront2, Menu, isPop: true),
            [WindowID.WindowID_CheckBattleIn] = Row<CheckBattleInMediator>(eFront2, Menu),
            [WindowID.WindowID_RewardSimple] = Row<RewardSimpleMediator>(eFront3, Everywhere, isPop: true),
            [WindowID.WindowID_StageList] = Row<StageListMediator>(eFront2, Menu, isPop: true),
            [WindowID.WindowID_NetDoing] = Row<NetDoingMediator>(eFrontNet, Everywhere, fight: FightBeneath.GoesOn),
            [WindowID.WindowID_BattleReborn] = Row<BattleRebornMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_GoldBuyActive] = Row<GoldBuyActiveMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_EventFirstGold] = Row<EventFirstGoldMediator>(eInGame, Run),
            [WindowID.WindowID_LayerBox] = Row<LayerBoxMediator>(eFront, Menu),
            [WindowID.WindowID_VideoPlay] = Row<VideoMediator>(eFrontMask, Menu),
            [WindowID.WindowID_EquipBuyInfo] = Row<EquipBuyInfoMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_ForceUpdate] = Row<ForceUpdateMediator>(eFrontMask, Everywhere, isPop: true),
            [WindowID.WindowID_PopWindowOne] = Row<PopWindowOneMediator>(eFront3, Everywhere, isPop: true),
            [WindowID.WindowID_TestNotice] = Row<TestNoticeMediator>(eFrontEvent, Menu, isPop: true),
            [WindowID.WindowID_BuyGoldSure] = Row<BuyGoldSureMediator>(eFront3, Menu),
            [WindowID.WindowID_EventAdTurnTable] = Row<EventAdTurnTableMediator>(eInGame, Run, isPop: true),
            [WindowID.WindowID_BoxOpenSingle] = Row<BoxOpenSingleMediator>(eFront2, Menu),
            [WindowID.WindowID_ServerAssert] = Row<ServerAssertMediator>(eFrontMask, Everywhere, isPop: true),
            [WindowID.WindowID_AdInside] = Row<AdInsideMediator>(eFrontMask, Unlisted),
            [WindowID.WindowID_7Days] = Row<SignInMediator>(eFront2, Menu),
            [WindowID.WindowID_FirstAd] = Row<FirstAdMediator>(eFrontEvent, Run, fight: FightBeneath.GoesOnUnsteered),
            [WindowID.WindowID_RoleSetting] = Row<RoleSettingPageMediator>(eFront2, Menu),
            [WindowID.WindowID_EquipSold] = Row<EquipSoldMediator>(eFront, Menu),
            [WindowID.WindowID_SelectChapter] = Row<SelectChapterMediator>(eFront, Menu),
            [WindowID.WindowID_Mercenary] = Row<MercenaryMediator>(eFront, Menu),
            [WindowID.WindowID_UnlockTreasure] = Row<UnlockTreasureMediator>(eFront2, Menu),
            [WindowID.WindowID_GemChoose] = Row<GemChooseMediator>(eFront, Menu),
            [WindowID.WindowID_CampRoleDetail] = Row<CampRoleMediator>(eFront, Menu),
            [WindowID.WindowID_CampDonate] = Row<CampDonateMediator>(eFront, Menu),
            [WindowID.WindowID_CampExchange] = Row<CampExchangeMediator>(eFront, Menu),
            [WindowID.WindowID_CampPromotion] = Row<CampPromotionMediator>(eFront, Menu),
            [WindowID.WindowID_CampSkillLearn] = Row<CampSkillLearnMediator>(eFront, Menu),
            [WindowID.WindowID_MainSetting] = Row<MainUISettingMediator>(eFront2, Menu),
            [WindowID.WindowID_CampGuard] = Row<CampGuardMediator>(eFront, Menu),
            [WindowID.WindowID_CampMission] = Row<CampTaskMediator>(eFront, Menu),
            [WindowID.WindowID_ItemInfo] = Row<ItemInfoMediator>(eFrontEvent, Everywhere, isPop: true),
            [WindowID.WindowID_ItemUseInfo] = Row<ItemUseInfoMediator>(eFrontEvent, Everywhere, isPop: true),
            [WindowID.WindowID_WorldRank] = Row<LeaderboardUIMediator>(eFront2, Menu),
            [WindowID.WindowID_EventPoorUI] = Row<EventPoorMediator>(eInGame, Run),
            [WindowID.WindowID_VideoMission] = Row<VideoMissionMediator>(eFront2, Menu),
            [WindowID.WindowID_PopUnlockRoleWindow] = Row<PopUnlockRoleMediator>(eFrontEvent, Everywhere),
            [WindowID.WindowID_SkillDetail] = Row<SkillDetailMediator>(eFront2, Menu),
            [WindowID.WindowID_ExChangeUI] = Row<ExChangeMediator>(eFront2, Menu),
            [WindowID.WindowID_BoxDetailUI] = Row<BoxDetailMediator>(eFront2, Menu),
            [WindowID.WindowId_DownloadProcess] = Row<DownloadProcessMediator>(eFront2, Menu),
            [WindowID.WindowID_MercenaryLevelUp] = Row<MercenaryLevelUpMediator>(eFront2, Menu),
            [WindowID.WindowID_Power] = Row<PowerMediator>(eFront2, Menu),
            [WindowID.WindowID_VideoUnLock] = Row<VideoTipUIMediator>(eFront2, Menu),
            [WindowID.WindowID_Achivement] = Row<AchivementUIMediator>(eFront2, Menu),
            [WindowID.WindowID_DiamondLacked] = Row<DiamondLackedUIMediator>(eFront3, Menu),
        };
#pragma warning restore CA2255

    /// <param name="fight">If it isn't said, a window of a run holds the fight, and one of the menu leaves it alone.</param>
    static WindowData Row<TMediator>(
        WindowMediator.LayerType layer,
        WindowState state,
        bool isPop = false,
        FightBeneath? fight = null
    )
        where TMediator : WindowMediator, new() =>
        new(
            typeof(TMediator).Name,
            static () => new TMediator(),
            layer,
            state,
            isPop,
            fight ?? (state == Menu ? FightBeneath.GoesOn : FightBeneath.Stands)
        );
}
