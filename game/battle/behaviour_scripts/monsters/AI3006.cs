namespace Kilnheart;

/// <summary>The chilli in boots strolls and shoots. An elite dashes at its target instead of strolling.</summary>
public class AI3006 : AIScript
{
    const int DashEffect = 3100014;

    protected virtual ActionBase Shoot() => WhenTarget(GetActionAttackWait(WeaponID, 400, 600));

    protected override void OnInit()
    {
        ActionBase move = IsElite
            ? Sequence(GetActionWindUp(), new AIMove1008(m_Entity, aimChance: 1, 400, showEffect: true, DashEffect))
            : Sequence(new AIMove1002(m_Entity, 600), GetActionWait(400));
        Add(OneOf((10, move), (20, Shoot())));
    }
}
