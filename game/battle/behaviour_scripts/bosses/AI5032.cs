namespace Kilnheart;

/// <summary>
/// Comedy and Tragedy open with two shots that stay in the room; then one volley, a quick pair, or a stroll.
/// </summary>
public sealed class AI5032 : AIBossBase
{
    const int OpeningBullet = 5082;
    const float QuickerPace = .3f;

    readonly WeightRandomCount patterns = new(1, 4);

    // As a step, since the room takes all bullets away once it has been built.
    protected override void OnInitOnce() =>
        Add(
            GetActionDelegate(() =>
                m_Entity.ShootRing(OpeningBullet, m_Entity.Above(), 2, GameLogic.Roll(.5f) ? 45 : -45)
            )
        );

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(5079, 1000, 1500),
                1 => QuickPair(5080, 5081),
                2 => QuickPair(5081, 5080),
                _ => new AIMove1002(m_Entity, 500, 1000),
            }
        );

    ActionSequence QuickPair(int first, int second) =>
        Sequence(
            Paced(QuickerPace, QuickerPace, GetActionAttack(first), GetActionAttack(second)),
            GetActionWaitRandom(1000, 1500)
        );
}
