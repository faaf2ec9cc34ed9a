namespace Kilnheart;

/// <summary>
/// The player's hero shoots by itself whenever it stands: at the nearest enemy that it can hit, else at the nearest in view.
/// </summary>
public sealed class HeroAttackControl : AttackControl
{
    /// <summary>None while no enemy is in view, whereas m_HatredTarget then answers the nearest one of the room.</summary>
    EntityBase? target;
    TargetMark? mark;
    double attackEndTime = -1;

    bool HasLivingTarget => target.IsAlive();

    bool CanHitTarget =>
        target!.GetIsInCamera() && target.GetColliderEnable() && GameLogic.GetCanHit(m_EntityHero, target);

    public override void UpdateProgress()
    {
        base.UpdateProgress();
        bool mayAttack = !m_EntityHero.GetIsDead() && GameLogic.BattleData.Challenge_AttackEnable();
        if (mayAttack)
            AutoAttackUpdate();
        mark?.Show(mayAttack && GameLogic.GetCanHit(m_EntityHero, target) ? target : null);
    }

    public override void MoveEndCallBack() => SetTarget(null);

    protected override void OnStart()
    {
        mark = TargetMark.Create();
        GameLogic.Release.Mode.OnGotoNextRoom += OnGotoNextRoom;
    }

    protected override void OnDestroys()
    {
        GameLogic.Release.Mode.OnGotoNextRoom -= OnGotoNextRoom;
        mark?.Node.Destroy();
        mark = null;
    }

    void OnGotoNextRoom(RoomGenerateBase.Room room) => SetTarget(null);

    void AutoAttackUpdate()
    {
        if (IsMoving)
        {
            ReSearchTarget();
            return;
        }
        bool isFree = !GetAttacking() && Updater.AliveTime > attackEndTime;
        // During an attack only the target's death lets it turn to another one.
        if (!HasLivingTarget || isFree && !CanHitTarget)
            ReSearchTarget();
        if (isFree && target.Exists())
            OnMoveStart(m_JoyData);
        if (target.Exists() && RotateOver())
        {
            OnMoveEnd();
            attackEndTime = Updater.AliveTime;
        }
        RotateUpdate(target);
    }

    void ReSearchTarget() => SetTarget(GameLogic.Entities.FindTargetInCamera(m_EntityHero));

    void SetTarget(EntityBase? actor)
    {
        target = actor;
        m_EntityHero.m_HatredTarget = actor;
    }
}
