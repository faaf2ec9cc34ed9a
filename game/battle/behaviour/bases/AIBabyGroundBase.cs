namespace Kilnheart;

/// <summary>A pet on foot: it keeps to its own place beside its owner, and attacks from there.</summary>
public abstract class AIBabyGroundBase(int groundIndex) : AIBabyBase
{
    protected override ActionBase GetAILogic() =>
        Sequence(
            new AIMoveBabyGround(m_Entity, groundIndex, movespeed: 1.1f, range: 2),
            When(() => !FindTarget(), GetActionWait(500)),
            GetActionWait(100),
            When(() => MayAttack && FindTarget(), GetActionAttack(WeaponID))
        );
}
