namespace Kilnheart;

/// <summary>The HUD of a run. It also queues the level-ups, so that their skill choices come one after another.</summary>
public partial class BattleLevelUICtrl : MediatorCtrlBase
{
    const float SecondsBeforeChoice = .8f;

    public ButtonCtrl Button_Pause = null!;
    public BattleExpCtrl mExpCtrl = null!;
    public BattleBossHPCtrl mHPCtrl = null!;
    public BattleGoldCtrl mGoldCtrl = null!;
    public BattleLevelWaveCtrl mLevelWaveCtrl = null!;
    public BattleBottomUICtrl mbottomCtrl = null!;
    public Node challenge_parent = null!;

    /// <summary>Level-ups whose skill has not been chosen yet.</summary>
    int levelupCount;
    Tween? seq_levelup;

    /// <summary>The open skill choice is that of a level-up. The wishing pool and the start of a run open it too.</summary>
    bool choosingForLevel;

    static BattleModuleData Run => GameLogic.BattleData;
    static bool IsGuardFight => Run.GetMode() == GameMode.eChallenge103;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnInit() => Button_Pause.onClick = OnClickPause;

    public override void OnOpen()
    {
        SdkManager.send_event_game_start(BattleSource.eWorld, BattleModuleData.Level_CurrentStage);
        mGoldCtrl.Node.Active = !IsGuardFight;
        challenge_parent.Active = IsGuardFight;
        if (IsGuardFight)
            Run.Challenge_SetUIParent(challenge_parent);
        WindowUI.CloseCurrency();
        GameLogic.Release.Mode.OnGotoNextRoom += OnGotoNextRoom;
        if (Run.isEnterSourceMain() && LocalSave.Instance.BattleIn_GetIn())
            RunClock.Resume();
        EnterRoom(GameLogic.Release.Mode.GetCurrentRoomID());
        CameraControlM.Instance.PlayStartAnimate();
        mExpCtrl.SetDropExp(Run.Challenge_DropExp());
        mExpCtrl.Init();
        UpdateGold();
        ShowBossHP(Run.GetBossHPPercent());
        mbottomCtrl.Init();
        ResumeLevelUps();
    }

    public override void OnClose()
    {
        seq_levelup?.Kill();
        mbottomCtrl.DeInit();
        GameLogic.Release.Mode.OnGotoNextRoom -= OnGotoNextRoom;
    }

    public override void OnLanguageChange() => mExpCtrl.OnLanguageChange();

    public override object? OnGetEvent(string eventName) =>
        eventName == BattleModuleMediator.Event_GetGoldPosition ? mGoldCtrl.Image_Gold.Position : null;

    public override void OnHandleNotification(INotification notification)
    {
        switch (notification.Name, notification.Body)
        {
            case (NotifyConst.BATTLE_GET_GOLD, _):
                UpdateGold();
                KeepClock(); // the record is written now anyway
                break;
            case (NotifyConst.BATTLE_GAMEOVER, _):
                ShowGameOver();
                break;
            case (NotifyConst.BATTLE_UI_BOSSHP_UPDATE, float share):
                ShowBossHP(share);
                break;
            case (NotifyConst.BATTLE_ROOM_TYPE, RoomType and not RoomType.eBoss):
                ShowBossHP(0);
                break;
            case (NotifyConst.BATTLE_EXP_UP, ProgressAniManager driver):
                mExpCtrl.ExpUP(driver);
                break;
            case (NotifyConst.BATTLE_LEVEL_UP, _):
                SoundUIType.eLevelUp.Play();
                SetLevelUpsDue(levelupCount + 1);
                break;
            case (NotifyConst.BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE, _) when choosingForLevel:
                choosingForLevel = false;
                LocalSave.Instance.BattleIn_AddLevelUpTaken();
                SetLevelUpsDue(levelupCount - 1);
                break;
            case (NotifyConst.Mode_Level.Currency_BattleKey, true):
                WindowUI.ShowCurrency(WindowID.WindowID_CurrencyBattleKey);
                break;
            case (NotifyConst.Mode_Level.Currency_BattleKey, false):
                WindowUI.CloseCurrency();
                break;
            case (NotifyConst.MainUI.GotoShop, string section):
                OpenShop(section);
                break;
            case (NotifyConst.BATTLE_UPDATE_BOTTOM, _):
                mbottomCtrl.Refresh();
                break;
            case (NotifyConst.BattleUI.level_wave_update, BattleLevelWaveData waves) when !IsGuardFight:
                mLevelWaveCtrl.SetInfo(waves);
                break;
        }
    }

