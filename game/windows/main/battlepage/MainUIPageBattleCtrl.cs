using Engine.Interface;
using static Kilnheart.NotifyConst;

namespace Kilnheart;

/// <summary>The page on which the menu opens: the chosen chapter, the player's best in it, and the start of a run.</summary>
public sealed class MainUIPageBattleCtrl : MediatorCtrlBase
{
    public enum eBattleState
    {
        eBattle,
        eActive,
    }

    const int MenuAdPosition = 1;
    const int BombFieldActivity = 3001;
    const int BombDodgeActivity = 3002;

    public ButtonCtrl Button_Start = null!;
    public ButtonCtrl Button_Pre = null!;
    public ButtonCtrl Button_Next = null!;
    public ButtonCtrl Button_Role = null!;
    public ButtonCtrl Button_Setting = null!;
    public ButtonCtrl Button_Mail = null!;
    public ButtonCtrl Button_Harvest = null!;
    public ButtonCtrl Button_WorldRank = null!;
    public ButtonCtrl Button_Ad = null!;
    public ButtonCtrl Button_7Days = null!;
    public ButtonCtrl Button_ExChange = null!;
    public ButtonCtrl Button_Match = null!;
    public ButtonCtrl Button_Achieve = null!;

    // For developers.
    public ButtonCtrl Button_Test = null!;
    public ButtonCtrl Button_ModeTest = null!;
    public ButtonCtrl Button_Change = null!;
    public ButtonCtrl Button_Challenge = null!;

    public MainUILevelItem mStageItem = null!;
    public MainUIBattleLayerCtrl mLayerCtrl = null!;
    public GoldTextCtrl mKeyCtrl = null!;
    public RedNodeCtrl mMailRedCtrl = null!;
    public RedNodeCtrl mHarvestRedCtrl = null!;
    public RedNodeCtrl mAchieveRedCtrl = null!;
    public RedNodeCtrl mSignInRedCtrl = null!;
    public RedNodeCtrl mRewardsRedCtrl = null!;
    public CreateNameCtrl obj_creatName = null!;
    public Label Text_ChapterIndex = null!;
    public Label Text_BestStage = null!;
    public Label Text_BestScore = null!;
    public Label txt_HeraModel = null!;
    public Label txt_Name = null!;
    public Label txt_MercenatyName = null!;
    public Image img_icon = null!;
    public Image img_kuang = null!;

    /// <summary>The list of activities, where it takes the place of the chapter.</summary>
    ActiveUICtrl? activeui;
    MatchDefenceTimeUICtrl? matchui;

    /// <summary>False while it slides away, when no tutorial may begin on it any more.</summary>
    bool isOpen;
    bool isHarvestRipe;

    /// <summary>A run that was closed waits to be taken up, and belongs to the chapter in which it was begun.</summary>
    bool isRunWaiting;

    /// <summary>No control switches the view; only a stored value can.</summary>
    static eBattleState mState => (eBattleState)PlayerPrefsEncrypt.GetInt("mainui_battle_state");

    static LocalSave Save => LocalSave.Instance;

    public override void OnInit()
    {
        obj_creatName.Node.Active = Save.GetUserName() == "";
        obj_creatName.OnNamed = () =>
        {
            UpdateProfile();
            Chapters.OnClickPlay();
        };
        Button_Start.onClick = Chapters.OnClickPlay;
        Button_Pre.onClick = static () => Chapters.Chosen--;
        Button_Next.onClick = OnClickNext;
        Button_Harvest.onClick = OnClickHarvest;
        Button_Setting.onClick = OnclickSettting;
        Button_Match.onClick = () => (matchui ??= MatchDefenceTimeUICtrl.Embed(Node)).Open();
        Button_Test.onClick = OnClickTest;
        Button_ModeTest.onClick = static () => TryActivity(BombFieldActivity);
        Button_Change.onClick = static () => TryActivity(BombDodgeActivity);
        Button_Challenge.onClick = OnClickChallenge;
        Opens(mStageItem.Button_Click, WindowID.WindowID_SelectChapter);
        Opens(mLayerCtrl.Button_Layer, WindowID.WindowID_SelectChapter);
        Opens(Button_Role, WindowID.WindowID_RoleSetting);
        Opens(Button_Achieve, WindowID.WindowID_Achieve);
        Opens(Button_Mail, WindowID.WindowID_Mail);
        Opens(Button_WorldRank, WindowID.WindowID_WorldRank);
        Opens(Button_Ad, WindowID.WindowID_VideoMission);
        Opens(Button_7Days, WindowID.WindowID_7Days);
        Opens(Button_ExChange, WindowID.WindowID_ExChangeUI);
        Button_Test.Node.Parent!.Active = GameLauncher.Instance.testAttackAndHp;
#if !DEBUG
        Debugger.enable = Log.Notes = ServerDataControl.instance.IsCode;
#endif
    }

