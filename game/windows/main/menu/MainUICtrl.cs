using Engine.Interface;
using static Kilnheart.NotifyConst;

namespace Kilnheart;

/// <summary>The main menu: six pages side by side, turned by tabs, swipes and notifications.</summary>
public sealed class MainUICtrl : MediatorCtrlBase
{
    const float MusicDelaySeconds = .3f;

    public ScrollRectBase mScrollRect = null!;
    public Grid Content = null!;
    public MainDownCtrl Down = null!;
    public ChapterSky Sky = null!;

    /// <summary>Sky and clouds behind the pages. On the idle page they give way to the fight.</summary>
    public IdleCover Scenery = null!;

    MainUIPage[] pages = [];
    Tween? musicStart;
    (long Midnight, long Five) shownDay;

    public MainPage CurrentPage { get; private set; } = MainPage.Battle;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnInit()
    {
        pages =
        [
            new MainUIPageShop(Content.Node, mScrollRect),
            new MainUIPageChar(Content.Node, mScrollRect),
            new MainUIPageBattle(Content.Node),
            new MainUIPage5(Content.Node),
            new MainUIPage3(Content.Node),
            new MainUIPage4(Content.Node),
        ];
        foreach (var page in Enum.GetValues<MainPage>())
        {
            Host(page).InitBefore();
            Down[page].Button.onClick = () => OnClickTab(page);
        }
        Host(MainPage.Shop).Init();
        Host(MainPage.Equip).Init(); // its many cells would stall the first turn to it
        mScrollRect.SetWhole(Content, MainDownCtrl.PageCount);
        mScrollRect.SetLocks(Down.Locks);
        mScrollRect.ValueChanged = position => Down.MoveHighlight(position.X);
        mScrollRect.EndDragItem = page => OnSwipe((MainPage)page);
    }

    public override void OnOpen()
    {
        SdkManager.send_event_page_show(WindowID.WindowID_Main, "SHOW");
        ApplicationEvent.OnOnlyMain += OnOnlyMain;
        GameLogic.ResetMaxResolution();
        musicStart = Tweens
            .Sequence(this)
            .Wait(MusicDelaySeconds)
            .Call(static () => GameLogic.Sound?.PlayBackgroundMusic(BackgroundMusicType.eMain));
        shownDay = LocalSave.Instance.DayMarks;
        LocalSave.Instance.CheckTime();
        WindowUI.ShowCurrency(WindowID.WindowID_Currency);
        GameLogic.SetInGame(false);
        Scenery.Show();

        foreach (var page in Enum.GetValues<MainPage>())
        {
            GuideOf(page)?.GoNext(0, Down[page].Button.Node);
            Host(page).SetActive(false);
            Down[page].SetOpen(false);
            Down[page].Play($"Button_Init{(int)page}");
        }
        CurrentPage = MainPage.Battle;
        mScrollRect.SetPage((int)CurrentPage);
        Down.MoveHighlight((int)CurrentPage / (MainDownCtrl.PageCount - 1f));
        Enter(CurrentPage);
        update_page();
    }

    /// <summary>What time brings shows at once, also in windows that are open: energy, free chests, and a new day.</summary>
    protected override void Frame()
    {
        LocalSave.Instance.RefillKeys();
        ChestTimer.Advance(DiamondChest.Normal);
        ChestTimer.Advance(DiamondChest.Large);
        if (LocalSave.Instance.DayMarks == shownDay)
            return;

        shownDay = LocalSave.Instance.DayMarks;
        LocalSave.Instance.CheckTime();
        Facade.Instance.SendNotification(NotifyConst.PUB_DAY_UPDATE);
        Facade.Instance.SendNotification(MainUI.UpdatePage);
    }

    protected override void LateFrame()
    {
        base.LateFrame();
        ShowPagesInView();
    }

    public override void OnClose()
    {
        ApplicationEvent.OnOnlyMain -= OnOnlyMain;
        musicStart?.Kill();
        Host(CurrentPage).Close();
        WindowUI.CloseWindow(WindowID.WindowID_HangUp);
        WindowUI.CloseCurrency();
    }

