namespace Kilnheart;

public sealed partial class LocalSave
{
    /// <summary>All that "localsave.txt" holds. A new one is a new player.</summary>
    public sealed class SaveData
    {
        public bool bInit;

        /// <summary>Whether the moments in this file are in UTC. Older games kept the wall clock's.</summary>
        public bool hasUtcTimes;

        /// <summary>The files that have been written for this player. Older games did not note them.</summary>
        public SortedSet<string> files = [];
        public UserInfo userInfo = new();
        public MercenarySkillData mMercenarySkillData = new();
        public TreasureData mTreasureData = new();
        public TreasureCurrencyData mTreasureCurrencyData = new();
        public CardData mCardData = new();
        public ChallengeData mChallengeData = new();
        public TimeBoxData mTimeBoxData = new();
        public Stage mStage = new();
        public Stage mHardStage = new();
        public AchieveData mAchieveData = new();
        public Shop_MysticShopModel.MysticShopData mMysticShopData = new();
        public LocalSaveExtra mExtra = new();
        public FakeStageDrop mFakeStage = new();
        public FakeCardCost mFakeCardCost = new();
        public ShopLocal mShopLocal = new();
        public ActiveData mActiveData = new();
        public LocalMail mMail = new();
        public DropCard mDropCard = new();
        public HarvestData mHarvest = new();
        public GuideData mGuideData = new();
        public CampData mCampData = new();
        public CampRoleData mCampRoleData = new();
    }
}
