namespace Kilnheart;

/// <summary>The tablecloth drifts about and shoots. An elite vanishes after each shot.</summary>
public class AI3005 : AIScript
{
    protected override void OnInit()
    {
        if (IsElite)
            Add(GetActionAttackWait(WeaponID, 1000), new AIMove1033(m_Entity, maxdis: 0, range: 0, move2target: false));
        else
            Add(
                OneOf(
                    (10, Sequence(new AIMove1004(m_Entity), GetActionWaitRandom(900, 1800))),
                    (10, Sequence(GetActionAttackWait(WeaponID, 1000), new AIMove1004(m_Entity), GetActionWait(800)))
                )
            );
    }
}