    public override void OnHandleNotification(INotification notification)
    {
        switch (notification.Name)
        {
            case MainUI.GotoShop:
                TouchPage(MainPage.Shop);
                break;
            case MainUI.GotoMainMap:
                TouchPage(MainPage.Battle);
                WindowUI.CloseWindow(WindowID.WindowID_Guide);
                break;
            case MainUI.GotoHangUp:
                TouchPage(MainPage.Idle);
                break;
            case MainUI.GotoMernary:
                TouchPage(MainPage.Mercenary);
                break;
            case MainUI.GotoCamp:
                TouchPage(MainPage.Camp);
                break;
            case MainUI.ShopRedCountUpdate:
                Down.UpdateShopRedCount();
                break;
            case MainUI.EquipRedCountUpdate:
                Down.UpdateEquipRedCount();
                break;
            case MainUI.MernaryUpdate:
                Down.UpdateMercenaryRedCount();
                break;
            case MainUI.UpdateCamp:
                Down.UpdateCampRedCount();
                break;
            case MainUI.UpdatePage:
                update_page();
                break;
            case MainUI.LayerUpdate:
                Sky.Show(Chapters.Chosen);
                break;
        }
        foreach (var page in pages)
            page.HandleNotification(notification);
    }

    public override void OnLanguageChange()
    {
        foreach (var page in pages)
            page.OnLanguageChange();
        Down.OnLanguageChange();
    }

    public override object? OnGetEvent(string eventName) =>
        pages.Select(page => page.OnGetEvent(eventName)).FirstOrDefault(static answer => answer != null);

    /// <summary>Turns to a page, whether it is locked or not.</summary>
    public void TouchPage(MainPage next)
    {
        var old = CurrentPage;
        if (next == old)
            return;
        CurrentPage = next;
        if (next == MainPage.Shop)
            LocalSave.Instance.mGuideData.SetIndex(1); // the pointer goes on from the tab to the free chest
        mScrollRect.SetPage((int)next, animate: true);

        string direction = next < old ? "Left" : "Right";
        for (var passed = old; passed != next; passed += next < old ? -1 : 1)
        {
            Down[passed].SetOpen(false);
            Host(passed).Close();
            Down[passed].Play($"Button_{direction}{(passed == old ? "Out" : "OutMove")}{(int)passed}");
        }
        Enter(next);
        SwitchIdleBattle(next == MainPage.Idle);
        Down[next].Play($"Button_{direction}In{(int)next}");
    }

    /// <summary>Closed pages are seen to leave, to slide by, and to be pulled in by a swipe.</summary>
    void ShowPagesInView()
    {
        const float OutOfView = .999f;
        // The idle page's window doesn't slide in, but appears where the old page still is.
        bool isWayInView = CurrentPage != MainPage.Idle;
        float place = mScrollRect.Position.X * (MainDownCtrl.PageCount - 1);
        for (int i = 0; i < pages.Length; i++)
        {
            bool isInView = isWayInView && MathF.Abs(i - place) < OutOfView;
            // A swipe may pull the page out of view on which it began. Hidden, that page's list would never end it.
            if (isInView || !mScrollRect.bDragging)
                pages[i].SetActive(i == (int)CurrentPage || isInView && pages[i].HasBeenOpen);
        }
    }

    MainUIPage Host(MainPage page) => pages[(int)page];

    void Enter(MainPage page)
    {
        var host = Host(page);
        host.Init();
        host.SetActive(true);
        Down[page].SetOpen(true);
        host.Open();
        Down.UpdateUI(); // or a tutorial that begins with the page could point at a tab that is still locked
        host.OnLanguageChange();
    }

    void OnClickTab(MainPage page)
    {
        GuideOf(page)?.CurrentOver(0);
        TouchPage(page);
    }

    void OnSwipe(MainPage page)
    {
        if (page != CurrentPage)
            GameLogic.Sound?.PlayUI((int)SoundButtonType.eButton_MainPage); // as the page's tab does
        TouchPage(page);
    }

    void update_page()
    {
        Down.UpdateUI();
        mScrollRect.DragDisableForce = false;
    }

    void OnOnlyMain()
    {
        bool isAskedForName = LocalSave.Instance.GetUserName() == "";
        if (!isAskedForName)
            LocalSave.Instance.mGuideData.CheckDiamondBox(Down[MainPage.Shop].Button.Node, 0);
    }

    /// <summary>The tutorial that begins with a tap on the page's tab.</summary>
    static GuideManager.GuideUIBase? GuideOf(MainPage page) =>
        page switch
        {
            MainPage.Equip => GameLogic.Hold.Guide.mEquip,
            MainPage.Mercenary => GameLogic.Hold.Guide.mMercenary,
            MainPage.Camp => GameLogic.Hold.Guide.mCamps,
            _ => null,
        };

    void SwitchIdleBattle(bool on)
    {
        if (on)
        {
            IdleBattle.Start();
            Scenery.ShowUntilFight();
            return;
        }
        Scenery.Show();
        WindowUI.CloseWindow(WindowID.WindowID_HangUp);
        LocalSave.Instance.BattleIn_DeInit();
        GameLogic.BattleData.ActiveID = 0;
    }
}
