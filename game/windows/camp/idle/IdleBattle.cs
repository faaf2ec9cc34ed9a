namespace Kilnheart;

/// <summary>Starts and ends the fights of the idle page, which have no battle window to do it for them.</summary>
public static class IdleBattle
{
    static HangUpManager Idle => HangUpManager.Instance;

    /// <summary>The fight that plays itself, under the idle window.</summary>
    public static void Start()
    {
        Prepare(isChallenge: false);
        GameLogic.Release.Mode.InitForHangUp();
        CameraControlM.Instance.PlayStartAnimate();
        WindowUI.ShowWindow(WindowID.WindowID_HangUp);
    }

    /// <summary>Leaves the menu for a level of the chosen challenge chapter.</summary>
    public static void ChallengeStart(int level)
    {
        WindowUI.CloseWindow(WindowID.WindowID_HangUp);
        WindowUI.CloseWindow(WindowID.WindowID_Main);
        WindowUI.CloseWindow(WindowID.WindowID_Currency);
        Idle.hangUpChallengeChapterLevel = level;
        Idle.hangUpChallengeKillCount = 0;
        Idle.hangUpChallengeState = false;
        Prepare(isChallenge: true);
        GameLogic.Release.Mode.InitForHangUpChallenge();
        CameraControlM.Instance.PlayStartAnimate();
        WindowUI.ShowWindow(WindowID.WindowID_HangUpChallengeBattle);
    }

    /// <summary>Tears down either kind of fight; without one it does nothing.</summary>
    public static void End()
    {
        if (!Idle.isHangUpModel)
            return;
        GameLogic.Release.Game.EndGame();
        GameLogic.Release.Release();
        GameLogic.BattleData.Challenge_DeInit();
        GameLogic.BattleData.ActiveID = 0;
        GameLogic.SetInGame(false);
        LocalSave.Instance.BattleIn_DeInit();
        Idle.isHangUpModel = false;
        Idle.isHangUpChallengeModel = false;
        Idle.clickHangUpChallenge = false;
    }

    static void Prepare(bool isChallenge)
    {
        LocalSave.Instance.BattleIn_DeInit();
        Idle.isHangUpModel = true;
        Idle.isHangUpChallengeModel = isChallenge;
        Idle.clickHangUpChallenge = isChallenge;
        GameLogic.PlayBattleChallengeTest();
    }
}