    /// <summary>The shop's page is out of reach, so the section that the currency bar leads to opens over the run.</summary>
    static void OpenShop(string section)
    {
        bool isGold = section == ShopUICtrl.String_ShopOneGold;
        var type = isGold ? ShopSingleProxy.SingleType.eGold : ShopSingleProxy.SingleType.eDiamond;
        WindowUI.Reopen(WindowID.WindowID_ShopSingle, new ShopSingleProxy(new() { type = type }));
    }

    static void OnClickPause() => WindowUI.ShowWindow(WindowID.WindowID_Pause);

    void OnGotoNextRoom(RoomGenerateBase.Room room) => EnterRoom(room.RoomID);

    void EnterRoom(int room)
    {
        Button_Pause.Node.Active = !GameLogic.Hold.Guide.IsTutorialRun();
        GameLogic.Sound?.PlayBattleMusicSound(room);
        KeepClock();
    }

    /// <summary>The record of a trial holds the time of its countdown instead, which every room writes.</summary>
    static void KeepClock()
    {
        if (Run.GetMode() == GameMode.eLevel)
            RunClock.Keep();
    }

    void UpdateGold() => mGoldCtrl.SetGold((long)Run.GetGold());

    /// <summary>While bosses have HP left, their bar takes the place of the experience bar.</summary>
    void ShowBossHP(float share)
    {
        mHPCtrl.UpdateBossHP(share);
        mExpCtrl.Show(!mHPCtrl.IsShow());
    }

    void SetLevelUpsDue(int count)
    {
        levelupCount = count;
        if (count == 0 || choosingForLevel || seq_levelup is { Playing: true })
            return;
        GameLogic.Self?.LevelUp();
        OpenChoiceAfter(SecondsBeforeChoice);
    }

    /// <summary>A choice that was open when the run stopped comes back with the hero's landing; the others follow it.</summary>
    void ResumeLevelUps()
    {
        var save = LocalSave.Instance;
        levelupCount = save.BattleIn_GetIn() ? save.BattleIn_GetLevelUpsDue() : 0;
        bool isLevelUpOpen =
            save.BattleIn_GetLevelUpSkills() != null
            && save.BattleIn_GetLevelUpType() == (int)ChooseSkillProxy.ChooseSkillType.eLevel;
        choosingForLevel = levelupCount > 0 && isLevelUpOpen;
        if (levelupCount > 0 && !choosingForLevel)
            OpenChoiceAfter(HeroDropCtrl.Seconds + SecondsBeforeChoice);
    }

    void OpenChoiceAfter(float seconds) => seq_levelup = Tweens.Sequence(this).Wait(seconds).Call(OpenChoice);

    /// <summary>A fallen hero chooses after the revive, if at all.</summary>
    void OpenChoice()
    {
        if (GameLogic.Self is { } hero && hero.GetIsDead())
        {
            OpenChoiceAfter(SecondsBeforeChoice);
            return;
        }
        choosingForLevel = true;
        ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eLevel);
    }

    static void ShowGameOver()
    {
        bool asksForRating = GameConfig.GetCanOpenRateUI() && RateUrlManager.HasReviewPage;
        WindowUI.ShowWindow(asksForRating ? WindowID.WindowID_Rate : WindowID.WindowID_GameOver);
    }
}
