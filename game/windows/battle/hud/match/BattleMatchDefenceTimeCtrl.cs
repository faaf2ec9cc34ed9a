using Engine.Assets;
using Match = Kilnheart.NotifyConst.MatchDefenceTime;

namespace Kilnheart;

/// <summary>The HUD of a match: the run's gold is the score, and a fallen hero stands up again after a countdown.</summary>
public sealed class BattleMatchDefenceTimeCtrl : BattleLevelUICtrl
{
    const float SecondsBeforeCountdown = .6f;
    const int ReviveSeconds = 10;

    public BattleMatchDefenceTime_DeadCtrl mDeadCtrl = null!;

    readonly SequencePool mPool = new();

    /// <summary>The strip with clock, names and scores. It stands outside the panel, and the challenge fills it.</summary>
    Node parent = null!;

    public override void OnInit()
    {
        base.OnInit();
        parent = Template.Make("UIPanel/BattleUI/BattleMatchDefenceTime_Condition", GameNode.m_InGame2)!;
        parent.MakeRect().Place = new(0, PlatformHelper.GetFringeHeight());
        mExpCtrl.SetFringe();
        mDeadCtrl.Show(false);
    }

    public override void OnOpen()
    {
        mPool.Clear();
        parent.Active = true;
        base.OnOpen();
        GameLogic.BattleData.Challenge_SetUIParent(parent);
        WindowUI.OnInGameWindowOpen += OnWindowOpen;
    }

    public override void OnClose()
    {
        WindowUI.OnInGameWindowOpen -= OnWindowOpen;
        StopCountdown();
        parent.Active = false;
        MatchDefenceTimeSocketCtrl.Instance?.Close();
        base.OnClose();
    }

    public override void OnHandleNotification(INotification notification)
    {
        base.OnHandleNotification(notification);
        if (notification.Name == NotifyConst.BATTLE_GET_GOLD)
            TellScore();
        else if (notification.Name == Match.me_dead)
            mPool.Get().Wait(SecondsBeforeCountdown).Call(StartCountdown);
    }

    protected override void Destroyed() => parent?.Destroy();

    static void TellScore() =>
        GameLogic.BattleData.Challenge_SendEvent(Match.me_updatescore, (int)GameLogic.BattleData.GetGold());

    void StartCountdown()
    {
        GameLogic.SetPause(true);
        mDeadCtrl.Show(true);
        mDeadCtrl.SetTime(ReviveSeconds, Revive);
    }

    static void Revive()
    {
        GameLogic.SetPause(false);
        GameLogic.Self?.DoRebornInternal();
    }

    /// <summary>The match's clock runs on while the hero is down, and may end it there.</summary>
    void OnWindowOpen(WindowID window, List<WindowID> open)
    {
        if (window == WindowID.WindowID_GameOver)
            StopCountdown();
    }

    void StopCountdown()
    {
        mPool.Clear();
        mDeadCtrl.Deinit();
        mDeadCtrl.Show(false);
    }
}
