/*
 * Holds the notification names as constant strings and runs no code. General and battle names
 * stand at the top, and nested classes group the rest by game mode or window. The group is part of
 * a name only where the string spells it out, so the prefix has to be read from the value and not
 * from the class. No two values here are equal, and a new one must differ from those in every
 * group. Constants are compiled into the code that uses them, so other assemblies must be rebuilt
 * after a change.
 */
namespace Kilnheart;

/// <summary>
/// Names of the notifications through which windows and game systems talk. The values are shared by all: never change
/// one.
/// </summary>
public static class NotifyConst
{
    /// <summary>
    /// From here to the first nested class each value repeats its member's name exactly.
    /// </summary>
    public const string PUB_NOTIFICATION = "PUB_NOTIFICATION";
    public const string PUB_NETCONNECT_UPDATE = "PUB_NETCONNECT_UPDATE";
    public const string PUB_LANGUAGE_UPDATE = "PUB_LANGUAGE_UPDATE";

    /// <summary>It is past midnight, or past 05:00.</summary>
    public const string PUB_DAY_UPDATE = "PUB_DAY_UPDATE";

    public const string PUB_UI_UPDATE_CURRENCY = "PUB_UI_UPDATE_CURRENCY";
    public const string PUB_UI_UPDATE_PING = "PUB_UI_UPDATE_PING";
    public const string BATTLE_GAMEOVER = "BATTLE_GAMEOVER";
    public const string BATTLE_LEVEL_UP = "BATTLE_LEVEL_UP";
    public const string BATTLE_EXP_UP = "BATTLE_EXP_UP";
    public const string BATTLE_ROOM_TYPE = "BATTLE_ROOM_TYPE";
    public const string BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE = "BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE";
    public const string BATTLE_CHOOSESKILL_ACTION_END = "BATTLE_CHOOSESKILL_ACTION_END";
    public const string BATTLE_CHOOSESKILL_SKILL_CHOOSE = "BATTLE_CHOOSESKILL_SKILL_CHOOSE";
    public const string BATTLE_GET_GOLD = "BATTLE_GET_GOLD";
    public const string BATTLE_UI_BOSSHP_UPDATE = "BATTLE_UI_BOSSHP_UPDATE";
    public const string BATTLE_UPDATE_BOTTOM = "BATTLE_UPDATE_BOTTOM";
    public const string BoxDropUI_BoxOpenClose = "BoxDropUI_BoxOpenClose";

    /// <summary>
    /// The values carry the mode's name, which keeps them apart from the members of the same name
    /// in Mode_DefenceOne and Mode_Adventure.
    /// </summary>
    public static class Mode_Greedy
    {
        public const string CurrentWaveOver = "Mode_Greedy_CurrentWaveOver";
        public const string UpdateCurrentWave = "Mode_Greedy_UpdateCurrentWave";
    }

    /// <summary>
    /// The values have no prefix: CurrentWaveOver here is the bare string, while the one in
    /// Mode_Greedy is "Mode_Greedy_CurrentWaveOver". A listener for one does not match the other.
    /// </summary>
    public static class Mode_DefenceOne
    {
        public const string CurrentWaveOver = "CurrentWaveOver";
        public const string UpdateCurrentWave = "UpdateCurrentWave";
    }

    /// <summary>
    /// Also without a prefix, so no other group may use the bare "UpdateWave".
    /// </summary>
    public static class Mode_DodgeBullets
    {
        public const string UpdateWave = "UpdateWave";
    }

    /// <summary>
    /// The value begins with Currency, not with the mode, and stands apart from the names in
    /// UI_Currency.
    /// </summary>
    public static class Mode_Level
    {
        public const string Currency_BattleKey = "Currency_BattleKey";
    }

    /// <summary>
    /// Prefixed like Mode_Greedy, with one name more, for creating the next wave.
    /// </summary>
    public static class Mode_Adventure
    {
        public const string CurrentWaveOver = "Mode_Adventure_CurrentWaveOver";
        public const string UpdateCurrentWave = "Mode_Adventure_UpdateCurrentWave";
        public const string CreateNextWave = "Mode_Adventure_CreateNextWave";
    }

    /// <summary>
    /// The values equal the member names without a group prefix. UseCurrency and UseCurrencyKey are
    /// separate names although one begins with the other, so they must be compared whole and not by
    /// their beginning.
    /// </summary>
    public static class UI_Currency
    {
        public const string UseCurrency = "UseCurrency";
        public const string UseCurrencyKey = "UseCurrencyKey";
        public const string CurrencyKeyRotate = "CurrencyKeyRotate";
        public const string GetCurrency = "GetCurrency";
        public const string GetEvent_GetGoldPosition = "GetEvent_GetGoldPosition";
        public const string GetEvent_GetDiamondPosition = "GetEvent_GetDiamondPosition";
        public const string GetEvent_GetKeyPosition = "GetEvent_GetKeyPosition";
    }

