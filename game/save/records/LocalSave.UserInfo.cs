using System.Text.Json.Serialization;

namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>The player's profile: currencies, level, name, and the counters that start anew each day.</summary>
    public sealed partial class UserInfo : LocalSaveBase
    {
        // ---- who it is
        public string UserID = "";
        public string UserName = "";
        public string UserName_Temp = "";

        /// <summary>The account that the player has not confirmed yet.</summary>
        [JsonIgnore]
        public string UserID_Temp = "";
        public string UserIcon = "7001";
        public string UserKuang = "6001";
        public LoginType loginType;

        /// <summary>The player's id on the game server; 0 before the first login there.</summary>
        public ulong ServerUserID;
        public long NetID;

        [JsonIgnore]
        public bool bLogined;

        [JsonIgnore]
        public bool bLoginedSDK;

        // ---- what it owns
        public long Gold;
        public long Diamond;
        public long Resource;
        public int Key;
        public int reborncount;
        public int Level = 1;
        public long Exp;
        public int Score;

        /// <summary>The player has got what a new player begins with.</summary>
        public bool isInit;

        // What the currency bar shows while coins still fly to it.
        public long Show_Gold = 100;
        public long Show_Diamond = 100;
        public long Show_Exp;

        /// <summary>The owned heroes' ids, with "_" between them.</summary>
        public string haveRole = "1001";
        public Dictionary<string, int> ShopGift = new()
        {
            ["201"] = 1,
            ["202"] = 1,
            ["203"] = 1,
            ["204"] = 1,
        };
        public Dictionary<int, PassChapterItem> passItem = Enumerable
            .Range(1, 7)
            .ToDictionary(chapter => chapter, _ => new PassChapterItem());
        public int DiamondNormalExtraCount;
        public int DiamondLargeExtraCount;
        public bool guide_diamondbox;

        // ---- the corps and its treasures
        public int EquipTreasureLeft;
        public int EquipTreasureRight;
        public string MercenaryName = "";
        public string MercenaryIcon = "1";
        public int MercenaryLevel = 1;
        public long MercenaryExp;
        public long MercenaryScore = 10000;
        public long MercenaryBadge = 10000;
        public long MercenaryContribution = 10000;
        public long MercenarySpecial = 10000;

        // ---- counters of a day, and when they began
        public long lastTime;
        public int showTime;
        public int haveShowCount;
        public bool showAd;
        public bool showLargerAd;
        public short KeyTrustCount;
        public int AdKeyCount;

        [JsonIgnore]
        public int BattleAdCount;

        /// <summary>By video mission: 1 while it can still be taken today.</summary>
        public Dictionary<int, int> _videoCount = new()
        {
            [0] = 0,
            [1] = 1,
            [2] = 1,
            [3] = 1,
            [4] = 1,
            [5] = 1,
            [6] = 1,
        };
        public int _campGuardCount = GuardFightsADay;
        public long lastRefreshDonTime;
        public long lastRefreshExTime;
        public long lastRefreshTaskTime;
        public long lastGuardRefreshTime;
        public long lastVideoRefreshTime;

        // ---- the camp
        public bool AccSpTask;
        public int AcceptTaskNum;
        public int TaskMaxPerDay = 5;
        public Dictionary<int, CampRoleOne> BestNPC = [];
        public List<CampRoleOne> nowNPC = [];
        public long lastNPCRewardTime;

        /// <summary>Exchanges that are left today.</summary>
        public int[] exchangenum = [.. _exchangeNum];

        /// <summary>Exchanges that each day gives.</summary>
        public static readonly int[] _exchangeNum = [3, 6, 2, 3, 3, 3, 3, 1, 5, 5, 5, 5, 5];

        [JsonIgnore]
        public string CampGuardDes = "CampGuard_Des";

        /// <summary>Text ids, one for each hero, that say how to get it.</summary>
        [JsonIgnore]
        public List<string> UnLockStr = ["UnLockRole1", "UnLockRole2", "UnLockRole3", "UnLockRole4", "UnLockRole5"];
    }
}
