namespace Kilnheart;

/// <summary>The menu's bottom bar: six tabs with their locks and badges.</summary>
public sealed class MainDownCtrl : Component
{
    public const int PageCount = 6;

    /// <summary>The player level that opens the corps and the camps.</summary>
    public const int CorpsLevel = 4;
    const int CampCount = 5;

    static readonly string[] captions = ["Main_Shop", "Main_Equip", "Main_Battle", "挂机", "佣兵团", "阵营"];

    public MainTab[] Button_ = [];

    /// <summary>The plate that slides behind the open tab.</summary>
    public Node Front = null!;

    /// <summary>By page. The page scroll reads this very array.</summary>
    public bool[] Locks { get; } = new bool[PageCount];

    public MainTab this[MainPage page] => Button_[(int)page];

    static LocalSave Save => LocalSave.Instance;

    public void UpdateUI()
    {
        UpdateLock(MainPage.Mercenary, Save.GetLevel() < CorpsLevel);
        UpdateLock(MainPage.Camp, Save.GetLevel() < CorpsLevel);
        UpdateShopRedCount();
        UpdateEquipRedCount();
        UpdateMercenaryRedCount();
        UpdateCampRedCount();
    }

    public bool GetLock(MainPage page) => Locks[(int)page];

    public void UpdateMercenaryRedCount() =>
        this[MainPage.Mercenary].SetRedCount(RedNodeType.eRedUp, Save.GetMercenarySkillInfo().SkillCanUp() ? 1 : 0);

    public void UpdateShopRedCount()
    {
        int openings =
            Save.GetDiamondBoxFreeCount(LocalSave.TimeBoxType.BoxChoose_DiamondLarge)
            + Save.GetDiamondBoxFreeCount(LocalSave.TimeBoxType.BoxChoose_DiamondNormal)
            + Save.GetDiamondBoxAdFreeCount(LocalSave.TimeBoxType.BoxChoose_DiamondLarge);
        this[MainPage.Shop].SetRedCount(RedNodeType.eRedCount, openings);
    }

    public void UpdateEquipRedCount()
    {
        UpdateLock(MainPage.Equip, !Save.mGuideData.HasFoundEquipment);
        var tab = this[MainPage.Equip];
        if (Save.Equip_GetCanWearCount() is > 0 and var wearable)
            tab.SetRedCount(RedNodeType.eRedWear, wearable);
        else if (Save.Equip_GetNewCount() is > 0 and var unseen)
            tab.SetRedCount(RedNodeType.eRedNew, unseen);
        else
            tab.SetRedCount(RedNodeType.eGreenCount, Save.Equip_GetCanUpCount());
    }

    public void UpdateCampRedCount()
    {
        bool canLearn = Enumerable
            .Range(1, CampCount)
            .Select(Save.mCampData.GetCampOne)
            .Any(static camp => camp is { HasLesson: true });
        this[MainPage.Camp].SetRedCount(RedNodeType.eRedUp, canLearn ? 1 : 0);
    }

    public void OnLanguageChange()
    {
        for (int i = 0; i < PageCount; i++)
            Button_[i].Text.Text = Say(captions[i]);
        string opensAtLevel = Say("等级{0}解锁", CorpsLevel);
        this[MainPage.Mercenary].Button.SetDisableTips(opensAtLevel);
        this[MainPage.Camp].Button.SetDisableTips(opensAtLevel);
        this[MainPage.Equip].Button.SetDisableTips(Say("Main_EquipLocked"));
    }

    /// <param name="share">0 on the first page, 1 on the last.</param>
    public void MoveHighlight(float share)
    {
        const float Reach = 240;
        Front.Rect!.Place = Front.Rect.Place with { X = float.Lerp(-Reach, Reach, Math.Clamp(share, 0, 1)) };
    }

    void UpdateLock(MainPage page, bool locked)
    {
        Locks[(int)page] = locked;
        this[page].Locked = locked;
    }
}
