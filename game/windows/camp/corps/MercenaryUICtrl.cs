using Engine.Assets;

namespace Kilnheart;

public sealed class MercenaryMediator() : MediatorBase("MercenaryUIPanel")
{
    protected override List<string> OnListNotificationInterests() => [NotifyConst.MainUI.MernaryUpdate];
}

/// <summary>The corps, as a page of the menu or as a window: its level, its skills and its treasures, above the heroes.</summary>
public sealed class MercenaryUICtrl : MediatorCtrlBase
{
    const int CorpsTab = 0;
    const int SkillTab = 1;
    const int TreasureTab = 2;

    public TabRowCtrl Tabs = null!;
    public RedNodeCtrl Tab_Skills = null!;
    public CorpsOverview Overview = null!;
    public MercenarySkillUICtrl Skills = null!;
    public MercenaryTreasureUI Treasures = null!;
    public CorpsFounding Founding = null!;
    public CorpsHeroSlot[] Hero = [];

    /// <summary>Only the window has one.</summary>
    [Optional]
    public ButtonCtrl? Button_Leave;

    bool isOpen;

    static LocalSave Save => LocalSave.Instance;
    static bool IsFounded => !string.IsNullOrEmpty(Save.GetUserInfo().MercenaryName);

    public override void OnInit()
    {
        Tabs.OnChosen = OnTabChosen;
        Tab_Skills.SetType(RedNodeType.eRedUp);
        Founding.OnFounded = OnFounded;
        Button_Leave?.onClick = static () => WindowUI.CloseWindow(WindowID.WindowID_Mercenary);
    }

    public override void OnOpen()
    {
        isOpen = true;
        if (IsFounded)
            PointAtTreasures();
    }

    public override void OnClose()
    {
        if (!isOpen)
            return;
        isOpen = false;
        Treasures.upTreasureItem.Node.Active = false;
        CorpsTutorial.End();
        GameLogic.Hold.Guide.mMercenary.IsDeclined = true;
    }

    public override void OnLanguageChange() => UpdataPage();

    public override void OnHandleNotification(INotification notification)
    {
        if (notification.Name is NotifyConst.PUB_UI_UPDATE_CURRENCY or NotifyConst.MainUI.MernaryUpdate)
            UpdataPage();
    }

    static void RecruitThief()
    {
        if (Save.GetUserInfo().MercenaryLevel < CorpsLevels.OfThief || Save.GetHaveRole().Contains(Heroes.Thief))
            return;
        Save.SetUserHaveRole(Heroes.Thief.ToString());
        TipsUIManager.Instance.Show(Say("恭喜获得", Say("盗贼职业")));
    }

    void UpdataPage()
    {
        if (!isOpen)
            return;
        RecruitThief();
        bool isFounded = IsFounded;
        Founding.Node.Active = !isFounded;
        Tabs.Node.Active = isFounded;
        Tab_Skills.Value = Save.GetMercenarySkillInfo().SkillCanUp() ? 1 : 0;
        Overview.Node.Active = isFounded && Tabs.Current == CorpsTab;
        Skills.Node.Active = isFounded && Tabs.Current == SkillTab;
        Treasures.Node.Active = isFounded && Tabs.Current == TreasureTab;
        if (Overview.Node.Active)
            Overview.Refresh();
        if (Skills.Node.Active)
            Skills.Refresh();
        if (Treasures.Node.Active)
            Treasures.Refresh();
        foreach (var (slot, hero) in Hero.Zip(Heroes.All))
            slot.Show(hero);
    }

    void OnFounded()
    {
        UpdataPage();
        PointAtTreasures();
    }

    void PointAtTreasures() => CorpsTutorial.PointTheWay(Tabs.Node.Children[TreasureTab]);

    void OnTabChosen(int tab)
    {
        UpdataPage();
        if (tab == TreasureTab)
            CorpsTutorial.PointTheWay(Treasures.GetGuideRectTrans());
    }
}
