namespace Kilnheart;

/// <summary>
/// The player's hero shoots by itself whenever it stands: at the nearest enemy that it can hit, else at the nearest in view.
/// </summary>
public sealed class HeroAttackControl : AttackControl
{
    TargetMark? mark;
    float attackEndTime = -1;

    EntityBase? Target
    {
        get => m_EntityHero.m_HatredTarget;
        set => m_EntityHero.m_HatredTarget = value;
    }

    public override void UpdateProgress()
    {
        base.UpdateProgress();
        bool mayAttack = !m_EntityHero.GetIsDead() && GameLogic.BattleData.Challenge_AttackEnable();
        if (mayAttack)
            AutoAttackUpdate();
        mark?.Show(mayAttack && GameLogic.GetCanHit(m_EntityHero, Target) ? Target : null);
    }

    public override void MoveEndCallBack() => Target = null;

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

    void OnGotoNextRoom(RoomGenerateBase.Room room) => Target = null;

    void AutoAttackUpdate()
    {
        if (IsMoving)
        {
            ReSearchTarget();
            return;
        }
        if (!GetAttacking() && Updater.AliveTime > attackEndTime)
        {
            if (!CanKeepTarget())
                ReSearchTarget();
            if (Target.Exists())
                OnMoveStart(m_JoyData);
        }
        if (Target.Exists() && RotateOver())
        {
            OnMoveEnd();
            attackEndTime = Updater.AliveTime;
        }
        RotateUpdate(Target);
    }

    bool CanKeepTarget() =>
        Target is { } target
        && target.Exists()
        && !target.GetIsDead()
        && target.GetIsInCamera()
        && target.GetColliderEnable()
        && GameLogic.GetCanHit(m_EntityHero, target);

    void ReSearchTarget() => Target = GameLogic.Entities.FindTargetInCamera(m_EntityHero);
}
