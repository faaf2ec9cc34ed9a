namespace Kilnheart;

/// <summary>Owns everything that the player has or has done, for as long as the program runs.</summary>
public sealed partial class LocalSave
{
    static LocalSave? instance;

    /// <summary>The first call reads the player's main file.</summary>
    public static LocalSave Instance
    {
        get
        {
            if (instance?.home == Engine.Files.DataFolder.Home)
                return instance;
            instance?.Forget(); // the player's folder is another one
            instance = new();
            instance.CreateThread();
            return instance;
        }
    }

    LocalSave() { }

    /// <summary>Slots for equipment, and the position that each takes.</summary>
    public const int EquipCount = 6;
    public static readonly Dictionary<int, int> EquipPositions = Enumerable
        .Range(0, EquipCount)
        .ToDictionary(slot => slot, slot => slot + 1);

    /// <summary>How each quality is shown, from 0 to 9.</summary>
    public static readonly Dictionary<int, Engine.Drawing.Colour> QualityColors = new Engine.Drawing.Colour[]
    {
        Rgb(226, 226, 226),
        Rgb(226, 226, 226),
        Rgb(105, 217, 99),
        Rgb(58, 191, 227),
        Rgb(215, 108, 255),
        Rgb(254, 228, 17),
        Rgb(255, 66, 49),
        Rgb(255, 235, 14),
        Rgb(255, 235, 14),
        Rgb(255, 235, 14),
    }
        .Select((colour, quality) => (colour, quality))
        .ToDictionary(q => q.quality, q => q.colour);

    static Engine.Drawing.Colour Rgb(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);

    // ---- the lists of the world rank
    public readonly Dictionary<int, InfoOfUser?> UserInfos = Enumerable
        .Range(1, 5)
        .ToDictionary(list => list, _ => (InfoOfUser?)null);
    public readonly Dictionary<int, List<InfoOfUser>> RankUserInfos = Enumerable
        .Range(1, 5)
        .ToDictionary(list => list, _ => new List<InfoOfUser>());
    public int myRank;

    // ---- what windows remember while the program runs
    public EquipUIType CurEquipUIType { get; set; }
    public CampType CurCamp { get; set; }
    public bool isCanGuide;
    public int popRoleId;
    public int popIndex;

    /// <summary>The hero's level in the run.</summary>
    public int nowLevel;

    // ---- the records; those without a question mark are there from the first moment
    public SaveData mSaveData { get; private set; } = null!;
    public LocalSaveExtra SaveExtra => mSaveData.mExtra;
    public Stage mStage => mSaveData.mStage;
    public Stage mHardStage => mSaveData.mHardStage;
    public FakeStageDrop mFakeStageDrop => mSaveData.mFakeStage;
    public FakeCardCost mFakeCardCost => mSaveData.mFakeCardCost;
    public GuideData mGuideData => mSaveData.mGuideData;
    public ShopLocal mShop => mSaveData.mShopLocal;
    public CampData mCampData => mSaveData.mCampData;
    public CampRoleData mCampRoleData => mSaveData.mCampRoleData;
    public LocalMail Mail => mSaveData.mMail;
    public EquipData mEquip { get; private set; } = new();
    public GemData mGem { get; set; } = new();

    UserInfo userInfo => mSaveData.userInfo;

    /// <summary>Takes up every record, in this order. Once, at start, when the tables are there.</summary>
    public void InitData()
    {
        InitBoxDrop();
        InitCard();
        InitCamp();
        InitCampRole();
        InitActive();
        InitUserInfo();
        InitTreasureCurrencyData();
        InitChallenge();
        InitKeyTime();
        InitTimeBoxTime();
        InitStage();
        InitHardStage();
        InitEquips();
        InitGems();
        InitAchieve();
        SaveExtra.Init();
        InitAdCount();
    }
}
