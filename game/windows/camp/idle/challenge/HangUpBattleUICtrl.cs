/*
 * Referees a running idle challenge. OnOpen copies the level's goal into the counters and covers
 * the scene until the fight is set up; Frame then counts once a second until the kills or the time
 * decide it. A result pauses the game and stays up for a while, then EndBattle tears the fight
 * down behind a loading cover and ReturnToTrials reopens the menu. Giving up skips the result and
 * goes straight to EndBattle. isGameOver guards all of this, so that only one ending is started.
 */
using Engine.Interface;

namespace Kilnheart;

public sealed class HangUpBattleMediator() : MediatorBase("HangUpBattlePanel")
{
    protected override bool Fades => false;
}

/// <summary>Stands over a running idle challenge: counts its seconds and kills, tells the result, and leads home.</summary>
public sealed class HangUpBattleUICtrl : MediatorCtrlBase
{
    const float ResultSeconds = 3.5f;
    const float LoadingSeconds = 2;

    public IdleCover Sky = null!;
    public Label text_Time = null!;
    public Label text_Target = null!;
    public Progress Kills = null!;
    public Node obj_Success = null!;
    public Node obj_Fail = null!;
    public Node obj_Load = null!;
    public ButtonCtrl Button_GiveUp = null!;

    SecondTicker ticker;
    Tween? ending;
    int secondsLeft;
    int target;
    bool isGameOver;

    static HangUpManager Idle => HangUpManager.Instance;
    static int KillCount => Idle.hangUpChallengeKillCount;

    public override void OnInit() => Button_GiveUp.onClick = GiveUp;

    public override void OnOpen()
    {
        var level = Idle.challengeLevelInfo;
        secondsLeft = level.Minutes * 60;
        target = level.Kills;
        // The struct holds a fraction of a second from the last fight, which must not count
        // towards this one.
        ticker = default;
        isGameOver = false;
        obj_Success.Active = false;
        obj_Fail.Active = false;
        obj_Load.Active = false;
        Sky.ShowUntilFight();
        Sky.Get<Image>()!.Sprite?.Texture.Preload(); // or it would fade in over the empty world
    }

    public override void OnClose()
    {
        isGameOver = true;
        ending?.Kill();
        // Covers a window closed in mid-fight; after EndBattle the idle flag is already off and
        // the call does nothing.
        IdleBattle.End();
    }

    public override void OnLanguageChange() => ShowCounters();

    protected override void Frame()
    {
        // IsDue comes last because asking it adds the frame's time: while the fight is being set
        // up, no time runs.
        if (isGameOver || IdleBattle.IsSettingUp || !ticker.IsDue())
            return;
        // Checked before the countdown, so the tick that reaches 0 can still win. A one-minute
        // level counts 60 ticks and fails on the 61st.
        if (secondsLeft == 0)
        {
            ShowResult(obj_Fail, SoundUIType.eRunLost);
            return;
        }
        secondsLeft--;
        Idle.hangUpChallengeKillCount = GameLogic.BattleData.GetKillMonsters();
        ShowCounters();
        if (KillCount < target)
            return;
        Idle.WinChallengeLevel();
        ShowResult(obj_Success, SoundUIType.eRunWon);
    }

    static void Uncover(Node cover)
    {
        cover.Active = true;
        cover.Get<FrontEventCtrl>()!.Play(show: true);
    }

    static void ReturnToTrials()
    {
        WindowUI.CloseWindow(WindowID.WindowID_HangUpChallengeBattle);
        WindowUI.ShowWindow(WindowID.WindowID_Main);
        Facade.Instance.SendNotification(NotifyConst.MainUI.GotoHangUp);
        WindowUI.ShowWindow(WindowID.WindowID_HangUpChallenge);
    }

    void ShowCounters()
    {
        text_Time.Text = SayValue("时间", secondsLeft);
        text_Target.Text = SayValue("目标", $"{KillCount}/{target}");
        // Capped because several kills can fall within one second: 52 of 50 would overfill the
        // bar.
        Kills.Value = Math.Min(1, KillCount / (float)target);
    }

    void ShowResult(Node cover, SoundUIType sound)
    {
        GameLogic.Sound?.PlayResult(sound);
        isGameOver = true;
        GameLogic.SetPause(true);
        Uncover(cover);
        // Unscaled, so that the pause set above does not hold up the ending.
        ending = Tweens.Sequence(this).Unscaled().Wait(ResultSeconds).Call(EndBattle);
    }

    void GiveUp()
    {
        if (isGameOver)
            return;
        isGameOver = true;
        EndBattle();
    }

    void EndBattle()
    {
        obj_Success.Active = false;
        obj_Fail.Active = false;
        obj_Load.Active = true;
        // The pause of the result must not outlast the fight; after giving up there may be none to
        // clear.
        GameLogic.ClearPause();
        IdleBattle.End();
        ending = Tweens.Sequence(this).Unscaled().Wait(LoadingSeconds).Call(ReturnToTrials);
    }
}
