using Engine.Interface;

namespace Kilnheart;

/// <summary>The HUD of a run. It also queues the level-ups, so that their skill choices come one after another.</summary>
public class BattleLevelUICtrl : MediatorCtrlBase
{
    const float SecondsBeforeChoice = .8f;
    const int LevelUpSound = 5000007;

    public ButtonCtrl Button_Pause = null!;
    public BattleExpCtrl mExpCtrl = null!;
    public BattleBossHPCtrl mHPCtrl = null!;
    public BattleGoldCtrl mGoldCtrl = null!;
    public BattleLevelWaveCtrl mLevelWaveCtrl = null!;
    public Node challenge_parent = null!;

    /// <summary>Level-ups whose skill has not been chosen yet.</summary>
    int levelupCount;
    Tween? seq_levelup;

    static BattleModuleData Run => GameLogic.Hold.BattleData;
    static bool IsGuardFight => Run.GetMode() == GameMode.eChallenge103;

    public override void OnInitBefore() => bInitSize = false;

    public override void OnInit() => Button_Pause.onClick = static () => WindowUI.ShowWindow(WindowID.WindowID_Pause);

    public override void OnOpen()
    {
        SdkManager.send_event_game_start(BattleSource.eWorld, BattleModuleData.Level_CurrentStage);
        mGoldCtrl.Node.Active = !IsGuardFight;
        challenge_parent.Active = IsGuardFight;
        if (IsGuardFight)
            Run.Challenge_SetUIParent(challenge_parent);
        WindowUI.CloseCurrency();
        GameLogic.Hold.Sound?.PlayBackgroundMusic(BackgroundMusicType.eBattle);
        GameLogic.Release.Mode.OnGotoNextRoom += OnGotoNextRoom;
        EnterRoom(GameLogic.Release.Mode.GetCurrentRoomID());
        CameraControlM.Instance.PlayStartAnimate();
        mExpCtrl.Init();
        UpdateGold();
        ShowBossHP(Run.GetBossHPPercent());
    }

    public override void OnClose()
    {
        seq_levelup?.Kill();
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
                break;
            case (NotifyConst.BATTLE_GAMEOVER, _):
                ShowGameOver();
                break;
            case (NotifyConst.BATTLE_UI_BOSSHP_UPDATE, float share):
                ShowBossHP(share);
                break;
            case (NotifyConst.BATTLE_ROOM_TYPE, RoomGenerateBase.RoomType and not RoomGenerateBase.RoomType.eBoss):
                ShowBossHP(0);
                break;
            case (NotifyConst.BATTLE_EXP_UP, ProgressAniManager driver):
                mExpCtrl.ExpUP(driver);
                break;
            case (NotifyConst.BATTLE_LEVEL_UP, _):
                GameLogic.Hold.Sound?.PlayUI(LevelUpSound);
                if (++levelupCount == 1)
                    OpenLevelUpUI();
                break;
            case (NotifyConst.BATTLE_CHOOSESKILL_TO_BATTLE_CLOSE, _):
                levelupCount = Math.Max(0, levelupCount - 1);
                if (levelupCount > 0)
                    OpenLevelUpUI();
                break;
            case (NotifyConst.BattleUI.level_wave_update, BattleLevelWaveData waves) when !IsGuardFight:
                mLevelWaveCtrl.SetInfo(waves);
                break;
        }
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room) => EnterRoom(room.RoomID);

    void EnterRoom(int room)
    {
        Button_Pause.Node.Active = !GameLogic.Hold.Guide.GetNeedGuide();
        GameLogic.Hold.Sound?.PlayBattleMusicSound(room);
    }

    void UpdateGold() => mGoldCtrl.SetGold((long)Run.GetGold());

    /// <summary>While bosses have HP left, their bar takes the place of the experience bar.</summary>
    void ShowBossHP(float share)
    {
        mHPCtrl.UpdateBossHP(share);
        mExpCtrl.Show(!mHPCtrl.IsShow());
    }

    void OpenLevelUpUI()
    {
        GameLogic.Self?.LevelUp();
        seq_levelup?.Kill();
        seq_levelup = Tweens
            .Sequence(this)
            .Wait(SecondsBeforeChoice)
            .Call(static () => ChooseSkillProxy.Open(ChooseSkillProxy.ChooseSkillType.eLevel));
    }

    static void ShowGameOver()
    {
        bool asksForRating = GameConfig.GetCanOpenRateUI() && WindowUI.IsBuilt(WindowID.WindowID_Rate);
        WindowUI.ShowWindow(asksForRating ? WindowID.WindowID_Rate : WindowID.WindowID_GameOver);
    }
}