    /// <summary>
    /// The value is the bare member name; MainPage belongs to it and does not refer to the MainUI
    /// group.
    /// </summary>
    public static class Guide
    {
        public const string MainPage_CardGuide = "MainPage_CardGuide";
    }

    /// <summary>
    /// Each value is "MainUI_" followed by the member's name, odd spellings included; keep to this
    /// pattern for new ones.
    /// </summary>
    public static class MainUI
    {
        public const string UpdatePage = "MainUI_UpdatePage";
        public const string UpdateExp = "MainUI_UpdateExp";
        public const string GetGold = "MainUI_GetGold";
        public const string GotoShop = "MainUI_GotoShop";
        public const string GotoMainMap = "MainUI_GotoMainMap";
        public const string GotoMernary = "MainUI_GotoMernary";
        public const string GotoCamp = "MainUI_GotoCamp";
        public const string GotoHangUp = "MainUI_GotoHangUp";
        /// <summary>
        /// Differs from GotoMernary above only after the prefix; both keep the same spelling in
        /// member and value.
        /// </summary>
        public const string MernaryUpdate = "MainUI_MernaryUpdate";
        public const string RoleUpdate = "MainUI_RoleUpdate";
        public const string UpdateCamp = "MainUI_UpdateCamp";
        /// <summary>
        /// Not the same notification as MailUI.MailUpdate, whose value begins with "MailUI_". Code
        /// that means both has to name both.
        /// </summary>
        public const string MailUpdate = "MainUI_MailUpdate";
        public const string LayerUpdate = "MainUI_LayerUpdate";
        public const string TimeBoxUpdate = "MainUI_TimeBoxUpdate";
        public const string ShopRedCountUpdate = "MainUI_ShopRedCountUpdate";
        public const string EquipRedCountUpdate = "MainUI_EquipRedCountUpdate";
        public const string CardRedCountUpdate = "MainUI_CardRedCountUpdate";
        public const string HarvestUpdate = "MainUI_HarvestUpdate";
    }

    public static class MailUI
    {
        public const string MailUpdate = "MailUI_MailUpdate";
    }

    /// <summary>
    /// Member and value differ here: UpdateUI stands for "ShopUI_Update" and GiftChange for
    /// "ShopGift_Change". Searching for the member's name will not find the string.
    /// </summary>
    public static class ShopUI
    {
        public const string UpdateUI = "ShopUI_Update";
        public const string GiftChange = "ShopGift_Change";
    }

    /// <summary>
    /// Three different prefixes are in use, none of them "CampUI_", and UpdateGiftBadge stands for
    /// "CampRole_UpdateRed". Take the string from the constant instead of building it from the
    /// names.
    /// </summary>
    public static class CampUI
    {
        public const string TalkUpdate = "CampUITalk_UpDate";
        public const string ReputationChange = "CampReputation_Change";
        public const string UpdateGiftBadge = "CampRole_UpdateRed";
    }

    /// <summary>
    /// Each value is "MatchDefenceTime_" followed by the member's name, with its lower case kept.
    /// The me_ and other_ names form pairs for score, name and death, while reborn, over, left and
    /// learn_skill exist only for other_.
    /// </summary>
    public static class MatchDefenceTime
    {
        public const string get_random_roomid_row = "MatchDefenceTime_get_random_roomid_row";
        public const string set_random_seed = "MatchDefenceTime_set_random_seed";
        public const string get_random_int = "MatchDefenceTime_get_random_int";
        public const string get_xrandom = "MatchDefenceTime_get_xrandom";
        public const string me_updatescore = "MatchDefenceTime_me_updatescore";
        public const string me_dead = "MatchDefenceTime_me_dead";
        public const string me_updatename = "MatchDefenceTime_me_updatename";
        public const string other_updatescore = "MatchDefenceTime_other_updatescore";
        public const string other_updatename = "MatchDefenceTime_other_updatename";
        public const string other_dead = "MatchDefenceTime_other_dead";
        public const string other_reborn = "MatchDefenceTime_other_reborn";
        public const string other_over = "MatchDefenceTime_other_over";
        public const string other_left = "MatchDefenceTime_other_left";
        public const string line_lost = "MatchDefenceTime_line_lost";
        public const string other_learn_skill = "MatchDefenceTime_other_learn_skill";
    }

    /// <summary>
    /// Kept apart from the BATTLE_ names at the top: this value begins with "BattleUI_", and string
    /// comparison in C# is case-sensitive by default.
    /// </summary>
    public static class BattleUI
    {
        public const string level_wave_update = "BattleUI_level_wave_update";
    }
}
