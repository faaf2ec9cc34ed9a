namespace Kilnheart;

/// <summary>A flying pet: it attacks the nearest enemy, and catches up with its owner once the door is open.</summary>
public abstract class AIBabyBase : AIBase
{
    const float fardis = 5;
    const int ReturnCells = 4;

    protected EntityBase? mParent => ((EntityCallBase)m_Entity).GetParent();
    protected bool MayAttack => WeaponID > 0 && GameLogic.BattleData.Challenge_AttackEnable();

    protected override void OnInitOnce()
    {
        BattleResourceCreator.Instance.GetFootCircle(m_Entity.Node);
        IsDelayTime = false;
        m_Entity.ChangeWeapon(WeaponID);
    }

    protected override void OnInit() => Add(GetAILogic());

    protected virtual ActionBase GetAILogic() =>
        Sequence(When(IsDoorOpen, new AIMove1010(m_Entity, mParent, fardis)), GetAttackOrMove());

    protected virtual void OnAddAttack(ActionChooseIf choose) => choose.AddAction(Fight());

    protected ActionChooseIf GetAttackOrMove()
    {
        var choose = new ActionChooseIf();
        if (MayAttack)
            OnAddAttack(choose);
        choose.AddAction(GetBabyMove());
        return choose;
    }

    protected AIMoveBabyNormal GetBabyMove() => new(m_Entity, 1000, 2000, fardis);

    /// <summary>Its owner is walking, and has left it behind.</summary>
    protected bool GetFar() =>
        mParent is { Gone: false } owner
        && owner.m_MoveCtrl.GetMoving()
        && Vector3.Distance(owner.position, m_Entity.position) > fardis;

    /// <summary>Takes the nearest enemy as its target; false if there is none.</summary>
    protected bool FindTarget()
    {
        var nearest = GameLogic.Entities.GetNearEntity(m_Entity, float.MaxValue, sameteam: false);
        m_Entity.m_HatredTarget = nearest;
        return nearest != null;
    }

    static bool IsDoorOpen() => GameLogic.Room?.IsDoorOpen() != false;

    ActionSequence Fight() =>
        When(
            FindTarget,
            Times(2, () => When(FindTarget, GetActionAttack(WeaponID))),
            GetActionWait(100),
            new AIMoveBabyMoveParent(m_Entity, mParent, ReturnCells)
        );
}