    public override void OnOpen()
    {
        isOpen = true;
        MenuUnlocks.Grant();
        if (!Save.isVip)
            Save.ShowThirdVideo(MenuAdPosition);
        Save.OnMaxLevelUpdate += UpdateBest;

        Button_WorldRank.Node.Active = ServerDataControl.instance.isShowRank;
        Button_ExChange.Node.Active = ExChangeUICtrl.AreCodesAllowed;
        Button_Harvest.Node.Active = Save.Card_GetHarvestAvailable();
        Button_Match.Node.Active = NetConfig.MatchAddress != null && !GameLogic.Hold.Guide.GetNeedGuide();
        mKeyCtrl.SetValue(GameConfig.GetModeLevelKey());
        UpdateGiftButton();
        UpdateProfile();
        UpdateLayer();
        update_mail();
        update_harvest();
        UpdateAchievements();
        UpdateDailyGifts();
        CheckUnlockStage();
        if (mState == eBattleState.eActive)
            activeui ??= ActiveUICtrl.Embed(Node);
    }

    protected override void LateFrame()
    {
        if (Save.mHarvest.can_reward != isHarvestRipe)
            update_harvest();
        if (!isOpen)
            return;

        if (isRunWaiting && !Save.BattleIn_In)
            CheckUnlockStage(); // the player has given it up
        MenuUnlocks.Greet();
        if (!obj_creatName.Node.Active)
            GameLogic.Hold.Guide.ShowWaiting();
    }

    public override void OnClose()
    {
        isOpen = false;
        Save.OnMaxLevelUpdate -= UpdateBest;
        matchui?.Close();
    }

    public override void OnHandleNotification(INotification notification)
    {
        switch (notification.Name)
        {
            case ShopUI.GiftChange:
                UpdateGiftButton();
                break;
            case PUB_UI_UPDATE_CURRENCY or MainUI.UpdatePage:
                UpdateAchievements();
                UpdateDailyGifts();
                UpdateProfile();
                UpdateLayer();
                break;
            case MainUI.LayerUpdate:
                UpdateLayer();
                break;
            case MainUI.MailUpdate:
                update_mail();
                break;
            case MainUI.HarvestUpdate:
                update_harvest();
                break;
        }
    }

    public override void OnLanguageChange()
    {
        UpdateBest();
        mLayerCtrl.UpdateStageCount();
        activeui?.OnLanguageChange();
    }

    public override object? OnGetEvent(string eventName) => activeui?.OnGetEvent(eventName);

    /// <summary>Starts the guard fight, which costs nothing.</summary>
    public static void OnClickChallenge() => Chapters.StartSoon(static () => GameLogic.PlayBattleChallenge());

    public static void OnclickMercenary() => WindowUI.ShowWindow(WindowID.WindowID_Mercenary);

    public static void OnclickSettting() => WindowUI.ShowWindow(WindowID.WindowID_MainSetting);

    /// <summary>Calendar days since the first sign-in; 0 before it.</summary>
    public static int GetNowSignDay() => SignInWeek.Today;

    static void TryActivity(int id)
    {
        GameLogic.BattleData.Challenge_UpdateMode(id);
        WindowUI.ShowWindow(WindowID.WindowID_Battle);
    }

    static void Opens(ButtonCtrl button, WindowID window) => button.onClick = () => WindowUI.ShowWindow(window);

    static void OnClickNext()
    {
        if (Chapters.Chosen < Save.Stage_GetStage())
            Chapters.Chosen++;
        else
            TipsUIManager.Instance.Show(Say("请先通过该章节"));
    }

