using Engine.Drawing;

namespace Kilnheart;

/// <summary>Starts and ends the fights of the idle page, which have no battle window to do it for them.</summary>
public static class IdleBattle
{
    /// <summary>Three frames: after a long picture the game catches up by two.</summary>
    const float PartSeconds = .05f;

    static Routine? setUp;

    static IdleBattle() => Game.Resetting += static () => setUp = null;

    /// <summary>What lies between two parts of a fight's set-up.</summary>
    public static Wait NextPicture => Wait.RealSeconds(PartSeconds);

    /// <summary>Until the room is drawn too. The fight stands still for so long.</summary>
    public static bool IsSettingUp => setUp is { Ended: false };

    static HangUpManager Idle => HangUpManager.Instance;

    /// <summary>The fight that plays itself, under the idle window.</summary>
    public static void Start()
    {
        Prepare(isChallenge: false);
        setUp = GameLogic.Release.Run(SetUp(GameLogic.Release.Mode.InitForHangUp()));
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
        setUp = GameLogic.Release.Run(SetUp(GameLogic.Release.Mode.InitForHangUpChallenge()));
        WindowUI.ShowWindow(WindowID.WindowID_HangUpChallengeBattle);
    }

    /// <summary>Tears down either kind of fight, also one that is half set up; without one it does nothing.</summary>
    public static void End()
    {
        if (!Idle.isHangUpModel)
            return;
        setUp?.Stop();
        Tweens.Kill(CameraControlM.Instance.Node);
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
        Idle.ResetAssistRoleId();
        Idle.isHangUpModel = true;
        Idle.isHangUpChallengeModel = isChallenge;
        Idle.clickHangUpChallenge = isChallenge;
        GameLogic.PlayBattleChallengeTest();
    }

    /// <summary>The page's buttons would hide the hero in the last rows.</summary>
    static void LiftRoom()
    {
        const float Rows = .8f;
        const float Seconds = .4f;
        CameraControlM.Instance.Node.MoveTo(new(0, 0, -Rows * GameLogic.RoomScaleZ), Seconds).Ease(Ease.InOut);
    }

    static IEnumerator<Wait> SetUp(IEnumerable<Wait> run)
    {
        foreach (var wait in run)
            yield return wait;
        CameraControlM.Instance.PlayStartAnimate(Idle.isHangUpChallengeModel ? null : LiftRoom);
        StillRoom.DrawGradually();
        if (Idle.isHangUpChallengeModel)
            GameLogic.BattleData.Challenge_Start();
        GameLogic.SetPause(true); // the first blow is to fall when it can be seen
        try
        {
            yield return NextPicture;
            if (Idle.HaveAssistHero())
                Idle.CreateAssitHero(Idle.chooseAssistRoleId);
            yield return Wait.Until(static () => !StillRoom.IsUnfinished);
        }
        finally
        {
            GameLogic.SetPause(false);
        }
    }
}
