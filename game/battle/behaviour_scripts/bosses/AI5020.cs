/*
 * Each pass draws one of four attacks from a picker that lasts across passes, and queues it with
 * its own pacing or rest.
 */
namespace Kilnheart;

/// <summary>The Smith: a slow sweep, three strikes in one direction, a leap, or a slow smash.</summary>
public sealed class AI5020 : AIBossBase
{
    readonly WeightRandomCount patterns = new(2, 4);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => Paced(0, -.86f, GetActionAttack(5044)),
                1 => TripleStrike(),
                2 => Sequence(new AIMove1040(m_Entity, 2), GetActionWait(200)),
                _ => Sequence(Paced(-.55f, -.5f, GetActionAttack(5045)), GetActionWait(200)),
            }
        );

    /// <summary>
    /// Turning is locked only after the first strike, so the other two keep its direction. The
    /// unlock must stay in the sequence, or later attacks would be locked too.
    /// </summary>
    ActionSequence TripleStrike() =>
        Sequence(
            GetActionAttack(5041),
            GetActionDelegate(() => m_Entity.m_AttackCtrl.SetCanRotate(false)),
            GetActionAttack(5042, rotate: false),
            GetActionAttack(5041, rotate: false),
            GetActionDelegate(() => m_Entity.m_AttackCtrl.SetCanRotate(true)),
            GetActionWait(500)
        );
}
