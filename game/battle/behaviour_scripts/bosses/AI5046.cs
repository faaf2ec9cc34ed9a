namespace Kilnheart;

/// <summary>The Moon Hare: one volley, three quick ones, or three or six leaps at the hero.</summary>
public sealed class AI5046 : AIBossBase
{
    const int LandingWeapon = 5123;
    const int LeapsInSeries = 3;

    readonly WeightRandomCount patterns = new(1, 3);

    protected override void OnInit() =>
        Add(
            patterns.GetRandom() switch
            {
                0 => GetActionAttackWait(5124, 1000),
                1 => GameLogic.Roll(.5f) ? Sequence(Leaps(), GetActionWait(500), Leaps()) : Leaps(),
                _ => Sequence(Times(3, () => GetActionAttackWait(5127, 100)), GetActionWait(500)),
            }
        );

    ActionSequence Leaps() =>
        Sequence(
            Times(LeapsInSeries, () => Sequence(new AIMove1019(m_Entity, LandingWeapon), GetActionWait(200))),
            GetActionWait(1000)
        );
}
