/*
 * Takes the hero through death in two stages: a fall that can be undone, and an end that cannot.
 * OnChangeHP starts the fall when it first finds the hero dead, while DeadCallBack waits and lets
 * OfferRevive pick a notification, the end or the revive window. DoRebornInternal then stands the
 * hero up, or Reborn_DeadEnd closes the run. The flags fallen and ended keep a stage from running
 * twice.
 */
namespace Kilnheart;

public sealed partial class EntityHero
{
    const float ReviveDelaySeconds = 1.5f;
    const float FallSoundDelaySeconds = .5f;
    const int FallSound = 5000004;
    const int ReviveSound = 5000014;
    const int ReviveBuff = 1003;
    const float TestVideoSeconds = 10;

    /// <summary>For testers: the revive window opens only after the time that a video takes to load.</summary>
    public bool isTestVideo;

    Tween? reviveDecision;
    /// <summary>
    /// True from the fall until a revive, so that further hits on a dead hero do not repeat the
    /// fall.
    /// </summary>
    bool fallen;
    /// <summary>
    /// Set once by the teardown and not cleared here; from then on a revive or a second ending does
    /// nothing.
    /// </summary>
    bool ended;

    public override void DeadCallBack()
    {
        m_AniCtrl.SendEvent(AnimationCtrlBase.Dead);
        reviveDecision?.Kill();
        reviveDecision = Tweens.Sequence(this).Wait(ReviveDelaySeconds).Call(OfferRevive);
    }

    /// <summary>The player accepts the revive.</summary>
    public void DoReborn()
    {
        if (GameLogic.BattleData.GetCanReborn())
            DoRebornInternal();
        else
            Reborn_DeadEnd();
    }

    /// <summary>Stands up again with full health, and uses a revive up.</summary>
    public void DoRebornInternal()
    {
        // Only a hero that lies there can rise. A second call finds fallen cleared and so uses up
        // no further revive.
        if (!fallen || ended)
            return;
        fallen = false;
        reviveDecision?.Kill();
        LocalSave.Instance.BattleIn_UpdateIn();
        MatchDefenceTimeSocketCtrl.Instance?.Send(MatchMessageType.eReborn, 0);
        GameLogic.BattleData.UseReborn();
        FootDirection?.Active = true;
        GameLogic.Release.Game.JoyEnable(true);
        m_EntityData.Revive(m_EntityData.MaxHP);
        LocalSave.Instance.BattleIn_UpdateHP(m_EntityData.CurrentHP);
        m_AniCtrl.Reborn();
        GameLogic.Sound?.PlayBattleSpecial(ReviveSound, position);
        m_MoveCtrl.OnMoveEnd();
        ShowHP(true);
        SetCollider(true);
        GameLogic.SendBuff(this, this, ReviveBuff);
        SetAbsorb(true);
        LocalSave.Instance.BattleIn_SetFallen(false);
    }

    /// <summary>The program was closed while the hero lay there. The revive is offered again, or the run ends.</summary>
    public void FallAgain() => ChangeHPMust(null, -2 * m_EntityData.MaxHP); // a narrow death might be forgiven

    /// <summary>The hero stays down: the run is lost.</summary>
    public void Reborn_DeadEnd()
    {
        // Must come before the teardown, which sets the flag itself. It keeps the game-over
        // notification to one.
        if (ended)
            return;
        LocalSave.Instance.BattleIn_DeclineRevive();
        GameLogic.BattleData.EndInRoom();
        Reborn_DeadEndInternal();
        Facade.Instance.SendNotification(NotifyConst.BATTLE_GAMEOVER);
    }

    /// <summary>Its buffs and its movement stay, since it may be revived.</summary>
    protected override void OnDeadBefore() { }

    /// <summary>
    /// After a lost run the teardown is already done, and this returns at once.
    /// </summary>
    protected override void OnDeInit() => Reborn_DeadEndInternal();

    protected override void OnChangeHP(EntityBase? entity, long HP)
    {
        if (GetIsDead() && !fallen)
            Reborn_Dead();
        // Runs for the fatal hit too, after the fall, and for hits on a hero already down.
        LocalSave.Instance.BattleIn_UpdateHP(m_EntityData.CurrentHP);
        GameLogic.Room?.PlayerHitted(HP);
    }

    void Reborn_Dead()
    {
        fallen = true;
        MatchDefenceTimeSocketCtrl.Instance?.Send(MatchMessageType.eDead, 0);
        SetAbsorb(false);
        ShowHP(false);
        LocalSave.Instance.BattleIn_SetFallen(true);
        GameLogic.BattleData.RecordRoom();
        mAction.ActionClear();
        mAction.AddActionWaitDelegate(
            FallSoundDelaySeconds,
            () => GameLogic.Sound?.PlayMonsterSkill(FallSound, position)
        );
        m_AniCtrl.DeadDown();
        GameNode.CameraShake(CameraShakeType.FirstDrop);
        GameLogic.PlayEffect("Effect/life/fall", position.AtHeight(0));
        GameLogic.Release.Game.JoyEnable(false);
        GameLogic.Sound?.StopWalk();
        FootDirection?.Active = false;
        GameLogic.Release.Mode.PlayerDead();
        SdkManager.send_deadlayer(GameLogic.Room?.GetCurrentRoomID() ?? 0);
        m_MoveCtrl.ResetRigidBody();
    }

    void OfferRevive()
    {
        // This mode is asked first, so neither the revive count nor the window plays a part in it.
        if (GameLogic.BattleData.GetMode() == GameMode.eMatchDefenceTime)
            Facade.Instance.SendNotification(NotifyConst.MatchDefenceTime.me_dead);
        else if (!GameLogic.BattleData.GetCanReborn())
            Reborn_DeadEnd();
        else if (isTestVideo)
            reviveDecision = Tweens.Sequence(this).Unscaled().Wait(TestVideoSeconds).Call(ShowReviveWindow);
        else
            ShowReviveWindow();
    }

    static void ShowReviveWindow() => WindowUI.ShowWindow(WindowID.WindowID_BattleReborn);

    void Reborn_DeadEndInternal()
    {
        if (ended)
            return;
        // Set before the steps below, so that a call back into here during the teardown returns at
        // once.
        ended = true;
        reviveDecision?.Kill();
        // The base step that the empty override held back at death; it is due now that no revive
        // can follow.
        base.OnDeadBefore();
        GameLogic.Release.Game.RemoveJoy();
        GameLogic.BattleData.SetWin(false);
        DeInitLogic();
        DeInitMesh(showeffect: true);
    }
}