    static void OnClickHarvest()
    {
        if (NetManager.NetTime > 0)
            WindowUI.ShowWindow(WindowID.WindowID_AdHarvest);
        else
            TipsUIManager.Instance.Show(Say("重启"));
    }

    static void OnClickTest()
    {
        Save.mStage.CurrentStage = Chapters.Count;
        Save.TestLevelUp();
    }

    /// <summary>Chooses and announces a chapter that the last run has opened.</summary>
    void CheckUnlockStage()
    {
        isRunWaiting = Save.BattleIn_GetIn();
        if (isRunWaiting)
            return;
        if (!Save.mStage.FirstIn && !Save.mHardStage.FirstIn)
            return;
        // The game begins in normal difficulty, and a run that is taken up brings its own.
        if (!Save.Stage_GetFirstIn())
            GameLauncher.Instance.curLevelModel = Save.mStage.FirstIn ? LevelModel.Normal : LevelModel.Hero;
        int chapter = Chapters.Clamp(Save.Stage_GetStage());
        Chapters.Chosen = chapter;
        UnlockStageUICtrl.Announce(chapter);
    }

    void UpdateLayer()
    {
        int chapter = Chapters.Chosen;
        Button_Pre.Node.Active = chapter > 1;
        Button_Next.Node.Active = chapter < Chapters.Count;
        txt_HeraModel.Node.Active = Chapters.IsHeroDifficulty;
        mStageItem.Init(chapter);
        mLayerCtrl.SetLayer(ChapterBoxes.LevelOf(ChapterBoxes.FirstUntaken));
        UpdateBest();
    }

    void UpdateBest()
    {
        var progress = Chapters.Progress;
        Text_ChapterIndex.Text = Chapters.Table.GetChapterFullName(Chapters.Chosen);
        Text_BestScore.Text = Digits.Grouped(Save.GetScore());
        Text_BestStage.Text =
            Chapters.Chosen < progress.CurrentStage
                ? Say("Main_PassStage")
                : SayValue(
                    "最高层数",
                    $"{progress.GetCurrentMaxLevel()}/{Chapters.Table.GetCurrentMaxLevel(progress.CurrentStage)}"
                );
    }

    void UpdateProfile()
    {
        var user = Save.GetUserInfo();
        txt_Name.Text = Save.GetUserName();
        txt_MercenatyName.Text = user.MercenaryName;
        txt_MercenatyName.Node.Active = !string.IsNullOrEmpty(user.MercenaryName);
        Portrait.Show(img_icon, img_kuang, user.UserIcon, user.UserKuang);
    }

    void update_mail()
    {
        int unread = Save.Mail.GetRedCount();
        Button_Mail.Node.Active = unread > 0;
        mMailRedCtrl.SetType(RedNodeType.eRedCount);
        mMailRedCtrl.Value = unread;
    }

    void update_harvest()
    {
        mHarvestRedCtrl.SetType(RedNodeType.eWarning);
        isHarvestRipe = Save.mHarvest.can_reward;
        mHarvestRedCtrl.Value = isHarvestRipe ? 1 : 0;
    }

    void UpdateAchievements()
    {
        int waiting = Save.Achieve_get_finish_notgot_count();
        Button_Achieve.Node.Active = Save.Achieve_HasBegun;
        mAchieveRedCtrl.SetType(RedNodeType.eRedCount);
        mAchieveRedCtrl.Value = waiting;
    }

    void UpdateDailyGifts()
    {
        Button_7Days.Node.Active = !SignInWeek.IsOver;
        mSignInRedCtrl.SetType(RedNodeType.eWarning);
        mSignInRedCtrl.Value = SignInWeek.IsSigned(SignInWeek.Today) ? 0 : 1;
        mRewardsRedCtrl.SetType(RedNodeType.eWarning);
        mRewardsRedCtrl.Value = Save.GetUserInfo().videoCount.Values.Any(static claimsLeft => claimsLeft > 0) ? 1 : 0;
    }

    void UpdateGiftButton() => Button_Ad.Node.Active = VideoPlace.DailyRewards.IsOffered();
}
